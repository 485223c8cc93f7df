/**
 * What an activity sells for diamonds and things: rows of "activityShop", by activity, day and id. How many are left of each
 * stands in its record, as `shops.<id>.count`.
 */
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';

/** Families add theirs. */
export interface Bundle {
  id: number;
  price: readonly ItemCount[];
  /** the former price */
  basePrice?: readonly ItemCount[];
  reward: readonly ItemCount[];
  /** how often it is sold to a player; once when it is not given */
  times?: number;
  /** from the first level on (family `magicStore`: above it), up to the second one */
  minLv?: number;
  maxLv?: number;
  vipLimit?: number;
}

declare module '#framework/tables' {
  interface Tables {
    /** by activity and day */
    activityShop: Record<string, Bundle>;
  }
}

export const bundlesOf = (activity: number, day: number): Bundle[] =>
  Object.values(table.getFromGroup('activityShop', activity, day, null) ?? {});
