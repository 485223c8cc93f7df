/** @namespace sevenCarnival */
import { QuestActivityState, standingOf } from '#activity/goals/questKinds';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';

/** For as long as a list is sorted, which asks for each state many times. */
const cache = new Map<number, QuestActivityState>();

/**
 * To be called before a new sorting, since cached states do not follow the player's progress.
 */
export function invalidCache(): void {
  cache.clear();
}

/**
 * The cache is used only on request, and its key is the quest's id alone, so those ids must differ
 * between activities.
 */
export function getQuestActivityState(actId: number, questId: number, useCache = false): QuestActivityState {
  const known = useCache ? cache.get(questId) : undefined;
  // Compared with undefined, because a state can be 0.
  if (known !== undefined) return known;
  const state = stateNow(actId, questId);
  if (useCache) cache.set(questId, state);
  return state;
}

function stateNow(actId: number, questId: number): QuestActivityState {
  const row = table.getFromGroup('activityReward', actId, questId, null);
  // Locked if the quest has no row or its activity is not open now, whatever progress is stored.
  if (!row || !kuser.activityMan.getActivity(actId)?.open.value) return QuestActivityState.lock;
  // The progress is the first number in the quest's record, and 0 if there is no record yet.
  const progress = kuser.remote.fetch<string>(`questActivity.${row.id}.0`, 0) as number;
  return standingOf(row, progress).state;
}
