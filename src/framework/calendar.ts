/** @namespace global */
import { i18n } from './i18n.ts';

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
  return Math.abs(a - b) <= 86_400_000 && new Date(a).getDate() === new Date(b).getDate();
}
