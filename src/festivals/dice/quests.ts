/**
 * Where dice come from, and what the laps bring.
 *
 * @namespace campaign
 */
import { QuestKind } from '#activity/goals/questKinds';
import type { ActivityQuest } from '#activity/records';
import { row } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { exact } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import type { DataSource } from '#framework/values/dataSource';
import { WidgetItemEx } from '#items/cells/namedCells';
import { WidgetItemExReward2S } from '#items/cells/rewardCells';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { getActivityQuestState, QuestState } from '#player/quests/questState';
import { awardToItem } from '#ui/costs/awards';
import { panel } from '#ui/panel';
import { Redot } from '#ui/plugins/redot';
import { doForward } from '#ui/rows/forward';
import { tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { ViewAgent } from '#ui/viewAgent';

/**
 * What a row of the list is given: the quest and its state at the moment the panel opened.
 */
interface DiceTask {
  /** the activity of the quests */
  actId: number;
  qId: number;
  /**
   * Used for sorting only; the row asks for the state anew whenever it shows progress.
   */
  state: QuestState;
  cdata: ActivityQuest;
}

export class PanelDiceTask extends panel('PanelDiceTask') {
  constructor(private readonly questActId: number) {
    super();
  }

  /** The order stays as it is until the panel opens again: what was tapped keeps its place. */
  override onCreate(): void {
    const { questActId: actId } = this;
    tap(this.btnClose, () => this.close());
    this.lbDesc.text = str('lbTaskDesc', getConst('LOGIN_DICE_COUNT', 3));
    this.lsTask.itemRenderer = WidgetDiceTask;
    // The activity's row may point to another group of quests; without such a row or entry its own
    // id serves.
    const { data = actId } = table.get('activity', actId);
    // Higher states come first, and within a state the lower id: quests 1, 2 and 3 with states 2,
    // 1 and 2 are listed as 1, 3, 2.
    this.lsTask.data = Object.values(table.getGroup('activityReward', data) ?? {})
      .map((cdata): DiceTask => {
        return { state: getActivityQuestState(actId, cdata.id), actId, qId: cdata.id, cdata };
      })
      .sort((a, b) => b.state - a.state || a.qId - b.qId);
  }
}

/**
 * Shows one quest with its progress and the button that fits its state. A row can be given another
 * quest later, so `dataChanged` sets everything that depends on the quest, while the constructor
 * does what is needed once.
 */
export class WidgetDiceTask extends row<DiceTask>()('WidgetDiceTask') {
  private readonly agent = new ViewAgent(this);
  private readonly dot = new Redot();

  constructor() {
    super();
    this.lsReward.itemRenderer = WidgetItemExReward2S;
    tellOfItems(this.lsReward);
    this.dot.install(this.btnClaim);
    tap(this.btnGo, this.go, this);
    tap(this.btnClaim, this.claim, this);
  }

  private get quest(): ActivityQuest {
    return table.getFromGroup('activityReward', this.data.actId, this.data.qId);
  }

  override dataChanged(): void {
    const { agent, quest } = this;
    // Every second row has a background, beginning with the first.
    this.imBg.visible = this.itemIndex % 2 === 0;
    this.lbDesc.text = quest.desc ?? '';
    this.lsReward.data = quest.fixedReward ?? [];
    const progress = kuser.remote.source<string>(`questActivity.${quest.id}`, [0]) as DataSource<number[]>;
    // Drops the binding to the quest shown before; its progress would otherwise go on writing into
    // this row.
    agent.clearBind();
    agent.present(() => agent.bindWithFunc(progress, ([value]) => this.showProgress(value)));
  }

  private showProgress(progress = 0): void {
    // The state is asked for again here, so a quest that is fulfilled while the panel is open
    // changes its buttons without changing its place.
    const { actId, qId } = this.data;
    const { count } = this.quest;
    const state = getActivityQuestState(actId, qId);
    // Cut to two decimals, not rounded, so 2.999 of 3 reads 2.99 and does not look finished.
    // `exact` comes before the cut because 1.15 * 100 gives 114.99999999999999, which would be cut
    // to 1.14. A claimed quest shows its full count, whatever the progress says.
    const shown = state === QuestState.CLAIMED ? count : Math.trunc(exact(progress * 100)) / 100;
    this.imAchieve.visible = state === QuestState.CLAIMED;
    this.btnClaim.visible = this.dot.show = state === QuestState.ACHIEVED;
    // Left for a quest that is neither fulfilled nor claimed, so the two buttons don't show
    // together.
    this.btnGo.visible = state !== QuestState.CLAIMED && state !== QuestState.ACHIEVED;
    this.lbProgress.text = str('lbProgress', `${shown}/${count}`);
  }

  private go(): void {
    const { forward, type } = this.quest;
    // The quest's own way goes first; the recharge page is only for a recharge quest that names
    // none. For others the tap does nothing.
    if (forward) doForward(forward);
    else if (type === QuestKind.RECHARGE) dispatchEvent(def.OPEN_RECHARGE);
  }

  private claim(): void {
    // Only asks the server. The row itself is not touched here; it follows when the quest's
    // progress changes.
    const { actId, qId: qid } = this.data;
    requestEachOnce(route.claimQuestActivity, { actId, qid });
  }
}

/** What the end of each lap brings. */
export class PanelDiceAward extends panel('PanelDiceAward') {
  override onCreate(): void {
    tap(this.bnClose, () => this.close());
    this.lsReward.itemRenderer = WidgetDiceAward;
    // The rows get just the lap's number and look up the reward themselves.
    this.lsReward.data = Object.values(table.getAll('porkPreViewAward') ?? {}).map(({ lap }) => lap);
  }
}

const NAME_WIDTH = 180;
/** Quality's colours for a dark ground. */
const ON_DARK = 2;

export class WidgetDiceAward extends row<number>()('WidgetDiceAward') {
  constructor() {
    super();
    this.lsReward.itemRenderer = WidgetItemEx;
    tellOfItems(this.lsReward);
  }

  override dataChanged(): void {
    // `this.data` is the lap, which is also the key of its row in the table.
    const { fixedReward } = table.get('porkPreViewAward', this.data);
    this.lbCount.text = str('killGeneralLayer', this.data);
    // Each item is copied to add the width, so the objects from `awardToItem` stay as they were.
    this.lsReward.data = awardToItem(fixedReward, ON_DARK).map((shown) => ({ ...shown, nameWidth: NAME_WIDTH }));
  }
}
