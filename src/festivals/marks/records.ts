/** What the server keeps of the bubbles, and what is in them. */
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';

export interface Mark {
  id: number;
  /** the first one is shown */
  rewards: readonly ItemCount[];
  /** its weight in a draw */
  chance: number;
  /** 1 the first prizes, 2 the second, 3 the lucky ones */
  level: number;
  /** drawn large */
  isValuable?: boolean;
}

declare module '#framework/tables' {
  interface Tables {
    /** by the number that the record of the activity names */
    secretReward: Mark;
  }
}

declare module '#activity/records' {
  interface ActivityRecord {
    /** which marks and milestones it has */
    data?: number;
  }
}

export interface MarkRecord {
  /** draws for diamonds, and for scrolls */
  secretDiamondCount?: number;
  secretCount?: number;
  /** by mark */
  rewardClaim?: Readonly<Record<string, unknown>>;
  /** what has been recharged meanwhile */
  count?: number;
  /** by milestone */
  rechargeClaim?: Readonly<Record<string, unknown>>;
}

export const marksOf = (group: number): Mark[] => Object.values(table.getGroup('secretReward', group) ?? {});
