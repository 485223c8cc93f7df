/*
 * Checks the date and clock texts against one local instant. The table calls the formatters while
 * the tests are being collected and compares finished strings. The last test fakes the device's
 * clock and sets the server's, because a missing argument and the day count go by server time.
 */
import { afterEach, expect, test, vi } from 'vitest';
import * as dates from './dates.ts';
import * as dateTexts from './dateTexts.ts';
import { localTimeZone, setServerTime } from './serverTime.ts';

afterEach(() => {
  vi.useRealTimers();
});

/**
 * Month 3 is April. The instant is built from local fields and read back through them, so the
 * expected texts hold in any device zone.
 */
const time = new Date(2021, 3, 1, 9, 5, 7).getTime();

test.each([
  [dates.time2text(time), '2021-4-1 09:05:07'],
  [dates.timedate(time), '2021.04.01'],
  [dates.time2minutes(time), '2021-4-1 09:05'],
  [dates.time2minute3(time), '4-1 09:05'],
  [dates.time2minute6(time), '2021.4.1 09:05'],
  [dates.time2second4(90_061_999), '01:01:01'],
  [dates.time2second4(Number.NaN), 'NaN:NaN:NaN'],
  [dateTexts.timedate2(time), '4月1日'],
  [dateTexts.time2minute5(time), '2021年4月1日 09时05分'],
  [dateTexts.time2minute7(time), '4月1日 09时05分'],
  [dateTexts.time2minute9(time), '2021年4月'],
  [dateTexts.time2hour(time), '4月1日09时'],
  [dateTexts.time2second3(new Date(time)), '4月1日 09:05:07'],
  [dateTexts.time2second2(59), '0分59秒'],
  [dateTexts.time2second2(90.5), '1分30秒'],
])('%s', (shown, expected) => {
  expect(shown).toBe(expected);
});

test('without a time it is today', () => {
  vi.useFakeTimers({ now: time });
  setServerTime(time, localTimeZone);
  expect(dates.time2date()).toBe('2021-4-1');
  // One day back fails the default of 0 days and matches 1.
  const yesterday = time - 86_400_000;
  expect([dates.durationNday(time), dates.durationNday(yesterday), dates.durationNday(yesterday, 1, false)]).toEqual([
    true,
    false,
    true,
  ]);
});
