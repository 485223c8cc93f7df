/** @namespace global */
import { fromWallClock, getServerTime, OneDay, OneHour, OneMinute, OneSecond, toWallClock } from './serverTime.ts';

/**
 * The next moment at which the server's wall clock reads this; `hour` -1 takes any hour. In that very second it is the
 * second that has begun, so it may be past already: timers are armed with `getNextDelay`.
 */
export function getNextTimestamp(hour = 0, minute = 0, second = 0): number {
  const wall = toWallClock(getServerTime());
  const [unit, clock] = hour === -1 ? [OneHour, 0] : [OneDay, hour * OneHour];
  const begin = Math.floor(wall / unit) * unit;
  const moment = begin + clock + minute * OneMinute + second * OneSecond;
  const now = Math.floor(wall / OneSecond) * OneSecond;
  return fromWallClock(now <= moment ? moment : moment + unit);
}

/** How long a timer waits for that moment: a second at least, so that one that arms itself again never spins. */
export function getNextDelay(hour = 0, minute = 0, second = 0): number {
  return Math.max(getNextTimestamp(hour, minute, second) - getServerTime(), OneSecond);
}
