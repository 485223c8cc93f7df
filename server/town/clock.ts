/**
 * What happens by itself. It is done before each request, and by one timer while somebody is connected: in its order, and
 * dated as if somebody had been there to see it (`world.now()` is that moment meanwhile).
 *
 *     often('talk', 3 * OneMinute, ({ world, time, chance }) => …);    `chance` follows from the time
 *     later(world, 4 * OneSecond, () => …);                            once
 *     eachMidnight('rankings', ({ world, time }) => …);                as a day ends where the realms stand
 *     eachDay('roundEnds', (world) => …, ({ world, time }) => …);      at another time of each day: any time with this hour
 *
 * At the server's start and after an absence the last day is caught up, and of what comes each day all. What happens `often`
 * needs a server with `isLively`: in tests of other features the people keep still. All else comes always.
 */
import { OneDay, OneMinute } from '#framework/time/serverTime';
import { type Chance, chanceOf } from '../fight/chance.ts';
import { TIME_ZONE } from '../wallClock.ts';
import { stateOf, type World } from '../world.ts';

export interface Moment {
  world: World;
  time: number;
  chance: Chance;
}

interface Habit {
  every: number;
  act(moment: Moment): void;
  /** Nobody may miss it: it comes at the same hour as this time, every day. */
  hour?(world: World): number;
}

interface Due {
  time: number;
  act(): void;
}

interface Agenda {
  /** when each habit was followed last, by its name */
  done: Map<string, number>;
  plans: Due[];
  timer?: NodeJS.Timeout;
  isBusy: boolean;
}

/** A timer may be set for longer than the clock's next look; and for a clock that stands still, it should not spin. */
const SOONEST = 50;
const LATEST = OneDay;

const habits = new Map<string, Habit>();
const agendas = stateOf('agenda', (_world: World): Agenda => ({ done: new Map(), plans: [], isBusy: false }));

export function often(name: string, every: number, act: Habit['act']): void {
  habits.set(name, { every, act });
}

export function eachDay(name: string, hour: (world: World) => number, act: Habit['act']): void {
  habits.set(name, { every: OneDay, act, hour });
}

export const eachMidnight = (name: string, act: Habit['act']): void => eachDay(name, () => TIME_ZONE * OneMinute, act);

export function later(world: World, delay: number, act: () => void): void {
  const { plans } = agendas(world);
  const time = world.now() + delay;
  const place = plans.findIndex((plan) => plan.time > time);
  plans.splice(place < 0 ? plans.length : place, 0, { time, act });
  setTimer(world);
}

/** Different habits have different luck at the same time. */
const seedOf = (name: string, time: number): number =>
  [...name].reduce((seed, letter) => Math.imul(seed, 31) + letter.charCodeAt(0), Math.floor(time / 1000));

function nextHabit(world: World, from: number): Due | undefined {
  const { done } = agendas(world);
  const followed = [...habits].filter(([, { hour }]) => hour || world.isLively);
  const dues = followed.map(([name, { every, act, hour }]): Due => {
    const last = Math.max(done.get(name) ?? 0, hour ? world.started : from);
    const begin = hour?.(world) ?? 0;
    const time = (Math.floor((last - begin) / every) + 1) * every + begin;
    return {
      time,
      act() {
        done.set(name, time);
        act({ world, time, chance: chanceOf(seedOf(name, time)) });
      },
    };
  });
  return dues.reduce<Due | undefined>((first, due) => (first && first.time <= due.time ? first : due), undefined);
}

function next(world: World, from: number): Due | undefined {
  const [plan] = agendas(world).plans as (Due | undefined)[];
  const habit = nextHabit(world, from);
  if (!plan || (habit && habit.time < plan.time)) return habit;
  return { time: plan.time, act: () => agendas(world).plans.shift()?.act() };
}

export function catchUp(world: World): void {
  const agenda = agendas(world);
  if (agenda.isBusy) return;
  agenda.isBusy = true;
  const now = world.now();
  const from = now - OneDay;
  for (let due = next(world, from); due && due.time <= now; due = next(world, from)) {
    try {
      world.at(due.time, due.act);
    } catch (failure) {
      world.log(`at ${new Date(due.time).toISOString()}: ${failure instanceof Error ? failure.stack : failure}`);
    }
  }
  agenda.isBusy = false;
  setTimer(world);
}

function setTimer(world: World): void {
  const agenda = agendas(world);
  clearTimeout(agenda.timer);
  agenda.timer = undefined;
  if (agenda.isBusy || !world.visitors.size) return;
  const now = world.now();
  const due = next(world, now - OneDay);
  if (!due) return;
  const wait = Math.min(LATEST, Math.max(SOONEST, due.time - now));
  agenda.timer = setTimeout(() => catchUp(world), wait).unref();
}

/** With nobody there nothing needs to happen until somebody comes. */
export function rest(world: World): void {
  const agenda = agendas(world);
  clearTimeout(agenda.timer);
  agenda.timer = undefined;
}

export const isResting = (world: World): boolean => agendas(world).timer === undefined;
