/** What lies on the butcher's stall, and how far he has been talked down. The server counts with the same prices. */
import { exact } from '#framework/helpers/numbers';
import type { ItemCount } from '#ui/rows/items';

export interface BargainRow {
  id: number;
  /** the activity */
  data: number;
  originPrice: ItemCount;
  /** what each step takes */
  bargainCost: readonly [item: number, counts: readonly number[]];
  /** the part of the price that is left after each step */
  discount: readonly number[];
  /** how often it is sold */
  times: number;
  rewards: readonly ItemCount[];
}

declare module '#framework/tables' {
  interface Tables {
    /** by activity */
    bargainActivity: BargainRow;
  }
}

declare module '#activity/records' {
  interface ActivitySettings {
    /** the key of what is said while its tab is selected */
    desc?: string;
    /** what it takes, and how much of it the player has, stands above */
    showItem?: number;
  }
}

export interface Haggled {
  /** steps */
  c?: number;
  /** purchases */
  bc?: number;
}

export interface StallRecord {
  /** by good */
  bh?: Record<string, Haggled>;
}

/** What is left of the price after so many steps. */
export const shareAfter = ({ discount }: BargainRow, steps: number): number => (steps > 0 ? discount[steps - 1] : 1);

export function priceAfter(row: BargainRow, steps: number): ItemCount {
  const [item, amount] = row.originPrice;
  return [item, Math.ceil(exact(amount * shareAfter(row, steps)))];
}

/** What the next step takes; nothing when he gives no more. */
export function costOfStep(
  { bargainCost: [item, counts], discount }: BargainRow,
  steps: number,
): ItemCount | undefined {
  return steps < discount.length ? [item, counts[steps]] : undefined;
}
