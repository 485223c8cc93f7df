/** @namespace guide */
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { getQuestState, QuestState } from '#player/quests/questState';
import { questGotReward } from '#ui/heads/widgetTitleBtn';

type Records = Readonly<Record<string, readonly number[] | undefined>>;

interface Row {
  count: number;
  /** the quests before it */
  prev?: number | readonly number[];
}

export const recordsOf = (name: string): Records => kuser.remote.fetch<string>(name, {}) as Records;

/** Whether the reward was taken. The server forgets quests that are long past: then those before it tell. */
export function checkQuestGotReward(name: string, id: number): boolean {
  return gotReward(name, id, new Set());
}

/** In a ring of quests none was done. */
function gotReward(name: string, id: number, seen: Set<number>): boolean {
  if (seen.has(id)) return false;
  const { prev } = table.get<Row>(name, id);
  const record = recordsOf(name)[id];
  if (record) return record[0] === QuestState.CLAIMED;
  const before = typeof prev === 'number' ? [prev] : (prev ?? []);
  return before.every((quest) => gotReward(name, quest, new Set([...seen, id])));
}

questGotReward.fill(checkQuestGotReward);

/** 0 in progress, 1 done, 2 with its reward taken, -1 not there yet. */
export function questProgress(name: string, id: number): number {
  const state = getQuestState(id, name);
  if (state === QuestState.NOACHIEVE) return 0;
  if (state === QuestState.ACHIEVED) return 1;
  return checkQuestGotReward(name, id) ? 2 : -1;
}
