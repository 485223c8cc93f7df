/** What a player has done today: the day begins at midnight where the realm stands. */
import type { PlayerDocument } from '#framework/protocol';
import { followCalendar, wakeActivities } from './calendar.ts';
import { did } from './deeds.ts';
import { dayNumber } from './wallClock.ts';
import { type Player, stateOf } from './world.ts';

/** `passed` counts the days since the player was here, the new one included. */
type Morning = (document: PlayerDocument, now: number, passed: number) => void;
type Look = (document: PlayerDocument, now: number, player: Player) => void;

const evenings = new Map<string, Look>();
const mornings = new Map<string, Morning>();
const looks = new Map<string, Look>();
const lastDay = stateOf('day', (_player: Player) => ({ number: 0 }));

/** What is left of a day: the last look at its counts. */
export function eachEvening(name: string, end: Look): void {
  evenings.set(name, end);
}

/** What a new day brings, also the first one of all: fresh tasks, the next goods. */
export function eachMorning(name: string, begin: Morning): void {
  mornings.set(name, begin);
}

/** What the clock may have brought since the player was seen the last time. */
export function whenSeen(name: string, look: Look): void {
  looks.set(name, look);
}

/** Also when the player has risen. */
export function lookAt(player: Player, document: PlayerDocument, now: number): void {
  followCalendar(document, now, player);
  for (const look of looks.values()) look(document, now, player);
}

/** Counts of the day before are gone. */
export function todayOf(player: Player, document: PlayerDocument, now: number): Record<string, number> {
  const day = lastDay(player);
  const number = dayNumber(now);
  const isNew = day.number !== number;
  if (isNew) {
    const passed = day.number ? number - day.number : 1;
    if (day.number) {
      for (const end of evenings.values()) end(document, now, player);
      document.counter.today = {};
    }
    if (day.number) wakeActivities(player, document, now, passed);
    day.number = number;
    for (const begin of mornings.values()) begin(document, now, passed);
  }
  lookAt(player, document, now);
  if (isNew) did(document, 'day');
  return document.counter.today;
}
