/** @namespace campaign */
import { campaignPage } from '#activity/hubs/panelCampainEmpty';
import type { Activity } from '#activity/model/activity';
import { StateEnum } from '#activity/model/activityTimes';
import { isOpenDailyRg } from '#activity/offers/dailyReminder';
import { recordOf, rowsOf, stateAtSum } from '#activity/offers/offerActivity';
import { showShare } from '#engine/display/showShare';
import { row } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { str } from '#framework/strings';
import { duration2hhmmss2 } from '#framework/time/durations';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { getIcon } from '#ui/icons';
import { showMessage } from '#ui/messages/prompts';
import { tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { ViewAgent } from '#ui/viewAgent';
import { FIRST_WEEK } from './totalRechargeManager.ts';

/** How far down a row stands: claimed, to claim, not reached. */
export const SORT_VALS = [3, 1, 2];
/**
 * Stands in for a missing entry, and is also the last index of SORT_VALS.
 */
const NOT_REACHED = 2;

interface Step {
  rid: number;
  activity: Activity;
  /** its entry in `claim`, or that there is none */
  state: number;
}

/** A row for each sum, the ones to claim first. */
export class TotalRecharge extends campaignPage('TotalRecharge') {
  constructor(private readonly activity: Activity) {
    super();
  }

  override onCreate(): void {
    super.onCreate();
    const { activity, agent, lsClaim } = this;
    const [title, desc] = activity.cdata.clientRes ?? [];
    this.imTitle.source = getIcon(title);
    if (desc) this.lbDesc.text = str(desc);
    // Only the first-week activity sets this; it is also the one whose manager joins a daily
    // reminder to its dot.
    if (activity.id === FIRST_WEEK) isOpenDailyRg.value = true;
    lsClaim.itemRenderer = WidgetTotalRecharge;
    // Bound to the claims alone: a payment that changes only the sum does not rebuild the list,
    // and the rows follow it through their own bindings.
    agent.bindWithFunc(activity.source<Record<string, number>>('record.claim', {}), (claim) => this.list(claim));
    agent.registerActTimer(activity.endTime, this.lbEndTime, null, undefined, duration2hhmmss2);
  }

  private list(claim: Record<string, number>): void {
    const { activity } = this;
    // With the claims { 1: 0, 2: 1 } and six rows, row 1 has state 0 and place 3, row 2 has state
    // 1 and place 1, and the others have state 2 and place 2. The order is then 2, 3, 4, 5, 6, 1.
    const steps = rowsOf(activity).map(({ id: rid }): Step => ({ rid, activity, state: claim[rid] ?? NOT_REACHED }));
    // A state above 2 is held to 2, or it would read past the end of SORT_VALS and leave the row
    // without a place.
    const placeOf = ({ state }: Step) => SORT_VALS[Math.min(state, NOT_REACHED)];
    // Rows with the same place keep to the order of their ids. The sort works in place, but on the
    // array made by map, so the activity's own rows stay as they are.
    this.lsClaim.data = steps.sort((a, b) => placeOf(a) - placeOf(b) || a.rid - b.rid);
  }
}

/**
 * Picked by the id and not by the position, so a row keeps its ground when the order changes: even
 * ids take the first, odd ids the second.
 */
const GROUNDS = ['list_bd_2_png', 'list_bd_1_png'];

export class WidgetTotalRecharge extends row<Step>()('WidgetTotalRecharge') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    this.lsClaim.itemRenderer = WidgetItemExReward2;
    tellOfItems(this.lsClaim);
    // The handlers are set once and read the data at the tap, so they stay right when the row is
    // given another step.
    tap(this.btnClaim, () => this.data.activity.requestOnce(this.data.rid));
    tap(this.btnRecharge, () => this.recharge());
  }

  override dataChanged(): void {
    const { activity, rid } = this.data;
    const offer = rowsOf(activity).find(({ id }) => id === rid);
    if (!offer) return;
    const { charge = 0, desc = '', rewards = [] } = offer;
    this.lbDesc.text = desc;
    this.lsClaim.data = rewards;
    this.imBg.source = GROUNDS[rid % 2];
    // A row can be given other data. Without this the binding for the former offer would go on
    // writing to the same bar and text.
    this.agent.clearBind();
    this.agent.present(() =>
      this.agent.bindWithFunc(recordOf(activity), (record) => {
        const { count = 0 } = record;
        // The state's name is also the name of the skin state, so "claim", "going" and "done" have
        // to exist in the skin.
        this.currentState = stateAtSum(offer, record);
        this.lbProgress.text = `${count}/${charge}`;
        // 40 paid of 100 fills 0.4 of the bar. A charge of 0 counts as reached, which also avoids
        // a division by zero.
        showShare(this.imProgress, charge ? count / charge : 1);
      }),
    );
  }

  private recharge(): void {
    // In the SHOW state the activity can still be seen, but the player is told that it has ended
    // and the shop does not open.
    if (this.data.activity.state === StateEnum.SHOW) showMessage(code.ACTIVITY_END);
    else dispatchEvent(def.OPEN_RECHARGE);
  }
}
