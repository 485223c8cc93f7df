/**
 * A hare who barters: each day he wants other things, and gives others.
 *
 * @namespace campaign
 */
import { type Bundle, bundlesOf } from '#activity/bundles';
import { HolidayAct } from '#activity/model/groups';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { judgeMaterialEnough } from '#ui/costs/checkCost';
import { setGroupCostShow } from '#ui/costs/setGroupCostShow';
import type { TabClass } from '#ui/tabs/tabPageManager';
import { tap } from '#ui/tap';
import { festivalPage } from '../hubs/festivalPage.ts';
import { byId, goodRow } from './goods.ts';

export class HolidayMagicStore extends HolidayAct {
  override getTabClass2(): TabClass {
    return TabHoliday2MagicStore;
  }
}

/**
 * Both bounds are inclusive, and a missing one does not limit: minLv 31 hides a bundle at level 30
 * and shows it at 31.
 */
const isForLevel = ({ minLv = 0, maxLv = Number.POSITIVE_INFINITY }: Bundle, level: number) =>
  minLv <= level && level <= maxLv;

export class TabHoliday2MagicStore extends festivalPage('TabHoliday2MagicStore') {
  override onCreate(): void {
    this.lsItem.itemRenderer = WidgetHoliday2MagicStore;
    super.onCreate();
    // The level decides which bundles are listed, so a rise makes the list anew for the day in the
    // record, or for day 1 if none is there.
    this.agent.bindWithFunc(
      kuser.remote.source('level', 1),
      () => this.updateView(this.activity.fetch('record.day', 1)),
      false,
    );
  }

  /** What is sold out lies below, until the list is made anew. */
  override updateView(day: number): void {
    const shops = this.activity.fetch<Record<string, { count: number }>>('record.shops', {});
    // A number rather than a boolean, so that the sort below can subtract: 1 for sold out, 0 for
    // what is left.
    const isGone = ({ id }: Bundle) => Number((shops[id]?.count ?? 0) < 1);
    // Bundles without an entry in the record are dropped here, which differs from a count of 0:
    // those stay and sink to the bottom.
    const all = bundlesOf(this.activity.id, day).filter(({ id }) => shops[id]);
    const level = kuser.remote.fetch('level', 1);
    // Taken from the goods of all levels, before the level filter, with each cost item named once.
    setGroupCostShow(this.gpCost, [...new Set(all.flatMap(({ price }) => price.map(([item]) => item)))]);
    // Stock goes before id: with 1 to 4 on offer and 2 sold out, the order is 1, 3, 4, 2.
    this.lsItem.data = all
      .filter((bundle) => isForLevel(bundle, level))
      .sort((a, b) => isGone(a) - isGone(b) || byId(a, b));
  }
}

/** @namespace global */
export class WidgetHoliday2MagicStore extends goodRow('WidgetHoliday2MagicStore') {
  constructor() {
    super();
    this.lsCost.itemRenderer = WidgetItemExReward2Tips;
    // The purchase is sent only when the check returns exactly true; any other result, truthy or
    // not, stops it.
    tap(this.btnClaim, () => judgeMaterialEnough(this.data.price, true) === true && this.buy());
  }

  override dataChanged(): void {
    const { price, vipLimit = 0 } = this.data;
    this.lsCost.data = price;
    this.lbVipBuyText.text = str('vipBuy', vipLimit);
    super.dataChanged();
  }

  protected override follow(): void {
    this.agent.bindWithFunc(kuser.remote.source('vip', 0), () => this.updateView(), false);
  }

  /**
   * Below the needed rank neither button nor sold-out mark shows, just the rank text. Once the
   * rank suffices, the stock picks one of the two: with times 2, "1/2" goes with the button and
   * "0/2" with the mark.
   */
  override updateView(): void {
    const { times = 1, vipLimit = 0 } = this.data;
    const left = this.stock.value;
    const mayBuy = kuser.remote.fetch('vip', 0) >= vipLimit;
    this.lbProgress.text = `${left}/${times}`;
    this.lbVipBuyText.visible = !mayBuy;
    this.btnClaim.visible = mayBuy && left > 0;
    this.imClaim.visible = mayBuy && left < 1;
  }
}
