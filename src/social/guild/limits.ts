/** How many people a guild has room for, and what it takes of them in a day. Client and server read it here. */
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';

export const roomOf = (level: number): number => table.get('corps', level, null)?.memberCount ?? 0;

/** So many may give in a day. */
export const donorsAt = (level: number): number => Math.floor(roomOf(level) * getConst('CORPS_DONATE_MAX_COUNT', 1));

/** A lucky bag takes so many guesses. */
export const guessesAt = (level: number): number => roomOf(level) * getConst('CORPS_BAG_MAX_COUNT', 1);

/** Row of table "corpsDonate". Everybody may grab so many of these in a day, and of the large ones any. */
export const SMALL_PACKET = 2;
export const smallPacketsADay = (): number =>
  getConst<readonly number[]>('CORPS_PACKET_MAX_GET', [])[SMALL_PACKET] ?? 0;
