/** Of the activities with the same hero only one has a tab: the one that the player can use soonest. */
import type { Activity } from '#activity/model/activity';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { getServerTime } from '#framework/time/serverTime';
import type { LadderRow, LadderType } from './rows.ts';

type Times = Pick<Activity, 'open' | 'beginTime' | 'endTime'>;

/** What has no end is never over. */
const endOf = ({ endTime }: Times): number => (endTime < 0 ? Number.POSITIVE_INFINITY : endTime);

function sooner(chosen: Times, later: Times, now: number): Times {
  if (chosen.open.value) return chosen;
  if (later.open.value || endOf(chosen) < now) return later;
  if (endOf(later) < now) return chosen;
  return later.beginTime < chosen.beginTime ? later : chosen;
}

/** Those that are open, those that will be, those that are closed in between, those that are over. */
function placeOf(times: Times, now: number): [rank: number, time: number] {
  if (times.open.value) return [0, endOf(times)];
  if (times.beginTime > now) return [1, times.beginTime];
  return endOf(times) < now ? [3, endOf(times)] : [2, 0];
}

export function laddersOf(type: LadderType, now = getServerTime()): LadderRow[] {
  const chosen = new Map<number, { row: LadderRow; act: Activity }>();
  for (const row of Object.values(table.getGroup('heroesCome', type) ?? {})) {
    const act = kuser.activityMan.getActivity(row.actid);
    const known = chosen.get(row.id);
    if (act && (!known || sooner(known.act, act, now) === act)) chosen.set(row.id, { row, act });
  }
  const placed = [...chosen.values()].map(({ row, act }) => ({ row, place: placeOf(act, now) }));
  const compare = (a: number, b: number) => (a === b ? 0 : a - b);
  placed.sort((a, b) => compare(a.place[0], b.place[0]) || compare(a.place[1], b.place[1]));
  return placed.map(({ row }) => row);
}
