/** @namespace campaign */
import { campaignPage } from '#activity/hubs/panelCampainEmpty';
import { row } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { str, str_s } from '#framework/strings';
import { duration2dhms, duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { findAncestor } from '#ui/placing';
import { doForward } from '#ui/rows/forward';
import { tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { ViewAgent } from '#ui/viewAgent';
import { TimeLeft } from '#ui/widgets/timeLeft';
import { type OnlineItem, OnlineState } from './onlineItems.ts';
import type { OnlineRewardActivity } from './onlineRewardActivity.ts';

/**
 * A copy of the item made by `updateView`. Its `state` does not follow later changes in the
 * activity; the list has to be given new rows for that.
 */
interface Row extends OnlineItem {
  activity: OnlineRewardActivity;
}

/** @namespace global */
export class IrOnlineReward extends row<Row>()('IrOnlineReward') {
  private readonly agent = new ViewAgent(this);
  private interval?: number;

  constructor() {
    super();
    this.ls.itemRenderer = WidgetItemExReward2;
    tellOfItems(this.ls);
    tap(this.bnClaim, () =>
      this.data.activity.requestOnce(undefined, ({ code }) => {
        // A code other than 0 changes nothing on the page. The row may also be gone by the time
        // the answer comes, and then there is no page to look for.
        if (!code && !this.destroyed) findAncestor(this, PanelOnlineReward)?.updateView();
      }),
    );
  }

  override dataChanged(): void {
    const { agent, data, itemIndex } = this;
    const { cdata, state } = data;
    this.imBg.source = itemIndex % 2 ? 'list_bd_2_png' : 'list_bd_1_png';
    this.ls.data = cdata.fixedReward;
    this.lbCondition.text = str_s(cdata.name);
    // Everything is hidden first, as the row may have shown another state before. A waiting gift
    // stays like this, with neither button nor time.
    for (const part of [this.bnClaim, this.imNotClear, this.lbTime, this.imClaimed]) part.visible = false;
    this.imClaimed.visible = state === OnlineState.claimed;
    agent.clearBind();
    // Stops the count of the former data, or else a row that is now claimed or waiting could bring
    // its button back with the next tick.
    agent.clearInterval(this.interval);
    agent.present(() => {
      if (state !== OnlineState.running) return;
      this.interval = agent.setInterval(this.countDown, this, OneSecond);
      this.countDown();
    });
  }

  private countDown(): void {
    // The moment is read from the activity at each tick, so a newer answer of the server moves the
    // count without a new row. At 0 or below, the button takes the place of the time and the
    // ticking ends.
    const rest = this.data.activity.timer.value - getServerTime();
    const isDue = rest <= 0;
    this.bnClaim.visible = isDue;
    this.imNotClear.visible = !isDue;
    this.lbTime.visible = !isDue;
    if (isDue) this.agent.clearInterval(this.interval);
    else this.lbTime.text = str('lbActivityShowTime', duration2hhmmss(rest));
  }
}

export class PanelOnlineReward extends campaignPage('PanelOnlineReward') {
  constructor(private readonly activity: OnlineRewardActivity) {
    super();
  }

  override onCreate(): void {
    super.onCreate();
    const { endTime } = this.activity;
    tap(this.bnGoto, () => doForward(def.FORWARD_OPEN_CARD));
    this.ls.itemRenderer = IrOnlineReward;
    const countDown = () => {
      const rest = duration2dhms(Math.max(0, endTime - getServerTime()));
      this.lbTime.text = `${str('activityOpenRankTimeEnd')}:${rest}`;
    };
    // most of the time there is no end
    (findAncestor(this.lbTime, TimeLeft) ?? this.lbTime).showing = endTime >= 0;
    // A negative end means none: the line stays hidden and no interval is started. Otherwise
    // `countDown` is also called at once, so that the label need not wait a second for its first
    // text.
    if (endTime >= 0) {
      this.agent.setInterval(countDown, null, OneSecond);
      countDown();
    }
    this.agent.bindWithFunc(this.activity.source('record', {}), () => this.updateView());
  }

  updateView(): void {
    const { activity } = this;
    // The order matters: `updateState` picks the running gift, `onTimer` works out its moment, and
    // then the rows are made that read it. With the first two swapped, the new row would count
    // towards the moment of the gift before.
    activity.updateState();
    activity.onTimer();
    // Running (1) comes first, then waiting (0), then claimed (-1), and the shorter time first
    // among equals. `map` makes a new array, so the sorting leaves `activity.list` in the order
    // that `updateState` relies on.
    this.ls.data = activity.list
      .map((item): Row => ({ ...item, activity }))
      .sort((a, b) => b.state - a.state || a.cdata.count - b.cdata.count);
  }
}
