/**
 * The tasks of each festival day.
 *
 * @namespace campaign
 */
import { progressOfQuest, questRowsOf, waitingQuests } from '#activity/goals/goal';
import { HolidayAct } from '#activity/model/groups';
import type { ActivityQuest } from '#activity/records';
import { row } from '#engine/skins/skinned';
import { exact } from '#framework/helpers/numbers';
import { str } from '#framework/strings';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { QuestState, taskState } from '#player/quests/questState';
import { Redot } from '#ui/plugins/redot';
import { doForward } from '#ui/rows/forward';
import type { TabClass } from '#ui/tabs/tabPageManager';
import { tap } from '#ui/tap';
import { withNote } from '#ui/texts/withNote';
import { ViewAgent } from '#ui/viewAgent';
import { festivalPage } from '../hubs/festivalPage.ts';
import { type Gift, giftsOf } from '../hubs/giftRow.ts';

/**
 * Its reminder comes from waitingQuests, and the page from getTabClass2.
 */
export class HolidayDailyTask extends HolidayAct {
  constructor(id: number) {
    super(id);
    this.setUp(waitingQuests(this));
  }

  override getTabClass2(): TabClass {
    return TabHoliday2DailyTask;
  }
}

/**
 * Progress does not pass through this page: each row follows its own quest, so the list need not
 * be filled again when a task moves on.
 */
export class TabHoliday2DailyTask extends festivalPage('TabHoliday2DailyTask') {
  /** Their order stays while he looks at them. */
  override updateView(): void {
    const { id } = this.activity;
    this.lsItem.itemRenderer = WidgetHoliday2DailyTask;
    this.lsItem.data = giftsOf(id, questRowsOf(id));
  }
}

/** Some kinds are counted in hundredths of a per cent. */
const SHARES = [145, 147];
/** One is reached by itself, and there is nowhere to go. */
const NOWHERE = 3068;

/**
 * For type 145, progress 300 of 500 is divided by 100 and reads (3%/5%); a type not in SHARES
 * reads (300/500). A count that is zero or missing gives no words at all.
 */
function tellProgress({ type = 0, count }: ActivityQuest, progress: number): string {
  if (!count) return '';
  const shown = (value: number) => (SHARES.includes(type) ? `${exact(value / 100)}%` : value);
  return `(${shown(progress)}/${shown(count)})`;
}

/** @namespace global */
export class WidgetHoliday2DailyTask extends row<Gift<ActivityQuest>>()('WidgetHoliday2DailyTask') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    const dot = new Redot();
    dot.install(this.btnClaim);
    // Can stay on for good, as it sits on the claim button, which showProgress reveals only for an
    // achieved task.
    dot.show = true;
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    // Both handlers read the data when tapped, so a row that was given another task acts on the
    // one it shows now.
    tap(this.btnGoto, () => this.data.cdata.forward && doForward(this.data.cdata.forward));
    tap(this.btnClaim, () =>
      requestEachOnce(route.claimQuestActivity, { actId: this.data.actId, qid: this.data.cdata.id }),
    );
  }

  override dataChanged(): void {
    const { agent, data, lsReward } = this;
    lsReward.data = data.cdata.fixedReward ?? [];
    // A row can be given other data; without this the progress of its former task would go on
    // writing to the labels.
    agent.clearBind();
    agent.present(() => agent.bindWithFunc(progressOfQuest(data.cdata.id), (progress) => this.showProgress(progress)));
  }

  private showProgress(progress: number): void {
    const { cdata } = this.data;
    const { desc = '', name = desc, count = 0, type } = cdata;
    const state = taskState(progress, count);
    const isOpen = state === QuestState.NOACHIEVE;
    const isClaimed = state === QuestState.CLAIMED;
    // A claimed task says that it is complete in place of its numbers.
    this.lbDesc.text = withNote(name, isClaimed ? `(${str('lbComplete')})` : tellProgress(cdata, progress));
    this.imClaim.visible = isClaimed;
    this.btnClaim.visible = state === QuestState.ACHIEVED;
    // Both concern only tasks still open and exclude each other: the type with nowhere to go gets
    // the mark, the others the button. Once a task is achieved or claimed, both are hidden.
    this.imNot.visible = isOpen && type === NOWHERE;
    this.btnGoto.visible = isOpen && type !== NOWHERE;
  }
}
