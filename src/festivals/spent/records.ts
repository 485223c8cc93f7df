/** Something back for what is spent. */
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';

export interface Threshold {
  id: number;
  /** the activity */
  data: number;
  consume: number;
  desc: string;
  rewards: readonly ItemCount[];
}

declare module '#framework/tables' {
  interface Tables {
    /** by activity */
    consumeReward: Threshold;
  }
}

export interface SpentRecord {
  count?: number;
  /** by row: taken */
  claim?: Record<string, number>;
}

export const thresholdsOf = (activity: number): Threshold[] =>
  Object.values(table.getGroup('consumeReward', activity) ?? {});
