/** The days of the race, as the activity says that holds it together. */

import type { Activity } from '#activity/model/activity';
import { StateEnum } from '#activity/model/activityTimes';
import type { ActivityRow } from '#activity/records';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';

/** The activity of the whole race. */
export const RACE = 29;
export const DAYS = 7;

export const dayIds = (): readonly number[] => table.get('activity', RACE, null)?.relateActs ?? [];

/** Days count from 1. */
export const activityOfDay = (day: number): Activity | undefined =>
  kuser.activityMan.getActivity(dayIds()[day - 1] ?? 0);

export const rowOfDay = (day: number): ActivityRow | undefined => activityOfDay(day)?.cdata;

/** The first day that still runs, or the last one of all; nothing when a day is missing before it. */
export function lastOpenDay(): number | undefined {
  const ids = dayIds();
  for (const [i] of ids.entries()) {
    const activity = activityOfDay(i + 1);
    if (!activity) return undefined;
    if (activity.state === StateEnum.ACTIVE) return i + 1;
  }
  return ids.length;
}
