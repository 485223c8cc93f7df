/** What a player has done today: the day begins at midnight where the realm stands. */
import type { PlayerDocument } from '#framework/protocol';
import { OneDay } from '#framework/time/serverTime';
import { wallClock } from './wallClock.ts';
import { type Player, stateOf } from './world.ts';

/** `passed` counts the days since the player was here, the new one included. */
type Morning = (document: PlayerDocument, now: number, passed: number) => void;
type Look = (document: PlayerDocument, now: number) => void;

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

/** Whole days since then, the first one being 1. */
export const dayOf = (begin: number, now: number): number => dayNumber(now) - dayNumber(begin) + 1;

const dayNumber = (time: number): number => Math.floor(wallClock(time) / OneDay);

/** Also when the player has risen. */
export function lookAt(document: PlayerDocument, now: number): void {
  for (const look of looks.values()) look(document, now);
}

/** Counts of the day before are gone. */
export function todayOf(player: Player, document: PlayerDocument, now: number): Record<string, number> {
  const day = lastDay(player);
  const number = dayNumber(now);
  if (day.number !== number) {
    const passed = day.number ? number - day.number : 1;
    if (day.number) {
      for (const end of evenings.values()) end(document, now);
      document.counter.today = {};
    }
    day.number = number;
    for (const begin of mornings.values()) begin(document, now, passed);
  }
  lookAt(document, now);
  return document.counter.today;
}
