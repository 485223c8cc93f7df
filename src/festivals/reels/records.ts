/** The lines of the reels, their shop, and what the server keeps of it. */
import type { ItemCount } from '#ui/rows/items';

export interface ReelLine {
  id: number;
  /** what the reels show, from the left */
  heroIds1: number;
  heroIds2?: number;
  heroIds3?: number;
  /** how many times the prize */
  double: number;
  /** who meet there win: the list of odds has it */
  isShow?: boolean;
  /** in per cent */
  weight: number;
}

export interface ReelGood {
  id: number;
  /** the activity */
  data: number;
  reward: readonly ItemCount[];
  /** of one */
  price: readonly ItemCount[];
  times: number;
}

declare module '#framework/tables' {
  interface Tables {
    /** by activity */
    actSlotLoot: ReelLine;
    /** by activity */
    slotShopActivity: ReelGood;
  }
}

declare module '#activity/records' {
  interface ActivitySettings {
    /** what a pull costs */
    dropConsumeItem?: number;
    dropConsumeCount?: number;
  }
}

declare module '#activity/logs/logItems' {
  interface DrawLog {
    /** the line that was pulled */
    idx?: number;
    cnt?: number;
  }
}

export interface ReelsRecord {
  /** what can still be bought of each good; all of those that are not named */
  shops?: Record<string, { count: number }>;
}
