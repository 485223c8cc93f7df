/*
 * Turns the timestamp of a chat line into a short text that names the day only when the line is
 * not from today.
 */
import { str } from '#framework/strings';
import { duration2dateDay } from '#framework/time/calendar';

const twoDigits = (count: number): string => `${count}`.padStart(2, '0');

/** The time of a line by the device's calendar: 20:05, yesterday 20:05, 4-30 20:05. */
export function spokenAt(time: number): string {
  const date = new Date(time);
  const hour = `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`;
  const days = duration2dateDay(time, undefined, false);
  if (days === 1) return str('ChatTimeYesterday', hour);
  // getMonth counts from 0, so April gives 3 and needs the 1.
  return days < 1 ? hour : `${date.getMonth() + 1}-${date.getDate()} ${hour}`;
}
