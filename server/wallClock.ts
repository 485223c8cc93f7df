/** What the clocks on the walls of the realms read. */
import { hourAt } from '#activity/model/hours';
import { OneDay, OneMinute } from '#framework/time/serverTime';
import type { Player } from './world.ts';

/** Minutes from the world's wall clock to UTC: the players' day begins at midnight in China. */
export const TIME_ZONE = -480;

/** As a time in UTC. */
export const wallClock = (time: number): number => time - TIME_ZONE * OneMinute;

export const dayNumber = (time: number): number => Math.floor(wallClock(time) / OneDay);

/** Whether a Monday has begun within so many days. The first day of 1970 was a Thursday. */
export const isNewWeek = (now: number, passed = 1): boolean => (dayNumber(now) + 3) % 7 < passed;

/** Whole days since then, the first one being 1. */
export const dayOf = (begin: number, now: number): number => dayNumber(now) - dayNumber(begin) + 1;

/** Hours of his own day, for what opens at certain hours (`windowAt`); those of the realm until his client has told. */
export const hourFor = ({ timeZone = TIME_ZONE }: Pick<Player, 'timeZone'>, now: number): number =>
  hourAt(now, timeZone);

/** With which the day of this time began: that of the realm, or of a player's own clock. */
export const midnightBefore = (time: number, timeZone = TIME_ZONE): number =>
  Math.floor((time - timeZone * OneMinute) / OneDay) * OneDay + timeZone * OneMinute;
