/** Who stands around the player in an arena. */
import type { ArenaType, ArenaView, Standing } from './arenas.ts';

/** A row of the ladder. */
export interface Opponent extends Standing {
  type: ArenaType;
  /** who stands below is fought without a replay */
  isFast: boolean;
  isRobot?: boolean;
}

const NONE = '0';
/** Who has no rank stands so far behind the player. */
const BEHIND = 10;

const byRank = (a: Standing, b: Standing): number => Number(a.rank) - Number(b.rank);

const ranked = (row: Standing, myRank: number): Standing =>
  row.rank === NONE ? { ...row, rank: `${myRank + BEHIND}` } : row;

/** Who stands at the head of all. */
export function leaderOf({ myRank, showList, opponentList }: ArenaView, userId: string): Standing | undefined {
  const taken = new Set(showList.map(({ rank }) => rank));
  const others = opponentList.filter(({ uid, rank }) => uid !== userId && !taken.has(rank));
  return [...showList, ...others].map((row) => ranked(row, myRank)).sort(byRank)[0];
}

/** The player among those whom he may challenge, from the top down. */
export function ladderAround({ myRank, opponentList }: ArenaView, type: ArenaType, userId: string): Opponent[] {
  const own: Opponent = { rank: `${myRank}`, uid: userId, isRobot: false, isFast: false, type };
  const others = opponentList.map((row): Opponent => ({ ...ranked(row, myRank), type, isFast: false }));
  const rows = [...others, own].sort(byRank);
  const place = rows.indexOf(own);
  return rows.map((row, i) => Object.assign(row, { isFast: i > place }));
}
