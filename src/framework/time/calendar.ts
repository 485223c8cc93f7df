/** @namespace global */
import { i18n } from '../i18n.ts';
import { diffDay } from './serverDay.ts';
import { getServerTime, OneDay } from './serverTime.ts';

export function isLeapYear(year: number): boolean {
  return (year % 4 === 0 && year % 100 !== 0) || year % 400 === 0;
}

export function getYearDays(year: number): number {
  return isLeapYear(year) ? 366 : 365;
}

/** Months count from 1. */
export function getMonthDays(year: number, month: number): number {
  return new Date(Date.UTC(year, month, 0)).getUTCDate();
}

/** The short names of weekdays; 1 is Monday. */
export function getWeek(days: readonly number[]): string {
  return days.map((day) => i18n.WEEK_SHORT[day - 1]).join('、');
}

/** Whether two instants fall on one day of the device's calendar. */
export function isSameDay(a: number, b: number): boolean {
  return Math.abs(a - b) <= OneDay && new Date(a).getDate() === new Date(b).getDate();
}

/** Calendar days from the date of `time` to that of `until`: 0 on the same date, 1 from yesterday. */
export function duration2dateDay(time: number, until = getServerTime(), onServerClock = true): number {
  return onServerClock ? diffDay(until, time) : deviceDay(until) - deviceDay(time);
}

function deviceDay(time: number): number {
  const date = new Date(time);
  return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / OneDay;
}
