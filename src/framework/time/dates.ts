/**
 * Instants in milliseconds as dates and clock times, read on the device's own calendar and clock.
 *
 * @namespace global
 */

import { fixedDigit } from '../helpers/texts.ts';
import { duration2dateDay } from './calendar.ts';
import { clockText } from './durations.ts';
import { getServerTime } from './serverTime.ts';

/** 2021-4-1 10:00:00 */
export const time2text = (ms: number): string => `${time2date(ms)} ${time2second(ms)}`;

/** 2021-4-1; today without an argument. Stored as the key of what happens once a day. */
export function time2date(ms?: number | null): string {
  return dateFields(ms ?? getServerTime()).join('-');
}

/** 2021.04.01 */
export function timedate(ms: number): string {
  return dateFields(ms)
    .map((field) => fixedDigit(field, 2))
    .join('.');
}

/** 2021-4-1 10:00 */
export const time2minutes = (ms: number): string => `${time2date(ms)} ${time2minute2(ms)}`;
export const time2minute = time2minutes;

/** 10:00 */
export const time2minute2 = (ms: number): string => clockText(...clockFields(ms).slice(0, 2));

/** 4-1 10:00 */
export const time2minute3 = (ms: number): string => `${dateFields(ms).slice(1).join('-')} ${time2minute2(ms)}`;

/** 2021.4.1 10:00 */
export const time2minute6 = (ms: number): string => `${dateFields(ms).join('.')} ${time2minute2(ms)}`;

/** 10:00:00 */
export const time2second = (ms: number): string => clockText(...clockFields(ms));

/** A duration below a day as a clock shows it. */
export const time2second4 = (ms: number): string => {
  const date = new Date(ms);
  return clockText(date.getUTCHours(), date.getUTCMinutes(), date.getUTCSeconds());
};

/** Whether the instant lies `days` calendar days back, on the server's calendar or the device's. */
export function durationNday(ms: number, days = 0, onServerClock = true): boolean {
  return duration2dateDay(ms, getServerTime(), onServerClock) === days;
}

/** Year, month (from 1) and day. */
export function dateFields(ms: number): [year: number, month: number, day: number] {
  const date = new Date(ms);
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()];
}

/** Hours, minutes and seconds. */
export function clockFields(ms: number): [hours: number, minutes: number, seconds: number] {
  const date = new Date(ms);
  return [date.getHours(), date.getMinutes(), date.getSeconds()];
}
