/**
 * Tournaments, for the client and the server alike: their grades, what is kept of a player, and how a match has ended.
 *
 * @namespace tournament
 */
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';

/** Client types of the activities, which also name the dots of both kinds. */
export const ACT_GEM = 'tournamentGem';
export const ACT_RUNE = 'tournamentRune';
export const KINDS = [ACT_GEM, ACT_RUNE] as const;

/** A grade and the match that is fought in it. */
export interface GradeRow {
  id: number;
  /** the activity */
  type: number;
  name: string;
  /** victories in one match that lift the player, whatever his score */
  winTimes: number;
  /** the score that lifts him */
  upScore: number;
  /** fights in a match */
  matchNum: number;
  /** in the chest, once he has risen */
  reward: readonly ItemCount[];
}

/** What a score brings when the tournament ends. */
export interface ScoreRow {
  id: number;
  score: readonly [from: number, to?: number];
  reward: readonly ItemCount[];
}

declare module '#framework/tables' {
  interface Tables {
    /** by activity */
    tournamentGroup: GradeRow;
    /** by activity */
    tournamentRankReward: ScoreRow;
  }
}

/** Somebody has fought the player's own team while he was elsewhere. */
export interface DefenceEntry {
  uid: string;
  /** 1: the attacker has won */
  win: number;
  /** for a team that has held, by position */
  reward?: object;
}

export interface TournamentRecord {
  /** the grade */
  seg?: number;
  score?: number;
  /** victories and fights of this match, or of the last one */
  win?: number;
  bts?: number;
  /** when the match ends, in milliseconds */
  ts?: number;
  /** whom he fights next */
  enemy?: string;
  /** how often he has paid for another one */
  fresh?: number;
  /** chests by grade: 1 can be claimed, 0 has been */
  claim?: Record<string, number>;
  /** by the time of the attack, in milliseconds */
  logs?: Record<string, DefenceEntry>;
}

export const gradesOf = (activity: number): GradeRow[] =>
  Object.values(table.getGroup('tournamentGroup', activity) ?? {}).sort((a, b) => a.id - b.id);

export const gradeAt = (activity: number, grade: number): GradeRow | undefined =>
  gradesOf(activity).find(({ id }) => id === grade);

export const scoreRowsOf = (activity: number): ScoreRow[] =>
  Object.values(table.getGroup('tournamentRankReward', activity) ?? {}).sort((a, b) => a.id - b.id);

/** Of the next other opponent; the last price stays. */
export function refreshCost(bought: number): ItemCount {
  const [item, prices] = getConst<[item: number, prices: readonly number[]]>('COMPETITION_REFRESH_COST', [0, []]);
  return [item, prices[bought] ?? prices.at(-1) ?? 0];
}

/** Who has not risen yet has a chest that waits as soon as he has left its grade behind. */
export const isChestWaiting = ({ claim = {}, seg = 1 }: TournamentRecord, grade: number): boolean =>
  claim[grade] === undefined ? seg > grade : claim[grade] === 1;

/** How a match ends, as the panel of its result has it. */
export enum Outcome {
  upByScore = 1,
  same = 2,
  down = 3,
  upByWins = 4,
}

/** `td` is the grade in which the match was fought, `grade` the one in which the player stands now. */
export function outcomeOf(td: GradeRow, { score, wins, grade }: Record<'score' | 'wins' | 'grade', number>): Outcome {
  if (score >= td.upScore) return Outcome.upByScore;
  if (wins >= td.winTimes) return Outcome.upByWins;
  return td.id > grade ? Outcome.down : Outcome.same;
}
