/** What daily tasks and achievements have in common: lists in which whoever has something to claim comes first. */
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { QuestState, stateOf } from '#player/quests/questState';
import { doForward } from '#ui/util/forward';
import type { ItemCount } from '#ui/util/items';

export interface TaskRow {
  id: number;
  count: number;
  desc: string;
  icon?: string;
  /** a row of "forward" */
  forward?: number;
  fixedReward?: readonly ItemCount[];
  reward: readonly number[];
}

const RANKS = [QuestState.ACHIEVED, QuestState.NOACHIEVE, QuestState.CLAIMED];

/** Of claimed ones the progress lies below 0. */
export const taskState = (progress: number, count: number): QuestState =>
  progress < 0 ? QuestState.CLAIMED : stateOf(progress, count);

export const byState = (a: { id: number; state: QuestState }, b: { id: number; state: QuestState }): number =>
  RANKS.indexOf(a.state) - RANKS.indexOf(b.state) || a.id - b.id;

/** The panel stays open. */
export function goToTask({ forward }: Pick<TaskRow, 'forward'>): void {
  if (forward && table.get('forward', forward, null)) doForward(forward);
}

const [OPEN, DONE] = [1011, 1012];

/** "(3/5)", or that it is done: the brackets are inside the style for achievements only. */
export const statusText = (state: QuestState, progress: number, count: number): [font: number, text: string] =>
  state === QuestState.NOACHIEVE ? [OPEN, `${progress}/${count}`] : [DONE, str('lbComplete')];
