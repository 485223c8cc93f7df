/** Days of a sign-in, and what is sold on them. */
import { table } from '#framework/table';
import type { ThemeGiftRow } from '#shop/store/gifts';

export interface SignRecord {
  /** today, from 1 */
  day?: number;
  /** by day; without it nobody can sign */
  claim?: Record<string, number>;
}

declare module '#activity/dayRewards' {
  interface DayReward {
    /** the activity */
    data?: number;
    /** the icon of the day */
    showIm?: string;
  }
}

/** By day: how often its package is still sold. */
export interface PackageRecord {
  day?: number;
  claim?: Record<string, number>;
}

declare module '#shop/store/gifts' {
  interface ThemeGiftRow {
    /** for money: rows of "pay" */
    rids?: readonly number[];
    /** the icon */
    bg?: string;
    /** the last day on which it is sold */
    end?: number;
  }
}

/** The id of each is its day. */
export const packagesOf = (activity: number): ThemeGiftRow[] =>
  Object.values(table.getGroup('themeGift', activity) ?? {});
