/**
 * Begins and ends activities, for all players alike, on the days that their rows name (content/tables/calendar.ts). What a
 * family does as one begins, and on each further morning while it runs:
 *
 *     eachMorningOf('smashEgg', ({ activity, passed }) => { activity.record = { …activity.record, free: 1 }; });
 */
import { StateEnum, stateAt } from '#activity/model/activityTimes';
import type { HourRange } from '#activity/model/hours';
import { type ActivityRecord, type ActivityRow, ActivityState } from '#activity/records';
import { deepCopy } from '#framework/helpers/records';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneDay, OneHour, OneSecond } from '#framework/time/serverTime';
import { beginQuests, endQuests, meetQuests, renewQuests } from './activityQuests.ts';
import { dayOf, midnightBefore } from './wallClock.ts';
import type { Player } from './world.ts';

/** Whole days of the realm, the first one being 1. */
export interface Days {
  from: number;
  to: number;
  /** it comes again after so many */
  every?: number;
  /** so many more, for its results */
  shows?: number;
  /** its record is there before it begins: one can count down to it */
  ahead?: boolean;
}

declare module '#activity/records' {
  /** The client reads nothing of this. */
  interface ActivityRow {
    /** when it runs; without it, only tests begin it */
    runs?: 'always' | Days;
    /** in place of `runs`: from a player's first day on, so many, however old his realm is */
    firstDays?: number;
    /** in place of `runs`: only then, every day, by the player's own clock */
    hours?: HourRange;
    /** its record at first */
    begins?: object;
    /** the record of the ready accounts, who are in the middle of it */
    midway?: object;
    /** of the one among them who has everything, where his is another */
    settled?: object;
  }
}

interface Morning {
  /** nobody while his document is made */
  player?: Player | undefined;
  document: PlayerDocument;
  row: ActivityRow;
  /** the player's record, to read and to change */
  activity: ActivityRecord;
  now: number;
  /** which day of the activity it is, from 1 */
  day: number;
  /** days since the player was here; 0 when it has just begun for him */
  passed: number;
}

const mornings = new Map<string, (morning: Morning) => void>();

/** Whatever a family needs twice has a `name`. */
export const eachMorningOf = (clientType: string, begin: (morning: Morning) => void, name = ''): unknown =>
  mornings.set(`${clientType} ${name}`, begin);

type Over = Omit<Morning, 'day' | 'passed'>;
const ends = new Map<string, (over: Over) => void>();

/** The last look at its record, when the player comes after its end. */
export const whenOver = (clientType: string, end: (over: Over) => void): unknown => ends.set(clientType, end);

const FOR_EVER: ActivityRecord = { b: 1, e: -1 };

/** Its times, in the realm that was opened then, or nothing on other days. */
export function timesOf(runs: ActivityRow['runs'], openTime: number, now: number): ActivityRecord | undefined {
  if (!runs || runs === 'always') return runs && FOR_EVER;
  const { from, to, every, shows = 0, ahead } = runs;
  const day = dayOf(openTime, now);
  const last = every && day > from ? day - ((day - from) % every) : from;
  const lasts = to - from + 1;
  const isOver = day >= last + lasts + shows;
  if (ahead ? isOver && !every : isOver || day < last) return undefined;
  const first = isOver ? last + (every ?? 0) : last;
  const end = first + lasts;
  const midnight = (which: number) => (midnightBefore(openTime) + (which - 1) * OneDay) / OneSecond;
  return { b: midnight(first), ...(shows && { s: midnight(end) }), e: midnight(end + shows) };
}

/** Whether one of a family runs, also before the player's own record of it says so. */
export const isDayOf = (clientType: string, { openTime }: PlayerDocument, now: number): boolean =>
  Object.values(table.getAll('activity') ?? {}).some(
    (row) => row.clientType === clientType && stateAt(timesOf(row.runs, openTime, now), now).state === StateEnum.ACTIVE,
  );

/** As if today were its first day. */
function timesFromToday({ runs }: ActivityRow, now: number): ActivityRecord {
  const fromNow = typeof runs === 'object' ? { ...runs, from: 1, to: runs.to - runs.from + 1 } : 'always';
  return timesOf(fromNow, now, now) ?? FOR_EVER;
}

function wake(document: PlayerDocument, row: ActivityRow, now: number, passed: number, player?: Player): void {
  const activity = document.activity[row.id];
  const day = dayOf(Math.max(document.openTime, (activity.b ?? 0) * OneSecond), now);
  for (const [key, begin] of mornings) {
    if (key.startsWith(`${row.clientType} `)) begin({ player, document, row, activity, now, day, passed });
  }
}

/** Tests have any event run with it, whatever day it is; or with the option `runs` of the server, for everybody. */
export function beginActivity(document: PlayerDocument, id: number, now = Date.now(), times?: ActivityRecord): void {
  const row = table.get('activity', id);
  document.activity[id] = {
    ...(times ?? timesFromToday(row, now)),
    state: ActivityState.OPEN,
    ...(row.begins && { record: deepCopy(row.begins) }),
  };
  beginQuests(document, id);
  wake(document, row, now, 0);
}

/** Who begins with it is in the middle of it, or has done nearly all. */
export function meetActivity(document: PlayerDocument, id: number, isSettled = false): void {
  const { midway, settled = midway } = table.get('activity', id);
  const met = isSettled ? settled : midway;
  const activity = document.activity[id];
  if (met) activity.record = { ...activity.record, ...deepCopy(met) };
  meetQuests(document, id);
}

/** For a player who has come then. */
export function beginFirstDays(document: PlayerDocument, arrived: number, now: number): void {
  for (const { id, firstDays } of Object.values(table.getAll('activity') ?? {})) {
    if (!firstDays) continue;
    const begin = midnightBefore(arrived);
    const times = { b: begin / OneSecond, e: (begin + firstDays * OneDay) / OneSecond };
    if (stateAt(times, now).state === StateEnum.ACTIVE) beginActivity(document, id, now, times);
  }
}

/** Also when the clocks are changed. Who travels has no second one on the same day. */
const NEXT_DAY = (20 * OneHour) / OneSecond;

/** Its record stays until the day is over. */
function followHours(document: PlayerDocument, id: number, hours: HourRange, now: number, timeZone?: number): void {
  const [b, e] = hours.map((hour) => (midnightBefore(now, timeZone) + hour * OneHour) / OneSecond);
  const activity = document.activity[id];
  if (b === activity?.b) return;
  if (!activity || b - (activity.b ?? 0) > NEXT_DAY) beginActivity(document, id, now, { b, e });
  else Object.assign(activity, { b, e });
}

/** What runs keeps its times, even when the calendar has changed meanwhile. */
export function followCalendar(document: PlayerDocument, now: number, player?: Player): void {
  for (const row of Object.values(table.getAll('activity') ?? {})) {
    const { id, runs, hours } = row;
    const activity = document.activity[id];
    const { state, next } = stateAt(activity, now);
    const timeZone = player?.timeZone;
    if (hours && (state === StateEnum.DISABLE || timeZone !== undefined)) {
      followHours(document, id, hours, now, timeZone); // by his own clock, as soon as that is known
    } else if (state !== StateEnum.DISABLE) {
      activity.state = state === StateEnum.SHOW ? ActivityState.SHOW : ActivityState.OPEN;
    } else if (next === Number.POSITIVE_INFINITY) {
      if (activity) {
        ends.get(row.clientType)?.({ player, document, row, activity, now });
        delete document.activity[id];
        endQuests(document, id);
      }
      const times = timesOf(runs, document.openTime, now);
      if (times) beginActivity(document, id, now, times);
    }
  }
}

/** A new day for what goes on. */
export function wakeActivities(player: Player, document: PlayerDocument, now: number, passed: number): void {
  for (const row of Object.values(table.getAll('activity') ?? {})) {
    const activity = document.activity[row.id];
    if (stateAt(activity, now).state === StateEnum.DISABLE) continue;
    renewQuests(document, row.id);
    wake(document, row, now, passed, player);
  }
}
