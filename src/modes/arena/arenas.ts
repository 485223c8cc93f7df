/**
 * The two arenas: on the first one team fights, on the second both. Whatever belongs to one of them has the same name in
 * the other, with a 2 behind it.
 */
import type { WireRecord } from '#battle/record/wire';
import { getConst } from '#framework/lookups';
import type { ItemCount } from '#ui/rows/items';

export type ArenaType = 1 | 2;
export type ArenaKey = 'gladiator' | 'gladiator2';

export const ARENAS = [1, 2] as const satisfies ArenaType[];

export const keyOf = (type: ArenaType): ArenaKey => (type === 1 ? 'gladiator' : 'gladiator2');

const suffix = (type: ArenaType): string => (type === 1 ? '' : '2');

/** Who has never had a rank. */
export const NO_RANK = 99999;

export const freeAttempts = (type: ArenaType): number => getConst(`ABATTOIR_BEGIN_TIMES${suffix(type)}`, 0);
/** what stands beside those that are left */
export const shownAttempts = (type: ArenaType): number => getConst(`ABATTOIR_COUNT${suffix(type)}`, 0);
export const battleMap = (type: ArenaType): number => getConst(`ABATTOIR_BATTLE_MAP${suffix(type)}`, 1);
/** of the player's privileges: purchases of a day */
export const purchasesName = (type: ArenaType): string => `abattoirBuy${suffix(type)}`;

/** Somebody with his place, as text: "0" is none. */
export interface Standing {
  rank: string;
  uid: string;
}

/** What a player sees of an arena. */
export interface ArenaView {
  /** 0 is none */
  myRank: number;
  /** the first places */
  showList: Standing[];
  opponentList: Standing[];
}

export interface FightEntry {
  /** the other player */
  uid: string;
  /** so many places up */
  diffRank: number;
  isAttaker: number | boolean;
  isWin: boolean;
  noRead?: number;
}

/** Attempts of a day. */
export interface ArenaToday {
  useCount: number;
  /** purchases */
  buyCount: number;
  /** what they and adverts have brought */
  storeCount: number;
}

interface ArenaRecord {
  /** the best one ever held */
  topRank?: number;
  /** bought on earlier days, and not used */
  storeCount?: number;
}

/** What a place brings each day. */
export interface BracketRow {
  /** from the best ranks down */
  id: number;
  type: ArenaType;
  max: number;
  /** without one it has no end */
  min?: number;
  /** of table "reward" */
  reward: readonly number[];
}

export const bracketAt = (brackets: readonly BracketRow[], rank: number): BracketRow | undefined =>
  rank > 0 ? brackets.find(({ max, min = Number.POSITIVE_INFINITY }) => max <= rank && rank <= min) : undefined;

declare module '#framework/tables' {
  interface Tables {
    abattoir: BracketRow;
  }
}

declare module '#framework/protocol' {
  interface PlayerDocument extends Partial<Record<ArenaKey, ArenaRecord>> {}
  interface TodayRecords extends Partial<Record<ArenaKey, ArenaToday>> {}
  interface Adverts extends Partial<Record<ArenaKey, { ts: number }>> {}
  interface Requests {
    'game.handler.gladiatorQuery': { ask: { type: ArenaType }; reply: { gladiatorQuery: ArenaView } };
    'game.handler.gladiatorQueryOld': { ask: { type: ArenaType }; reply: { gladiatorQuery: ArenaView } };
    'game.handler.gladiatorChallenge': {
      ask: { type: ArenaType; id: string; count: null };
      /** `breakReward`, which is part of the other, comes with a new best rank */
      reply: { battle: WireRecord; reward?: ItemCount[]; breakReward?: ItemCount[] };
    };
    'game.handler.gladiatorTakeTopAward': { ask: { rank: number }; reply: object };
    'game.handler.gladiatorWatchVideo': { ask: { id: number }; reply: object };
    'game.handler.gladiatorQueryLog': { ask: { type: ArenaType }; reply: { gladiatorQueryLog: FightEntry[] } };
    'game.handler.gloadiatorReadLog': { ask: object; reply: object };
    'game.handler.gladiatorBuyChanllenge': { ask: { type: ArenaType; count: number }; reply: object };
  }
}
