/**
 * The two buttons of a pool: they say what they cost, call, and show who has come. Their host owns them.
 *
 * @namespace recruit
 */
import type { Button } from '#engine/display/button';
import type { Image } from '#engine/display/image';
import type { Label } from '#engine/text/label';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import type { DataSource } from '#framework/values/dataSource';
import type { Answer, ReplyTo } from '#net/reply';
import type { route } from '#net/route';
import { checkItemCost } from '#ui/costs/checkCost';
import { showMessage } from '#ui/messages/prompts';
import { getItemIcon, type ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import type { ViewAgent } from '#ui/viewAgent';
import { PanelRecruitReward2 } from './panelRecruitReward2.ts';
import { costOf, payment, pullText, RECRUIT_TYPE } from './pools.ts';
import { type Discount, factorOf, freePulls, greatPull, greatTen, type Price, paidPulls, poolRow } from './prices.ts';
import { AUTO } from './widgetAutoRecruit.ts';

type Called = Answer<ReplyTo<typeof route.recruit>>;

/** What opens a pool for some days. */
export interface RecruitActivity {
  readonly open: DataSource<unknown>;
  /**
   * No `done` is passed here: the buttons stay off until `callback` is called, so it has to be
   * called on failure too.
   */
  doRecruit(pool: number, isUseItem: number, num: number, callback: Called): unknown;
}

/**
 * `lbCount` is filled for the pool `EQUIP2` alone. With an `activity`, calls go through it instead
 * of `kuser.recruit`.
 */
export interface RecruitParts {
  lbFree: Label;
  lbCost1: Label;
  lbCost10: Label;
  imgIcon1: Image;
  imgIcon10: Image;
  bnCall1: Button;
  bnCall10: Button;
  lbCount?: Label;
  activity?: RecruitActivity;
  discount?: { activity?: Discount; comps: { visible: boolean; setData?(activity: Discount): unknown } };
}

const TEN = 10;
/**
 * Compared with the type in the row, not with the id of the pool.
 */
const GREAT: readonly number[] = [RECRUIT_TYPE.HERO2, RECRUIT_TYPE.EQUIP2];

/**
 * `create` binds the bag and the remote data to `updateCost` and `updateTimer`. `show` puts the
 * prices on the buttons and keeps in `shown` how many pulls the first one stands for, and a tap
 * sends that same number. Both ways of paying end in `call`, which holds the buttons off until the
 * answer is there.
 */
export class RecruitPlugin {
  readonly type: number;
  readonly isSpecial: boolean;
  private timer?: number;
  /** pulls that the first button stands for */
  private shown = 1;

  constructor(
    readonly widgets: RecruitParts,
    readonly recruitId: number,
    readonly agent: ViewAgent,
    readonly method: string,
    /** its orders pay too */
    readonly recruitId2?: number,
  ) {
    this.type = this.row.type;
    this.isSpecial = GREAT.includes(this.type);
  }

  private get row() {
    return poolRow(this.recruitId);
  }

  /** Of free pulls that this pool gives. */
  private get free(): number {
    // A pool without `dailyFree` counts as having none, whatever the server says.
    return this.row.dailyFree ? freePulls(this.recruitId) : 0;
  }

  create(): void {
    const { widgets, agent, row, recruitId2 } = this;
    tap(widgets.bnCall1, () => this.onTapCall1());
    tap(widgets.bnCall10, () => this.onTapCall10());
    // Each cost is a list of pairs of item and count. The set below binds an item once, even if
    // one pull and ten take the same orders.
    const items = [row.recruitCost, row.recruitCost10 ?? [], recruitId2 ? poolRow(recruitId2).recruitCost : []].flat();
    const update = () => this.updateCost();
    for (const item of new Set([...items.map(([item]) => item), row.replaceItemId])) {
      if (item) agent.bindWithFunc(kuser.inventory.getItemClass(item).cntSrc, update, false);
    }
    agent.bindWithFunc(kuser.remote.source(`recruit.${this.recruitId}.wholeHeroCount`, 0), update, false);
    // A change in free pulls goes to `updateTimer`, because it also starts or ends the countdown;
    // that method updates the costs itself.
    agent.bindWithFunc(kuser.remote.source(`recruit.${this.recruitId}.freeCount`, 0), () => this.updateTimer());
    this.showDiscount(update);
  }

  private showDiscount(update: () => unknown): void {
    const { activity, comps } = this.widgets.discount ?? {};
    if (!comps) return;
    // Without an activity the signs of the discount are hidden and nothing is bound.
    comps.visible = !!activity;
    if (!activity) return;
    comps.setData?.(activity);
    // The price of ten changes when the activity ends as well as when its record moves on.
    for (const source of [activity.open, activity.source<unknown>('record.times', 0)]) {
      this.agent.bindWithFunc(source, update, false);
    }
  }

  destroy(): void {
    this.stopTimer();
  }

  // What they cost

  updateCost(): void {
    // There are three ways to show a price. Great pools with a replacement take theirs from
    // `greatPull` and `greatTen`. Other pools with a replacement show the bare price. Pools
    // without one show what is held against what is needed, such as 3/1.
    const { widgets, row, free, recruitId } = this;
    const [order, price] = costOf(row, 1);
    const [orderOfTen, priceOfTen] = costOf(row, TEN);
    const held = () => num2str(kuser.inventory.countItem(order));
    // With no free pulls this is 0, so the `||` below falls through to the price.
    const freeText = free && str('recruitFreeCount', free);
    if (this.isSpecial && row.replaceItemId) {
      const one = greatPull(recruitId, this.recruitId2, free);
      // The factor is read on each update, so the price goes back to full once the activity has
      // closed.
      this.show(one, greatTen(recruitId, factorOf(widgets.discount?.activity)));
    } else if (row.replaceItemId) {
      const one = { item: order, text: freeText || String(price), num: 1 };
      this.show(one, { item: orderOfTen, text: String(priceOfTen), num: TEN });
    } else {
      const one = { item: order, text: freeText || `${held()}/${price}`, num: 1 };
      // The `false` leaves the texts of the buttons as their host set them.
      this.show(one, { item: orderOfTen, text: `${held()}/${priceOfTen}`, num: TEN }, false);
    }
    if (widgets.lbCount && recruitId === RECRUIT_TYPE.EQUIP2) {
      const count = kuser.remote.fetch(`recruit.${recruitId}.wholeHeroCount`, 0);
      widgets.lbCount.text = str('recruitWholeEquipTimes', count);
    }
  }

  private show(one: Price, ten: Price, named = true): void {
    const { imgIcon1, lbCost1, bnCall1, imgIcon10, lbCost10, bnCall10 } = this.widgets;
    // The tap reads this later. If orders pay for four pulls, the label says 4 and the tap calls
    // four.
    this.shown = one.num;
    for (const [{ item, text, num }, icon, label, button] of [
      [one, imgIcon1, lbCost1, bnCall1],
      [ten, imgIcon10, lbCost10, bnCall10],
    ] as const) {
      icon.source = getItemIcon(item ?? 0, true);
      label.text = text;
      if (named) button.text = str(pullText(this.recruitId), num);
    }
  }

  // The next free pull

  updateTimer(): void {
    this.updateCost();
    // With a free pull at hand there is nothing to count down to.
    if (this.free) {
      this.widgets.lbFree.visible = false;
      this.stopTimer();
    } else this.startTimer();
  }

  /**
   * Time until the next free pull. Without a timer on the server it is below zero, so no countdown
   * starts.
   */
  private get rest(): number {
    return kuser.remote.fetch(`timer.recruit_recovery_${this.type}`, 0) - getServerTime();
  }

  startTimer(): void {
    // The old interval goes first, so two never run side by side.
    this.stopTimer();
    this.widgets.lbFree.visible = this.rest > 0;
    if (this.rest <= 0) return;
    this.timer = this.agent.setInterval(this.onTimer, this, OneSecond);
    // Called once by hand, or the label would keep its old text for the first second.
    this.onTimer();
  }

  stopTimer(): void {
    this.agent.clearInterval(this.timer);
    this.timer = undefined;
  }

  onTimer(): void {
    const { rest } = this;
    // The countdown reaching zero does not stop the interval; a free pull from the server does.
    // Until then each tick updates the costs and keeps the label hidden.
    if (freePulls(this.recruitId) > 0) this.stopTimer();
    else if (rest <= 0) {
      this.updateCost();
      this.widgets.lbFree.visible = false;
    } else this.widgets.lbFree.text = str('recruitFreeTimeNoCount', duration2hhmmss(rest, 'all'));
  }

  // Calling

  onTapCall1(): void {
    // `isTen` is false even if `shown` is ten: those are paid with orders, not with what replaces
    // them.
    this.doRecuitAgain(this.shown, false);
  }

  onTapCall10(): void {
    this.doRecruit(TEN, true);
  }

  /** Somebody asks once more, for as many. Free pulls go first. */
  doRecuitAgain(num: number, isTen: boolean): void {
    const { recruitId2 } = this;
    // Just a single pull can be free. With free pulls left, a call for three is still paid for.
    const isFree = this.free > 0 && num === 1;
    // The second pool has to pay for all of them. For three pulls, orders for three go to
    // `doRecruit2`; with orders for two, the call falls back to this pool.
    if (recruitId2 && !isTen && !isFree && paidPulls(recruitId2) >= num) this.doRecruit2(num);
    else this.doRecruit(num, isTen);
  }

  doRecruit(num: number, isTen: boolean): void {
    const { widgets, recruitId, row } = this;
    // The activity may have closed while the buttons were on the screen, so it is checked at the
    // tap.
    if (widgets.activity && !widgets.activity.open.value) {
      showMessage(code.EVENT_OVER);
      return;
    }
    const pulls = num || 1;
    // The choice is kept for each pool by its id. With `payment.auto` the check of the cost below
    // is skipped.
    let way: number = kuser.getData<Record<number, number>>(AUTO, {})[recruitId] ? payment.auto : payment.orders;
    const [order, need] = costOf(row, pulls);
    const isFree = this.free > 0 && pulls === 1;
    // Free pulls, great pools and pools without a replacement pass unchecked. Where the orders do
    // not suffice nothing is sent, and the buttons are still on.
    if (!isFree && way === payment.orders && row.replaceItemId && !this.isSpecial && !checkItemCost(order, need))
      return;
    // This overrides the choice above, `payment.auto` included: ten always go this way, and so do
    // other calls once no order is left and the pool has a replacement.
    if (isTen || (row.replaceItemId && !kuser.inventory.countItem(order))) way = payment.replaced;
    this.call(pulls, way, isTen);
  }

  /** With the orders of the second pool. */
  doRecruit2(num: number): void {
    if (this.recruitId2) this.call(num || 1, payment.second, false);
  }

  private call(num: number, way: number, isTen: boolean): void {
    const { recruitId, recruitId2, widgets } = this;
    const done = () => this.enable(true);
    // Turns the buttons on first, so a failed reply, which ends on the next line, does not leave
    // them off.
    const answer: Called = (reply) => {
      done();
      if (reply.code || !reply.recruitReward) return;
      // Read before it is deleted from the reply. With an activity the result panel gets no extra
      // rewards.
      const reward: ItemCount[] = widgets.activity ? [] : (reply.reward ?? []);
      delete reply.reward;
      director.scene.push(new PanelRecruitReward2(reply.recruitReward, reward, isTen, recruitId, recruitId2));
    };
    this.enable(false);
    // The activity gets `answer` alone. `kuser.recruit` needs `done` as well, for tens refused by
    // the limit, where no reply ever comes; after a reply `done` runs twice, which changes
    // nothing.
    if (widgets.activity) widgets.activity.doRecruit(recruitId, way, num, answer);
    else kuser.recruit.doRecruit(recruitId, way, num, answer, done);
  }

  private enable(on: boolean): void {
    // The host may be gone by the time the reply comes, and its buttons with it.
    for (const button of [this.widgets.bnCall1, this.widgets.bnCall10]) if (!button.destroyed) button.enabled = on;
  }
}
