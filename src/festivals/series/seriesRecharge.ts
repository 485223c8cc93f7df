/** @namespace campaign */
import type { Activity } from '#activity/model/activity';
import { StateEnum } from '#activity/model/activityTimes';
import { offersOf } from '#activity/offers/offers';
import { row, widget } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { str } from '#framework/strings';
import { duration2hhmmss2 } from '#framework/time/durations';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { showMessage } from '#ui/messages/prompts';
import { shrinkPage } from '#ui/placing';
import { tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { ViewAgent } from '#ui/viewAgent';
import { isReached, type Posts } from './records.ts';
import './widgetSeriesProgress.ts';

/** The order in the list, too. */
enum PostState {
  /**
   * Starts at 1 and rises in the order wanted, because the list is sorted by the difference of
   * these numbers.
   */
  open = 1,
  ahead,
  claimed,
}

/**
 * A row gets nothing but its data, so the activity travels with the number that names both offer
 * and post.
 */
interface Stop {
  rid: number;
  activity: Activity;
  state: PostState;
}

const postsOf = (activity: Activity) => activity.source<Posts>('record', {});

export class Series extends widget('SeriesRecharge') {
  private readonly agent = new ViewAgent(this);

  constructor(private readonly activity: Activity) {
    super();
  }

  onCreate(): void {
    const { activity, agent } = this;
    shrinkPage(this.gpUI);
    this.lbDesc.text = str('lbSeriesRechargeDesc');
    this.lsClaim.itemRenderer = WidgetSeries;
    this.wgtProgress.setActivityId(activity.id);
    const posts = postsOf(activity);
    // Fills the page at once, also from an empty record, which the binding below passes over.
    this.update(posts.value);
    agent.bindWithFunc(posts, (posts) => Object.keys(posts).length && this.update(posts), false);
    agent.registerActTimer(activity.endTime, this.lbEndTime, null, undefined, duration2hhmmss2);
  }

  private update(posts: Posts): void {
    const { activity } = this;
    const rows = offersOf(activity.id);
    const reached = rows.filter(({ id, charge }) => isReached(posts[id], charge)).map(({ day = 0 }) => day);
    // The highest day reached, not how many: days 1 and 3 without 2 give 3. The 0 covers the case
    // that none is reached, where the maximum of nothing would be minus infinity.
    const days = Math.max(0, ...reached);
    this.lbDay.text = str('lbWidgetSeriesLbCdayTx', days);
    this.wgtProgress.updateProgress(days, posts);
    // Open means only that the day has an entry which is not taken. Whether enough was recharged
    // is decided in the row, by showState.
    const stateOf = (id: number) =>
      !posts[id] ? PostState.ahead : posts[id]?.isClaim ? PostState.claimed : PostState.open;
    this.lsClaim.data = rows
      .map(({ id: rid }): Stop => ({ rid, activity, state: stateOf(rid) }))
      .sort((a, b) => a.state - b.state || a.rid - b.rid);
  }
}

export class WidgetSeries extends row<Stop>()('WidgetSeries') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    this.lsClaim.itemRenderer = WidgetItemExReward2;
    tellOfItems(this.lsClaim);
    // The data is read at the tap, so a reused row claims the day it shows now.
    tap(this.btnClaim, () => this.data.activity.requestOnce(this.data.rid));
    tap(this.btnRecharge, this.recharge, this);
  }

  /**
   * Undefined if the tables have no such row; dataChanged then shows zeros and no rewards.
   */
  private get offer() {
    return offersOf(this.data.activity.id).find(({ id }) => id === this.data.rid);
  }

  override dataChanged(): void {
    const { day = 0, charge = 0, rewards = [] } = this.offer ?? {};
    this.imBg.visible = this.itemIndex % 2 === 0;
    this.lbDay.text = str('lbWidgetSeriesLbCdayTx', day);
    this.lbRecharge.text = str('lbSeriesCharge', charge);
    this.lsClaim.data = rewards;
    this.imDontget.visible = false;
    this.agent.present(() => {
      // Day and charge are fixed in the callback below, so a reused row must drop the old binding,
      // or two days would write to the same labels.
      this.agent.clearBind();
      this.agent.bindWithFunc(postsOf(this.data.activity), (posts) => this.showState(posts, day, charge));
    });
  }

  private showState(posts: Posts, day: number, charge: number): void {
    // Entries count from the first day with a recharge, so without entry 1 no other is looked at.
    const post = posts[1] && posts[this.data.rid];
    const isClaimed = post?.isClaim === 1;
    const waits = isReached(post, charge) && !isClaimed;
    // Counts days with any recharge, even one below the charge. Four entries with 30, 6, 6 and 6
    // read 4/7 in the row of day 7.
    const days = Object.values(posts).filter((post) => post && post.count > 0).length;
    this.lbProgress.text = `${days}/${day}`;
    this.btnClaim.visible = this.imDot.visible = waits;
    this.imHasClaim.visible = isClaimed;
    // The last of three cases that shut each other out: to be claimed, claimed already, or still
    // to be recharged for.
    this.btnRecharge.visible = !waits && !isClaimed;
  }

  private recharge(): void {
    // In this state a recharge is no longer offered; the tap only tells that the activity has
    // ended.
    if (this.data.activity.state === StateEnum.SHOW) showMessage(code.ACTIVITY_END);
    else dispatchEvent(def.OPEN_RECHARGE);
  }
}
