/** Shops that last a short while: what the player's record says of their goods. */
import type { Activity } from '#activity/model/activity';

declare module '#activity/bundles' {
  interface Bundle {
    showDiscount?: number;
    hot?: boolean;
  }
}

export interface ShopRecord {
  /** whose goods are on sale, from 1 */
  day?: number;
  /** by row: how many the player may still buy */
  shops?: Record<string, { count?: number } | undefined>;
}

/** What a row of their lists is given. */
export interface Good {
  rid: number;
  actId: number;
  /** 1 while it can be bought */
  sort: number;
  vip: number;
}

export const recordOf = (activity: Activity) => activity.source<ShopRecord>('record', {});

export const leftOf = ({ shops = {} }: ShopRecord, row: number): number => shops[row]?.count ?? 0;

/** For everybody first; what is sold out stands below the others of its level. */
export const inOrder = (a: Good, b: Good): number => a.vip - b.vip || b.sort - a.sort || a.rid - b.rid;
