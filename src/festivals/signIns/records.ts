/** Days of a sign-in, and what is sold on them. */
import { giftsOf } from '../themeGifts/records.ts';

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

/** The id of each is its day. */
export const packagesOf = giftsOf;
