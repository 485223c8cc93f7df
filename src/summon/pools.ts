/**
 * Where heroes and equipment are called from.
 *
 * @namespace recruit
 */
import type { ItemCount } from '#ui/rows/items';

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

/** Heroes are called, and equipment is forged. */
export const pullText = (pool: number): string =>
  pool === RECRUIT_TYPE.EQUIP1 || pool === RECRUIT_TYPE.EQUIP2 ? 'recruitCountEquip' : 'recruitCount';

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
  /** what ten at once cost of ten single ones, when that is less */
  discount?: number;
  /** pays in place of orders, so many for each */
  replaceItemId?: number;
  replaceScale?: number;
  /** pulls that cost nothing */
  dailyFree?: number;
  /** by stars, how likely they are */
  showRate?: readonly (readonly [star: number, chance: number])[];
  showRewardArr?: readonly number[];
}

declare module '#framework/tables' {
  interface Tables {
    recruit: RecruitRow;
  }
}

/** What the server keeps of a pool. */
export interface PoolRecord {
  freeCount?: number;
  /** pulls until one of the good pieces comes for certain */
  wholeHeroCount?: number;
  /** pulls until somebody of the best comes for certain */
  whc2?: number;
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    recruit?: Record<string, PoolRecord>;
  }
  interface Adverts {
    /** by pool: no pull before `ts` */
    recruit?: Record<string, AdvertRecord>;
  }
  interface Requests {
    'game.handler.recruit': { ask: RecruitAsk; reply: { recruitReward?: ItemCount[]; reward?: ItemCount[] } };
    'game.handler.recruitExchange': { ask: { gid: number; id: number }; reply: object };
  }
}

export interface AdvertRecord {
  ts: number;
  cnt: number;
}

/** How a pull is paid. Free ones go first. */
export const payment = {
  orders: 0,
  /** the rest with what replaces orders */
  auto: 1,
  replaced: 2,
  /** orders of the second pool */
  second: 3,
} as const;

export interface RecruitAsk {
  /** the pool */
  id: number;
  num: number;
  /** one of `payment` */
  isUseItem: number;
}

/** How often ten can be called at once on a day: what counts them, and the constant. */
export const tenLimits: Readonly<Record<number, { counter: string; most: string }>> = {
  [RECRUIT_TYPE.HERO2]: { counter: 'recruitTenAcer', most: 'RECRUIT_COUNT_HERO' },
  [RECRUIT_TYPE.EQUIP2]: { counter: 'recruitTenEquipAcer', most: 'RECRUIT_COUNT_EQUIP' },
};

const TEN = 10;

/** So many pulls in orders. Ten have a price of their own. */
export function costOf({ recruitCost, recruitCost10 }: RecruitRow, num: number): [order: number, count: number] {
  const [order, count] = recruitCost[0];
  return [order, num === TEN && recruitCost10 ? recruitCost10[0][1] : count * num];
}

// Days on which ten pulls of some pools are cheaper

/** Client type of these activities. */
export const DISCOUNT = 'recruitDiscount';

/** What the server keeps of one: it holds while some of its pulls are left. */
export interface DiscountRecord {
  /** of the price */
  discount?: number;
  freeTimes?: number;
  extraTimes?: number;
  /** pulls that were cheaper */
  times?: number;
  /** yuan that were paid meanwhile: they bring more of them */
  recharge?: number;
}

declare module '#activity/records' {
  interface ActivitySettings {
    /** the pools that are cheaper; for a game with a log a pool, or the word that chooses its text */
    recruitId?: readonly number[] | number | string;
    /** so many times ten, for everybody */
    freeTimes?: number;
  }
}

export const discountFactor = ({ discount = 1, freeTimes = 0, extraTimes = 0 }: DiscountRecord = {}): number =>
  freeTimes + extraTimes > 0 ? discount : 1;
