/** What a player has done today: the day begins at midnight where the realm stands. */
import type { PlayerDocument } from '#framework/protocol';
import { type Player, stateOf, TIME_ZONE } from './world.ts';

const MINUTE = 60_000;
const DAY = 1440 * MINUTE;

const lastDay = stateOf('day', (_player: Player) => ({ number: 0 }));

/** Counts of the day before are gone. */
export function todayOf(player: Player, document: PlayerDocument, now: number): Record<string, number> {
  const day = lastDay(player);
  const number = Math.floor((now - TIME_ZONE * MINUTE) / DAY);
  if (day.number && day.number !== number) document.counter.today = {};
  day.number = number;
  return document.counter.today;
}
