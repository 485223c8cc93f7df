/** Gifts of a theme: rows of "themeGift", of which these sell some for money, and what the server keeps of them. */
import { table } from '#framework/table';
import { getServerLocalDate, getServerTimeCustom } from '#framework/time/serverDay';
import type { ThemeGiftRow } from '#shop/store/gifts';

declare module '#shop/store/gifts' {
  interface ThemeGiftRow {
    /** the activity */
    data?: number;
    /** how it lies there: 1 a painted screen, 3 a drawer below it */
    sort?: number;
    /** what is painted on the screen */
    bg?: string;
    /** it lies on paper */
    alone?: number;
    /** how often it is sold; once when it is not given */
    count?: number;
    /** for money: rows of "pay" */
    rids?: readonly number[];
    /** its days of the activity */
    begin?: number;
    end?: number;
  }
}

export enum Sort {
  screen = 1,
  drawer = 3,
}

export interface ThemeRecord {
  /** of the activity, from 1 */
  day?: number;
  /** by row: how often it is still sold. What has no entry is not on offer. */
  claim?: Record<string, number>;
}

export const giftsOf = (activity: number): ThemeGiftRow[] => Object.values(table.getGroup('themeGift', activity) ?? {});

export const isOfDay = ({ begin = 1, end = begin }: ThemeGiftRow, day: number): boolean => begin <= day && day <= end;

/** The midnight after which the first of these is not sold any more; 0 when none is sold today. */
export function endOf(gifts: readonly ThemeGiftRow[], day: number): number {
  const last = Math.min(...gifts.filter((gift) => isOfDay(gift, day)).map(({ begin = 1, end = begin }) => end));
  if (last === Number.POSITIVE_INFINITY) return 0;
  const today = getServerLocalDate();
  return getServerTimeCustom(today.getFullYear(), today.getMonth(), today.getDate() + last - day + 1);
}
