/**
 * Hampers for money, each of them once.
 *
 * @namespace campaign
 */
import { HolidayAct } from '#activity/model/groups';
import { type Offer, offersOf } from '#activity/offers/offers';
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { doPay } from '#player/purchase/doPay';
import { getPayCdataByIds, getPayCurrencyByRids } from '#ui/costs/prices';
import type { TabClass } from '#ui/tabs/tabPageManager';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { festivalPage } from '../hubs/festivalPage.ts';

export class HolidayMoneyGift extends HolidayAct {
  override getTabClass2(): TabClass {
    return TabHoliday2MoneyGift;
  }
}

export class TabHoliday2MoneyGift extends festivalPage('TabHoliday2MoneyGift') {
  /** A hamper that he buys now stays where it is. */
  override onCreate(): void {
    const { id } = this.activity;
    const bought = this.activity.fetch<Record<string, number>>('record.recharge', {});
    // The record is read once, when the page is made, and the order follows from that: with offers
    // 1, 2, 3 and { 1: 1 } bought, the list runs 2, 3, 1.
    const isGone = (offer: Offer) => Number((bought[offer.id] ?? 0) > 0);
    this.lsItem.itemRenderer = WidgetHoliday2MoneyGift;
    this.lsItem.data = offersOf(id).sort((a, b) => isGone(a) - isGone(b) || a.id - b.id);
    super.onCreate();
  }
}

/** @namespace global */
export class WidgetHoliday2MoneyGift extends row<Offer>()('WidgetHoliday2MoneyGift') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    tap(this.bnBuy, () => this.buy());
  }

  /**
   * A renderer may be given another offer, so the old binding is cleared before the new one is
   * made; otherwise purchases of the former offer would still change this row.
   */
  override dataChanged(): void {
    const { agent, data } = this;
    const { id, data: activity = 0, desc = '', rewards = [], chargeId = [] } = data;
    this.lbDesc.text = desc;
    this.lsReward.data = rewards;
    this.lbPrice.text = getPayCurrencyByRids(chargeId);
    // Until the record has been read, neither price nor mark is shown, so nothing left from the
    // former offer can be seen or tapped.
    this.showBought(undefined);
    agent.clearBind();
    agent.present(() => {
      // Without a running activity there is no source to bind, and the row stays in that undecided
      // state.
      const bought = kuser.activityMan.getActivity(activity)?.source(`record.recharge.${id}`, 0);
      if (bought) agent.bindWithFunc(bought, (times) => this.showBought(times > 0));
    });
  }

  /**
   * Takes three states: false shows button and price, true shows the mark, undefined hides them
   * all. Hence the strict comparisons.
   */
  private showBought(isBought: boolean | undefined): void {
    this.bnBuy.visible = this.lbPrice.visible = isBought === false;
    this.imBuyed.visible = isBought === true;
  }

  /**
   * Does nothing if no pay row is found for the chargeId list. The entry names activity and offer:
   * offer 2 of activity 12 gives "OneRecharge_12_2", with "12" as the chargeType.
   */
  private buy(): void {
    const { id, data, chargeId = [] } = this.data;
    const pay = getPayCdataByIds(chargeId);
    if (pay) doPay({ payId: pay.id, subId: id, entry: `OneRecharge_${data}_${id}`, chargeType: `${data}` });
  }
}
