/** What events ask for and sell, written by the event's own table file. */
import type { Bundle } from '#activity/bundles';
import type { Offer } from '#activity/offers/offers';
import type { ActivityQuest } from '#activity/records';
import { grouped, type TableSource } from './table.ts';

const MOST = 100;

/** Their ids are known only here: 180301 is the first one of the activity 1803. */
export const questId = (activity: number, place: number): number => MOST * activity + place;

/**
 * Quests of an activity. `deed` or `reach` say what the server counts, `daily` that it begins anew each morning:
 *
 *     quests(eggsId, [{ deed: 'stage', count: 5, desc: '通关5次', fixedReward: [[ITEM_GOLD, 20_000]], forward: go.stages }])
 */
export const quests = (activity: number, rows: readonly Omit<ActivityQuest, 'id' | 'actId'>[]): TableSource =>
  grouped('activityReward', {
    [activity]: rows.map((row, i) => ({ id: questId(activity, i + 1), actId: activity, ...row })),
  });

/** What is sold for diamonds and things, by days of the activity; the last ones stay. Ids count through all of them. */
export function bundles(activity: number, ...days: readonly Omit<Bundle, 'id'>[][]): TableSource {
  let id = 0;
  const byDay = days.map((rows) => Object.fromEntries(rows.map((row) => [++id, { id, data: activity, ...row }])));
  return grouped('activityShop', { [activity]: Object.fromEntries(byDay.map((rows, i) => [i + 1, rows])) });
}

/** What purchases reach or buy. Ids count from 1, unless a row has its own. */
export const offers = (activity: number, rows: readonly (Omit<Offer, 'id'> & { id?: number })[]): TableSource =>
  grouped('rechargeReward', { [activity]: rows.map((row, i) => ({ id: i + 1, data: activity, ...row })) });
