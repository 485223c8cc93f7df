/** @namespace campaign */
import { progressOfQuest, questRowsOf } from '#activity/goals/goal';
import type { Activity } from '#activity/model/activity';
import type { ActivityQuest } from '#activity/records';
import { row, widget } from '#engine/skins/skinned';
import { getCStr } from '#framework/lookups';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { QuestState, taskState } from '#player/quests/questState';
import { doForward } from '#ui/rows/forward';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { showStanding } from './crackers.ts';

/** The tasks of the day on which he came. What comes by itself is first; their order stays while he looks at them. */
export class WgtNewYearTaskList extends widget('WgtNewYearTaskList') {
  /**
   * The related activities hold one set of tasks for each day, in order: day 3 takes the entry at
   * index 2. The day is read once, so the page keeps its tasks if the day changes meanwhile.
   */
  constructor(group: Activity) {
    super();
    const today = group.cdata.relateActs?.[group.fetch('record.day', 1) - 1];
    const quests = questRowsOf(today ?? 0);
    // A task without `forward` has nowhere to lead to. These are put in order of id; `filter` has
    // made a new array, so sorting leaves `quests` as it was.
    const byThemselves = quests.filter(({ forward }) => !forward).sort((a, b) => a.id - b.id);
    this.ls.itemRenderer = IrNewYearTask;
    this.ls.data = [...byThemselves, ...quests.filter(({ forward }) => forward)];
  }
}

const [UMBER, WHITE] = [0x7c2222, 0xffffff];

/** @namespace global */
export class IrNewYearTask extends row<ActivityQuest>()('IrNewYearTask') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    tap(this.bnGoto, () => this.data.forward && doForward(this.data.forward));
    tap(this.bnClaim, () => {
      const { actId, id } = this.data;
      requestEachOnce(route.claimQuestActivity, { actId, qid: id });
    });
  }

  /**
   * Sets what depends on the task alone; whatever follows its progress is left to the binding,
   * which is renewed because a row can be given another task.
   */
  override dataChanged(): void {
    const { agent, data } = this;
    this.imNot.visible = false;
    this.imPbg.visible = !data.forward;
    this.lbDesc.text = data.desc ?? '';
    this.lbDesc.textColor = data.forward ? UMBER : WHITE;
    this.lsReward.data = data.fixedReward ?? [];
    agent.clearBind();
    agent.present(() => agent.bindWithFunc(progressOfQuest(data.id), (progress) => this.showProgress(progress)));
  }

  /**
   * Turns progress into the three states that `showStanding` knows. At 2 of 5 the label reads
   * (2/5); once claimed, a word takes the place of the numbers.
   */
  private showProgress(progress: number): void {
    const { count, forward } = this.data;
    const quest = taskState(progress, count);
    const state = quest === QuestState.CLAIMED ? 'done' : quest === QuestState.ACHIEVED ? 'claim' : 'going';
    const told = state === 'done' ? getCStr('lbFinish', '') : `(${progress}/${count})`;
    showStanding(this, { state, progress: told, canGo: !!forward });
    // Must follow `showStanding`, which sets a colour of its own on the same label.
    if (!forward) this.lbProcess.textColor = WHITE;
  }
}
