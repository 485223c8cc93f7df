/** What an activity gives on each of its days: rows of "fixedReward", by activity and day. */
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';

/** Families add theirs. */
export interface DayReward {
  day: number;
  fixedReward: readonly ItemCount[];
}

declare module '#framework/tables' {
  interface Tables {
    fixedReward: DayReward;
  }
}

export const dayRewardsOf = (activity: number): DayReward[] =>
  Object.values(table.getGroup('fixedReward', activity) ?? {});
