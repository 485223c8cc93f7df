/** Two sides fight it out. Modes ask `fightFor`, which brings the sides. */
import { encode } from '#battle/record/encode';
import { type BattleTotals, Outcome } from '#battle/record/record';
import type { WireRecord } from '#battle/record/wire';
import { code } from '#framework/code';
import { Combatant, unitRecord } from './combatant.ts';
import { Fight as RunningFight } from './fight.ts';
import type { Fighter } from './fighter.ts';

export interface FightOptions {
  /** the same seed gives the same fight */
  seed: number;
  /** seconds, after which the defenders have held out */
  timeLimit: number;
  /** ten against ten, also when a side has one team only */
  isLarge?: boolean;
  /** fights of several players: the `sid`s of each one's heroes, by player id */
  teamInfo?: Record<string, number[]>;
}

export interface Fight {
  /** goes into the reply as it is */
  battle: WireRecord;
  win: boolean;
  /** health, by `sid` */
  left: Record<number, number>;
}

const TICKS_IN_SECOND = 10;
const TEAM = 5;

const differ = (values: readonly unknown[]): boolean => new Set(values).size === values.length;

/** An empty side, a place taken twice: nobody can fight like this. */
function canFight(armies: readonly (readonly Fighter[])[], isLarge: boolean): boolean {
  const places = isLarge ? 2 * TEAM : TEAM;
  const fits = (army: readonly Fighter[]) =>
    army.length > 0 && army.every(({ pos }) => pos < places) && differ(army.map(({ pos }) => pos));
  return armies.every(fits) && differ(armies.flat().map(({ sid }) => sid));
}

/** Who has fallen in an earlier fight stays away, and has nothing left afterwards either. */
export function simulate(
  attack: readonly Fighter[],
  defend: readonly Fighter[],
  { seed, timeLimit, isLarge = [...attack, ...defend].some(({ pos }) => pos >= TEAM), teamInfo }: FightOptions,
): Fight | { code: number } {
  const armies = [attack, defend].map((army) => army.filter(({ hp }) => hp > 0));
  if (!canFight(armies, isLarge)) return { code: code.FAIL };
  const all = armies.flatMap((army, side) => army.map((fighter) => new Combatant(fighter, side as 0 | 1)));
  const fight = new RunningFight(all, seed, isLarge);
  const outcome = fight.run(timeLimit * TICKS_IN_SECOND);
  const win = outcome === Outcome.won;
  const totals = (side: number) =>
    Object.fromEntries(all.filter((one) => one.side === side).map(({ sid, totals }) => [sid, totals]));
  const btInfo: BattleTotals = { att: totals(0), def: totals(1) };
  const battle = encode({
    init: { armies: [armies[0].map(unitRecord), armies[1].map(unitRecord)] },
    rounds: fight.account.rounds,
    win,
    isTimeOut: outcome === Outcome.timeOut,
    timeLimit,
    btInfo,
    ...(teamInfo && { teamInfo }),
  });
  const fallen = [...attack, ...defend].map(({ sid }) => [sid, 0]);
  return { battle, win, left: Object.fromEntries([...fallen, ...all.map(({ sid, hp }) => [sid, hp])]) };
}
