/** What daily tasks and achievements have in common: lists in which whoever has something to claim comes first. */
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { QuestState } from '#player/quests/questState';
import { doForward } from '#ui/rows/forward';
import type { ItemCount } from '#ui/rows/items';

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

/** The panel stays open. */
export function goToTask({ forward }: Pick<TaskRow, 'forward'>): void {
  if (forward && table.get('forward', forward, null)) doForward(forward);
}

const [OPEN, DONE] = [1011, 1012];

/** "(3/5)", or that it is done: the brackets are inside the style for achievements only. */
export const statusText = (state: QuestState, progress: number, count: number): [font: number, text: string] =>
  state === QuestState.NOACHIEVE ? [OPEN, `${progress}/${count}`] : [DONE, str('lbComplete')];
