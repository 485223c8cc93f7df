/** Quests of the activities that run: rows of "activityReward", in the group of the activity. */
import { isAllOrNothing } from '#activity/goals/questKinds';
import type { ActivityQuest } from '#activity/records';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import type { Deed } from './deeds.ts';
import { claimGoal, countGoals, type Goal, startOf } from './quests.ts';

declare module '#activity/records' {
  /** What the server counts, and whether it begins anew each morning. The client reads none of it. */
  interface ActivityQuest extends Partial<Omit<Goal, 'count'>> {
    daily?: boolean;
  }
}

const goalOf = (row: ActivityQuest): ActivityQuest => (isAllOrNothing(row) ? { ...row, isAllOrNothing: true } : row);

const rowsOf = (activity: number | string): ActivityQuest[] =>
  Object.values(table.getGroup('activityReward', activity) ?? {}).map(goalOf);

export function beginQuests(document: PlayerDocument, activity: number, rows = rowsOf(activity)): void {
  if (!rows.length) return;
  document.questActivity ??= {};
  for (const row of rows) document.questActivity[row.id] = startOf(row, document);
}

export function renewQuests(document: PlayerDocument, activity: number): void {
  beginQuests(
    document,
    activity,
    rowsOf(activity).filter(({ daily }) => daily),
  );
}

export function endQuests(document: PlayerDocument, activity: number): void {
  for (const { id } of rowsOf(activity)) delete document.questActivity?.[id];
}

/** Of who is in the middle of them: the first is reached unless it takes money, and the others are begun. */
export function meetQuests(document: PlayerDocument, activity: number): void {
  const rows = rowsOf(activity).filter(({ reach }) => !reach);
  rows.forEach(({ id, count, deed }, i) => {
    const isReached = !i && deed !== 'recharge';
    if (document.questActivity) document.questActivity[id] = [isReached ? count : Math.floor(count / 2)];
  });
}

export function countQuests(document: PlayerDocument, deed: Deed, times: number): void {
  if (!document.questActivity) return;
  const rows = new Map(Object.keys(document.activity).flatMap((id) => rowsOf(id).map((row) => [String(row.id), row])));
  countGoals(document.questActivity, (id) => rows.get(id), document, deed, times);
}

/** An advert was watched, which some quests ask for. */
export function watchForQuests(document: PlayerDocument): void {
  const records = document.questActivity ?? {};
  const isOpen = ({ id, count }: ActivityQuest) => records[id] && records[id][0] >= 0 && records[id][0] < count;
  for (const row of Object.keys(document.activity).flatMap(rowsOf)) {
    if (row.adv && isOpen(row)) records[row.id] = [records[row.id][0] + 1];
  }
}

/** Its row, once, when its reward may be given. */
export function claimQuest(document: PlayerDocument, activity: number, quest: number): ActivityQuest | undefined {
  const row = rowsOf(activity).find(({ id }) => id === quest);
  return claimGoal(document.questActivity ?? {}, quest, row) ? row : undefined;
}
