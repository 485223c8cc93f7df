/*
 * Checks that a moment finds the window by the local hour, wherever the device is.
 */
import { expect, test } from 'vitest';
import { hourAt, hourOf, windowAt } from './hours.ts';

const windows = [
  [hourOf('12:00'), hourOf('14:00')],
  [hourOf('20:30'), hourOf('22:00')],
] as const;

test.each([
  ['11:59', 'China', -480, -1],
  ['12:00', 'China', -480, 0],
  ['14:00', 'China', -480, -1],
  ['20:30', 'New York', 300, 1],
  ['13:30', 'Kiribati', -840, 0],
])('at %s in %s', (clock, _place, timeZone, expected) => {
  // 20:30 in New York becomes 01:30 UTC on the next day.
  const time = Date.parse(`2027-01-05T${clock}:00Z`) + timeZone * 60_000;
  expect(windowAt(windows, hourAt(time, timeZone))).toBe(expected);
});
