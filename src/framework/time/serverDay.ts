/**
 * The server's calendar. Its days begin one second after the server's midnight, so that nothing asks too early.
 *
 * @namespace kstd
 */
import { fromWallClock, getServerTime, OneDay, OneHour, OneMinute, OneSecond, toWallClock } from './serverTime.ts';

/** Now, as this device's calendar and clock show it. */
export function getServerDate(): Date {
  return new Date(getServerTime());
}

/** Now, as the server's wall clock shows it: read the date's local fields. */
export function getServerLocalDate(): Date {
  return getServerDateWithCustomTime(getServerTime());
}

/** The same for any server time. */
export function getServerDateWithCustomTime(time: number): Date {
  const wall = new Date(toWallClock(time));
  return new Date(
    wall.getUTCFullYear(),
    wall.getUTCMonth(),
    wall.getUTCDate(),
    wall.getUTCHours(),
    wall.getUTCMinutes(),
    wall.getUTCSeconds(),
    wall.getUTCMilliseconds(),
  );
}

/** When the server's wall clock reads these fields; `month` counts from 0, and day 32 of January is 1 February. */
export function getServerTimeCustom(
  year: number,
  month: number,
  day: number,
  hours = 0,
  minutes = 0,
  seconds = 0,
): number {
  return fromWallClock(Date.UTC(year, month, day, hours, minutes, seconds));
}

export function getServerBeginOfDay(): number {
  return fromWallClock(serverDay(getServerTime()) * OneDay) + OneSecond;
}

export function getServerEndOfDay(): number {
  return getServerBeginOfDay() + OneDay;
}

/** The begin of the day plus so many hours and minutes. */
export function getServerDiffOfDay(hours: number, minutes: number): number {
  return getServerBeginOfDay() + hours * OneHour + minutes * OneMinute;
}

/** The first of the listed hours that is still ahead today, else the end of the day. */
export function getServerTimeArrayOfDay(hours: readonly number[]): number {
  const hourNow = (toWallClock(getServerTime()) % OneDay) / OneHour;
  const next = hours.find((hour) => hourNow < hour);
  return next === undefined ? getServerEndOfDay() : getServerDiffOfDay(next, 0);
}

/** How many server midnights lie between `b` and the later `a`. An absent time never gives 0. */
export function diffDay(a: number | undefined, b: number | undefined): number {
  return serverDay(a) - serverDay(b);
}

const serverDay = (time = Number.NaN): number => Math.floor(toWallClock(time) / OneDay);
