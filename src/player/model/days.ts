import { diffDay, getServerDateWithCustomTime } from '#framework/time/serverDay';
import { getServerTime } from '#framework/time/serverTime';

/** The day on which `begin` lies is day 1; the days are the server's. */
export const dayNumber = (begin: number): number => diffDay(getServerTime(), begin) + 1;

/** Weeks begin on Mondays, so the first one may be short. */
export function weekNumber(begin: number, day: number): number {
  const daysBefore = (getServerDateWithCustomTime(begin).getDay() + 6) % 7;
  return Math.max(1, Math.ceil((day + daysBefore) / 7));
}
