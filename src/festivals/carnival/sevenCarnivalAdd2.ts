/** @namespace sevenCarnival */
import { QuestActivityState } from '#activity/goals/questKinds';
import { NoopActivity } from '#activity/model/activity';
import type { ActivityQuest } from '#activity/records';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import type { AnySource } from '#framework/values/dataSource';
import type { Answer } from '#net/reply';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { lasting } from '#player/lasting';
import { checkIsAdv } from '#ui/device/adverts';
import { getQuestActivityState, invalidCache } from './questActivityState.ts';

type States = Record<string, QuestActivityState>;

/** The quests of a day. */
export class SevenCarnivalAdd2 extends NoopActivity {
  /**
   * One array for the activity's whole life. `getTaskList` sorts it in place, which does not
   * disturb `states`, since that result is keyed by quest id.
   */
  readonly tabList: ActivityQuest[];
  /** by quest */
  readonly dsQuest: Compose<States>;

  constructor(id: number) {
    super(id);
    this.tabList = Object.values(table.getGroup('activityReward', id) ?? {});
    const sources: { open: AnySource; records: AnySource } = {
      open: this.open,
      records: kuser.remote.source('questActivity', {}) as AnySource,
    };
    // The callback takes no values from its sources. They are named so that opening, closing or a
    // new record has the states worked out again, while `stateOf` reads `open` itself.
    this.dsQuest = lasting(new Compose(sources, () => this.states()));
    const waits = ({ states }: { states: States }) =>
      Number(Object.values(states).includes(QuestActivityState.complete));
    // The value is 1 as soon as one quest is complete and 0 otherwise. It is no count: three
    // complete quests still give 1.
    this.setUp(lasting(new Compose({ states: this.dsQuest }, waits)) as AnySource);
  }

  private states(): States {
    return Object.fromEntries(this.tabList.map(({ id }) => [id, this.stateOf(id)]));
  }

  /** The manager knows it only when it has been made. */
  private stateOf(quest: number): QuestActivityState {
    return this.open.value ? getQuestActivityState(this.id, quest) : QuestActivityState.lock;
  }

  /** What waits comes first. Quests for adverts need somebody who shows them. */
  getTaskList(): ActivityQuest[] {
    const stateOf = ({ id }: ActivityQuest) => getQuestActivityState(this.id, id, true);
    // The comparator asks for the same states many times over. Dropping the cache on both sides
    // keeps older states out of this sort, and this sort's states out of later calls.
    invalidCache();
    // The higher state number comes first, and equal states go by ascending id, so of quests 3 and
    // 7 in one state 3 leads. The filter below makes a new array, so `tabList` keeps its advert
    // quests.
    this.tabList.sort((a, b) => stateOf(b) - stateOf(a) || a.id - b.id);
    invalidCache();
    return this.tabList.filter(({ adv }) => !adv || checkIsAdv());
  }

  doClaimReward(quest: number, done: Answer = noop): void {
    requestEachOnce(route.claimQuestActivity, { actId: this.id, qid: quest }, done);
  }
}
