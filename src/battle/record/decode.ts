/** @namespace battle */
import { isRecord } from '#framework/helpers/records';
import { error } from '#framework/log';
import { table } from '#framework/table';
import { type BattleRecord, BtEvent, type Round, type UnitRecord } from './record.ts';
import {
  brokenExtrasOf,
  dictionaryKey,
  FIELDS,
  faultOf,
  type LooseEvent,
  WireCode,
  type WireEntry,
  type WireRecord,
} from './wire.ts';

/**
 * Makes a record of what the server has sent, in place, and answers it: whoever reads a reply's record calls this first.
 * Decoding twice does nothing. What cannot be a record becomes one without a fight, of which only `win` is left.
 */
export function decode(record: unknown): BattleRecord {
  if (isRecord(record) && record.decode === true) return record as unknown as BattleRecord;
  const fault = faultOf(record);
  // A broken record leaves here with its mark already set, so nothing below has to guard against
  // missing rounds or armies.
  if (fault) return emptied(record, fault);
  const wire = record as WireRecord;
  const reps: unknown[] | undefined = wire.reps;
  // Each fight goes back into its own slot, so a broken one becomes an empty fight and its
  // neighbours stay whole.
  if (reps) for (const [i, rep] of reps.entries()) reps[i] = decode(rep);
  else expand(wire);
  for (const key of brokenExtrasOf(wire)) {
    error('battle record: broken', key);
    delete wire[key];
  }
  // Marked last: a second pass would take the expanded round objects for `[id, entries]` pairs.
  return Object.assign(wire as BattleRecord, { decode: true });
}

function emptied(record: unknown, fault: string): BattleRecord {
  error('broken battle record:', fault);
  const target = isRecord(record) ? record : {};
  // `win` has to be read before the loop deletes every key.
  const { win } = target;
  for (const key of Object.keys(target)) delete target[key];
  return Object.assign(target, { init: {}, rounds: [], win: win as boolean, decode: true });
}

function expand(wire: WireRecord): void {
  const dict = wire.dict ?? [];
  const rounds = (wire.rounds ?? []).map(([id, entries]) => ({ id, evts: entries.flatMap(eventsOf) }));
  for (const event of rounds.flatMap(({ evts }) => evts)) {
    const key = dictionaryKey(event);
    // A value with no place in `dict` is the id itself: with `[501, 602]`, 1 becomes 602 and 7
    // stays 7.
    if (key) event[key] = dict[event[key] as number] ?? event[key];
  }
  // Unknown units go first, so that none of them holds a position against a known one. `splice`
  // refills the same array.
  for (const army of wire.init.armies ?? []) army.splice(0, army.length, ...army.filter(isKnown).filter(hasPlace));
  Object.assign(wire, { rounds: rounds as object[] as Round[] });
}

/** The others fight without him. */
function isKnown({ hid }: UnitRecord): boolean {
  const known = table.get('unit', hid, null) !== null;
  if (!known) error('battle record: no such unit', hid);
  return known;
}

/** Or two would be taken for one. */
function hasPlace({ sid, pos }: UnitRecord, i: number, army: UnitRecord[]): boolean {
  const isFirst = army.findIndex((one) => one.pos === pos) === i;
  if (!isFirst) error('battle record: no place for unit', sid);
  return isFirst;
}

function eventsOf([code, ...values]: WireEntry): LooseEvent[] {
  const [first, second, ...targets] = values;
  switch (code) {
    case BtEvent.set_target:
      return pairsOf(values).map(([src, tar]) => ({ evt: code, src, tar }));
    case BtEvent.effect:
      return targets.map((tar) => ({ evt: code, src: first, id: second, tar }));
    case WireCode.effect_buff:
      // Two events per target, the effect right before its buff: `[98, 7, 3, 12, 14]` gives four.
      return targets.flatMap((tar) => [
        { evt: BtEvent.effect, src: first, id: second, tar },
        { evt: BtEvent.add_buff, id: second, tar },
      ]);
    case BtEvent.add_buff:
      // The id comes first here, so `second` is already a target and `targets` would miss it.
      return values.slice(1).map((tar) => ({ evt: code, id: first, tar }));
    case BtEvent.update_rage:
    case WireCode.update_rage_no:
      return [{ evt: BtEvent.update_rage, tar: first, val: second, skill: code === BtEvent.update_rage }];
    default: {
      // Cut to the values that came, so that places left out at the end get no key: `[4, 2, 8]`
      // has no `flag`.
      const named = FIELDS[code as number].slice(0, values.length).map((field, i) => [field, values[i]]);
      return [{ evt: code, ...Object.fromEntries(named) }];
    }
  }
}

/**
 * With an odd count the last pair lacks its `tar`.
 */
const pairsOf = (values: unknown[]): unknown[][] =>
  Array.from({ length: Math.ceil(values.length / 2) }, (_, i) => values.slice(2 * i, 2 * i + 2));
