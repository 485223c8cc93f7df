/**
 * How far the player is with a quest. The document keeps a list for each, under the name of its table: the progress
 * first, and -1 once the reward is claimed.
 *
 * @namespace quest
 */
import { clock } from '#engine/clock';
import type { Scroller } from '#engine/lists/scroller';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';

export enum QuestState {
  /** nobody has set it */
  NONE = 0,
  NOACHIEVE = 1,
  /** its reward waits */
  ACHIEVED = 2,
  CLAIMED = -1,
}

export type QuestRecords = Readonly<Record<string, readonly number[] | undefined>>;

export interface QuestRow {
  id: number;
  /** the progress that completes it */
  count: number;
}

export function stateOf(progress: number | undefined, count: number): QuestState {
  if (progress === undefined) return QuestState.NONE;
  if (progress === QuestState.CLAIMED) return QuestState.CLAIMED;
  return progress < count ? QuestState.NOACHIEVE : QuestState.ACHIEVED;
}

/** Of claimed ones the progress lies below 0. */
export const taskState = (progress: number, count: number): QuestState =>
  progress < 0 ? QuestState.CLAIMED : stateOf(progress, count);

const RANKS = [QuestState.ACHIEVED, QuestState.NOACHIEVE, QuestState.CLAIMED];

/** What waits comes first, and what is done last. */
export const byState = (a: { id: number; state: QuestState }, b: { id: number; state: QuestState }): number =>
  RANKS.indexOf(a.state) - RANKS.indexOf(b.state) || a.id - b.id;

export function getQuestState(id: number | string, name: string): QuestState {
  const records = kuser.remote.fetch<string>(name, {}) as QuestRecords;
  const row = table.get<QuestRow>(name, id, null);
  return row ? stateOf(records[id]?.[0], row.count) : QuestState.NONE;
}

/** Of a goal that belongs to an activity. */
export function getActivityQuestState(actId: number, questId: number): QuestState {
  const records = kuser.remote.fetch<string>('questActivity', {}) as QuestRecords;
  const { count = 0 } = table.getFromGroup<QuestRow>('activityReward', actId, questId, null) ?? {};
  return stateOf(records[questId]?.[0] ?? 0, count);
}

/** In the next frame, when what is to be scrolled is there. */
export function resetScroH(value: number, scroller: Scroller): void {
  clock.callLater(() => {
    scroller.scrollH = value;
  });
}
