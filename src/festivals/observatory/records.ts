/** For some days a pool of its own opens: gifts for whoever pulls often, and an inn with goods of its own. */
import type { ItemCount } from '#ui/rows/items';

declare module '#activity/records' {
  interface ActivitySettings {
    /** who or what stands before the moon, one after the other: heroes, or up to six things at once */
    show?: readonly (number | readonly number[])[];
    /** the text of each, where it has one */
    suit?: readonly (string | null)[];
  }
}

/** So many pulls bring a gift. */
export interface MilestoneRow {
  id: number;
  count: number;
  rewards: readonly ItemCount[];
  /** the activity */
  data: number;
}

/** The first price and the first reward count. */
export interface InnRow {
  id: number;
  price: readonly ItemCount[];
  reward: readonly ItemCount[];
  /** how often it can be bought */
  times: number;
  /** of the player */
  level?: number;
}

declare module '#framework/tables' {
  interface Tables {
    /** by activity */
    recruitActivity: MilestoneRow;
    recruitShopActivity: InnRow;
  }
}

export type Stock = Readonly<Record<string, { count: number } | undefined>>;

/** What the server keeps of the player. */
export interface GuestRecord {
  /** pulls */
  count?: number;
  /** gifts that he has, by their ids */
  claim?: Readonly<Record<string, unknown>>;
  /** what is left of each good */
  shops?: Stock;
}
