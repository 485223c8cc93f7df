/** What an event asks for and gives: the rows of its page show it. */
import type { ActivityQuest } from '#activity/records';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import type { AnySource, DataSource } from '#framework/values/dataSource';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { byState, type QuestRecords, type QuestState, taskState } from '#player/quests/questState';
import { doForward } from '#ui/rows/forward';
import type { ItemCount } from '#ui/rows/items';
import type { Activity } from '../model/activity.ts';

export interface Goal {
  id: number;
  text: string;
  reward: readonly ItemCount[];
  /** the progress that reaches it */
  count: number;
  /** -1 once the reward is claimed */
  progress: DataSource<number>;
  claim(): unknown;
  /** to where it is reached; without it there is no such button */
  go?(): unknown;
}

export const stateOfGoal = ({ progress, count }: Goal): QuestState => taskState(progress.value, count);

export const sortGoals = (goals: readonly Goal[]): Goal[] =>
  [...goals].sort((a, b) => byState({ id: a.id, state: stateOfGoal(a) }, { id: b.id, state: stateOfGoal(b) }));

/** -1 once its reward is claimed. */
export const progressOfQuest = (quest: number): DataSource<number> =>
  kuser.remote.source<string>(`questActivity.${quest}.0`, 0) as DataSource<number>;

const standing = ({ id, count }: ActivityQuest) => ({ id, state: taskState(progressOfQuest(id).value, count) });

/** The rows of an activity's quests: what waits comes first, and what is done last. */
export const questRowsOf = (activity: number): ActivityQuest[] =>
  Object.values(table.getGroup('activityReward', activity) ?? {}).sort((a, b) => byState(standing(a), standing(b)));

function questGoal({ id, actId, name, desc = name, fixedReward, count = 0, forward }: ActivityQuest): Goal {
  return {
    ...{ id, count, text: desc ?? '', reward: fixedReward ?? [] },
    progress: progressOfQuest(id),
    claim: () => requestEachOnce(route.claimQuestActivity, { actId, qid: id }),
    ...(forward && { go: () => doForward(forward) }),
  };
}

/** The quests of an activity. */
export const questsOf = (activity: number): Goal[] =>
  Object.values(table.getGroup('activityReward', activity) ?? {}).map(questGoal);

/** How many of their rewards wait while the activity is open: a red dot, for its `setUp`. */
export function waitingQuests({ id, open }: Activity): AnySource {
  const quests = Object.values(table.getGroup('activityReward', id) ?? {});
  const sources = { open, records: kuser.remote.source('questActivity', {}) as AnySource };
  return new Compose<number, typeof sources>(sources, ({ open, records }) => {
    const progressOf = (quest: number) => (records as QuestRecords)[quest]?.[0] ?? 0;
    return open ? quests.filter(({ id, count = 0 }) => progressOf(id) >= count).length : 0;
  }).forever() as AnySource;
}
