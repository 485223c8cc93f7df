/*
 * Checks duration texts, then the calendar helpers. The language and the text tables are shared
 * objects that the formatters read on each call, so the English test changes them and the hook
 * puts them back. The table's texts are computed at collection, before any test runs, and so with
 * the built-in texts.
 */
import { afterEach, expect, test } from 'vitest';
import { i18n } from '../i18n.ts';
import { pub } from '../pub.ts';
import { getMonthDays, getWeek, isLeapYear, isSameDay } from './calendar.ts';
import * as durations from './durations.ts';

const HOUR = 3_600_000;
const { duration2dhms, duration2hhmm, duration2hhmmss, duration2hhmmss2 } = durations;
const { duration2day, duration2mmss, duration2mmssms, duration2text, duration2wdhm } = durations;

/**
 * A shallow copy: it restores replaced arrays, not elements changed within them, so a test must
 * assign whole arrays.
 */
const builtIn = { ...i18n };
afterEach(() => {
  Object.assign(i18n, builtIn);
  pub.language = 'default';
});

test('English keeps words apart, and one day is no days', () => {
  pub.language = 'en';
  Object.assign(i18n, { DURATIONS_1: [' weeks', ' days', ' hours', ' minutes'], DURATIONS_2: ['d', 'h', 'min', 's'] });
  // 719 hours split into 29 days and 23 hours.
  expect(duration2dhms(29 * 24 * HOUR + 23 * HOUR)).toBe('29d 23h');
  // 50 hours are 2.08 days, rounded down to 2. A count of 1 loses the final "s" in English.
  expect([24 * HOUR, 50 * HOUR].map((ms) => duration2wdhm(ms))).toEqual(['1 day', '2 days']);
});

// Seconds round up: 3_599_001 ms become 3600 s, hence 01:00:00. A cap touches the leading field
// alone, so 100:05:03 shows as 99:05:03.
test.each([
  [duration2hhmmss(0), '00:00:00'],
  [duration2hhmmss(1), '00:00:01'],
  [duration2hhmmss(3_599_001), '01:00:00'],
  [duration2hhmmss(100 * HOUR + 303_000), '99:05:03'],
  [duration2hhmmss(100 * HOUR, true), '100:00:00'],
  [duration2hhmmss2(1000 * HOUR), '999:00:00'],
  [duration2hhmmss(1000 * HOUR, 'all'), '1000:00:00'],
  [duration2hhmm(30_000), '00:01'],
  [duration2hhmm(HOUR), '01:00'],
  [duration2mmss(HOUR), '60:00'],
  [duration2mmss(100 * 60_000), '99:00'],
  [duration2mmssms(1_799_500), '29:59:50'],
  [duration2mmssms(999), '00:01:00'],
  [duration2dhms(90_061_000), '1天1小时'],
  [duration2dhms(90_061_000, true), '1天1小时1分钟1秒'],
  [duration2dhms(86_460_000), '1天1分钟'],
  [duration2dhms(0), ''],
  [duration2wdhm(604_800_000, true), '1周'],
  [duration2wdhm(604_801_000, true), '超过一周'],
  [duration2wdhm(3_601_000), '1小时'],
  [duration2wdhm(30_000), '1分钟'],
  [duration2wdhm(30_000, false, '刚刚'), '刚刚'],
  [duration2text(3_601_000), '2小时'],
  [duration2text(0), '0秒'],
  [duration2day(86_400_001), 2],
])('%s is %s', (shown, expected) => {
  expect(shown).toBe(expected);
});

test('the calendar knows leap years, short months and midnight', () => {
  expect([1900, 2000, 2023, 2024].map(isLeapYear)).toEqual([false, true, false, true]);
  expect([1, 2, 4, 12].map((month) => getMonthDays(2024, month))).toEqual([31, 29, 30, 31]);
  expect(getWeek([1, 7])).toBe('一、日');
  // Two minutes later it is 29 February, as 2024 is a leap year.
  const late = new Date(2024, 1, 28, 23, 59).getTime();
  expect([isSameDay(late, late + 120_000), isSameDay(late, late - 3 * HOUR)]).toEqual([false, true]);
  expect(isSameDay(late, new Date(2024, 2, 28, 23, 59).getTime())).toBe(false);
});
