/** The rows of the carnival, and what the server keeps of it. */
import type { ItemCount } from '#ui/rows/items';

/** A day, by the id of its activity. */
export interface CarnivalDay {
  id: number;
  /** its icon is that of the day */
  itemId: number;
  /** of its tabs, in the order of the day's activities */
  name: readonly string[];
}

/** A chest on the dial. */
export interface ProgressRow {
  id: number;
  /** the activity whose score opens it */
  actId: number;
  /** the score that it takes */
  progress: number;
  reward: readonly ItemCount[];
  icon: string;
}

/** What signing in brings, and what is sold beside it. */
export interface SignRow {
  id: number;
  /** the activity */
  data: number;
  rewards: readonly ItemCount[];
  /** nothing: it is today's gift */
  cost: readonly ItemCount[];
  /** the former price */
  orgin?: readonly ItemCount[];
  /** who may buy it */
  vip?: number;
  /** the icon */
  im?: string;
}

declare module '#framework/tables' {
  interface Tables {
    /** by carnival */
    sevenCarnival: CarnivalDay;
    /** by activity */
    process: ProgressRow;
    /** by activity */
    exchangeDiscount: SignRow;
  }
}

declare module '#activity/records' {
  interface ActivityQuest {
    /** an advert moves it */
    adv?: number;
  }
}

/** By the ids of rows: what is claimed. */
export type Claims = Readonly<Record<string, unknown>>;

export interface ScoreRecord {
  cnt?: number;
  claim?: Claims;
}
