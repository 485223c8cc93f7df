/** The short form in which the server sends a record, and what belongs into it. */
import { isRecord } from '#framework/helpers/records';
import { type BattleRecord, BtEvent } from './record.ts';

/** A code and its values. */
export type WireEntry = unknown[];
export type WireRound = [tick: number, entries: WireEntry[]];

export interface WireRecord extends Omit<BattleRecord, 'rounds' | 'reps'> {
  rounds?: WireRound[];
  reps?: WireRecord[];
}

/** Codes that only the short form has. */
export const WireCode = {
  /** an effect that stays as a state */
  effect_buff: 98,
  /** a change of rage that nobody needs to see */
  update_rage_no: 99,
} as const;

/** What stands behind the code, for entries that hold one event. */
export const FIELDS: Record<number, readonly string[]> = {
  [BtEvent.cast_spell]: ['src', 'id'],
  [BtEvent.dead]: ['src', 'tar', 'flag'],
  [BtEvent.end_battle]: ['win', 'type'],
  [BtEvent.remove_buff]: ['id', 'tar'],
  [BtEvent.damage]: ['tar', 'typ', 'effect', 'src', 'val'],
  [BtEvent.heal]: ['tar', 'val', 'hpMax'],
};

/** An event whose fields may be anything. */
export type LooseEvent = Record<string, unknown>;

/** What of it holds an id that the dictionary may stand for. */
export function dictionaryKey(event: LooseEvent): 'effect' | 'id' | undefined {
  return (['effect', 'id'] as const).find((key) => !isAbsent(event[key]));
}

const codes = new Set<unknown>([
  ...Object.values(BtEvent).filter((code) => code !== BtEvent.update_tp),
  ...Object.values(WireCode),
]);

/** No fight lasts longer than an hour. */
const LAST_TICK = 36_000;
const LAST_POSITION = 9;

const isWhole = (value: unknown): value is number => Number.isSafeInteger(value);
const isNumber = (value: unknown): boolean => Number.isFinite(value);
const isAbsent = (value: unknown): boolean => value === undefined || value === null;

const NUMBERS = ['level', 'star', 'quality', 'sp', 'spMax', 'tp', 'tpMax'] as const;

function isUnit(unit: unknown): boolean {
  if (!isRecord(unit)) return false;
  const { sid, hid, pos, hp, hpMax } = unit;
  if (!isWhole(sid) || !isWhole(hid) || !isWhole(pos) || pos < 0 || pos > LAST_POSITION) return false;
  return isNumber(hp) && isNumber(hpMax) && NUMBERS.every((key) => isAbsent(unit[key]) || isNumber(unit[key]));
}

const isEntry = (entry: unknown): boolean =>
  Array.isArray(entry) &&
  codes.has(entry[0]) &&
  entry.every((value) => value === null || typeof value === 'boolean' || isNumber(value));

function isRound(round: unknown): boolean {
  if (!Array.isArray(round)) return false;
  const [tick, entries] = round;
  return isWhole(tick) && tick >= 0 && tick <= LAST_TICK && Array.isArray(entries) && entries.every(isEntry);
}

function faultOfArmies(init: unknown): string | undefined {
  const armies = isRecord(init) ? init.armies : undefined;
  if (!Array.isArray(armies) || armies.length !== 2 || !armies.every(Array.isArray)) return 'no armies';
  const units = armies.flat();
  if (!units.every(isUnit)) return 'broken unit';
  return new Set(units.map(({ sid }) => sid)).size < units.length ? 'two units with one sid' : undefined;
}

/** Why it cannot be a record; nothing when it can. A record of several fights answers for itself only. */
export function faultOf(record: unknown): string | undefined {
  if (!isRecord(record)) return 'no record';
  const { init, rounds, reps, dict } = record;
  // of several fights only some say who goes into them
  if (Array.isArray(reps)) return isRecord(init) && !isAbsent(init.armies) ? faultOfArmies(init) : undefined;
  if (!isAbsent(reps)) return 'broken list of fights';
  if (!Array.isArray(rounds)) return 'no rounds';
  const fault = faultOfArmies(init);
  if (fault) return fault;
  if (!isAbsent(dict) && !(Array.isArray(dict) && dict.every(isWhole))) return 'broken dictionary';
  const at = rounds.findIndex((round) => !isRound(round));
  return at < 0 ? undefined : `broken round ${at}`;
}

const isUnitTotals = (totals: unknown): boolean =>
  isRecord(totals) && ['a', 'd', 'h'].every((key) => isAbsent(totals[key]) || isNumber(totals[key]));
const isSideTotals = (side: unknown): boolean =>
  isAbsent(side) || (isRecord(side) && Object.values(side).every(isUnitTotals));

const extras = {
  btInfo: (totals: unknown) => isRecord(totals) && [totals.att, totals.def].every(isSideTotals),
  teamInfo: (teams: unknown) => isRecord(teams) && Object.values(teams).every(Array.isArray),
};

/** What only the statistics read: the fight can be seen without it. */
export const brokenExtrasOf = (record: WireRecord): (keyof typeof extras)[] =>
  (['btInfo', 'teamInfo'] as const).filter((key) => !isAbsent(record[key]) && !extras[key](record[key]));
