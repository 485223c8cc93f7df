/**
 * Hours of the day, with fractions, as the player's own clock shows them: 12.5 is half past twelve. Client and server find
 * the window that is open by the same rule; `TimerControl` calls at its bounds.
 */
import { OneDay, OneHour, OneMinute } from '#framework/time/serverTime';

/** Begins, and is over. */
export type HourRange = readonly [start: number, end: number];

/** Of "12:30". */
export function hourOf(text: string): number {
  const [hours, minutes = 0] = text.split(':').map(Number);
  return hours + minutes / 60;
}

/** `timeZone`: minutes from there to UTC, as the device tells them (`localTimeZone`). */
export const hourAt = (time: number, timeZone: number): number =>
  ((((time - timeZone * OneMinute) % OneDay) + OneDay) % OneDay) / OneHour;

/** The first one that is open, or -1. */
export const windowAt = (ranges: readonly HourRange[], hour: number): number =>
  ranges.findIndex(([start, end]) => start <= hour && hour < end);
