/**
 * The days on which activities run, for `runs` in their rows. They are those of the realm, from its opening, and each ends at
 * midnight:
 *
 *     runs: always
 *     runs: days(8, 14)                        once
 *     runs: week(2, 1, 5)                      the first five days of the second week; weeks begin on day 15
 *     runs: eachWeek(5, 7)
 *     runs: everyDay                           anew each morning
 *     runs: { ...week(2, 1, 5), shows: 2 }     its results stay for two more days
 *     runs: { ...week(2, 1, 5), ahead: true }  known before it begins
 */
import type { Days } from '#server/calendar';

const WEEK = 7;
/** They repeat after so many. */
const WEEKS = 4;
/** The first day of the first one. */
const FIRST = 15;

export const always = 'always' as const;

export const days = (from: number, to: number): Days => ({ from, to });

/** `which` counts from 1, as its days do. */
export function week(which: 1 | 2 | 3 | 4, from = 1, to = WEEK): Days {
  const begin = FIRST - 1 + WEEK * (which - 1);
  return { from: begin + from, to: begin + to, every: WEEK * WEEKS };
}

export const eachWeek = (from = 1, to = WEEK): Days => ({ ...week(1, from, to), every: WEEK });

/** Each of the realm's days is one of its own, and begins with a new record. */
export const everyDay: Days = { from: 1, to: 1, every: 1 };

/** The same for its weeks, from the first one on. */
export const everyWeek: Days = { from: 1, to: WEEK, every: WEEK };
