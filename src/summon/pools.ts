/**
 * Where heroes and equipment are called from.
 *
 * @namespace recruit
 */
import type { ItemCount } from '#ui/util/items';

/** Rows of "recruit". */
export const RECRUIT_TYPE = {
  HERO1: 1,
  HERO2: 3,
  /** its orders pay for the pool above */
  HERO_SPECAIL: 4,
  EQUIP1: 9,
  EQUIP2: 10,
  ACT_Hero: 11,
  ACT_Equip: 12,
  ACT_Runic: 13,
  Act_Gem: 14,
} as const;

/** Those that activities open. */
export const RECRUIT_ACTIVITYID_TYPE: readonly number[] = [11, 12, 13, 14];

/** What the server counts their pulls under. */
export const RECUIT_TYPE_INDEX: Readonly<Record<number, string>> = {
  1: 'recruitCoin',
  3: 'recruitAcer',
  9: 'recruitEquipFree',
  10: 'recruitEquipAcer',
};

export interface RecruitRow {
  id: number;
  type: number;
  /** one pull, and ten, in orders */
  recruitCost: readonly ItemCount[];
  recruitCost10?: readonly ItemCount[];
  /** pays in place of orders, so many for each */
  replaceItemId?: number;
  replaceScale?: number;
  /** pulls that cost nothing */
  dailyFree?: number;
  /** by stars, how likely they are */
  showRate?: readonly (readonly [star: number, chance: number])[];
  showRewardArr?: readonly number[];
}

export interface HandBookRow {
  id: number;
  reward?: readonly ItemCount[];
}

declare module '#framework/tables' {
  interface Tables {
    recruit: RecruitRow;
    /** 1 heroes, 2 equipment; item */
    handBook: HandBookRow;
  }
}

/** What the server keeps of a pool. */
export interface PoolRecord {
  freeCount?: number;
  wholeHeroCount?: number;
  /** pulls until somebody of the best comes for certain */
  whc2?: number;
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    recruit?: Record<string, PoolRecord>;
    /** what the player has ever held, and whose reward he has taken */
    nh?: { had?: Record<string, unknown>; claimed?: Record<string, unknown> };
  }
  interface Requests {
    'game.handler.recruit': { ask: RecruitAsk; reply: { recruitReward?: ItemCount[]; reward?: ItemCount[] } };
    'game.handler.recruitExchange': { ask: { gid: number; id: number }; reply: object };
  }
}

export interface RecruitAsk {
  /** the pool */
  id: number;
  num: number;
  isUseItem: number;
}
