/**
 * A stall with other goods each day, some of them for honoured guests.
 *
 * @namespace campaign
 */
import { bundlesOf } from '#activity/bundles';
import { HolidayAct } from '#activity/model/groups';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import type { TabClass } from '#ui/tabs/tabPageManager';
import { tap } from '#ui/tap';
import { festivalPage } from '../hubs/festivalPage.ts';
import { byId, goodRow, showPrice } from './goods.ts';

export class HolidayDiscountShop extends HolidayAct {
  override getTabClass2(): TabClass {
    return TabHolidayDiscountShop;
  }
}

/**
 * The list is set for a whole day at a time; changes of stock or rank within the day are left to
 * the rows.
 */
export class TabHolidayDiscountShop extends festivalPage('TabHolidayDiscountShop') {
  override onCreate(): void {
    // The renderer is set before the base runs, so that it is in place when updateView gives the
    // list its data.
    this.lsItem.itemRenderer = WidgetHolidayDiscountShop;
    super.onCreate();
  }

  override updateView(day: number): void {
    this.lsItem.data = bundlesOf(this.activity.id, day).sort(byId);
  }
}

/** @namespace global */
export class WidgetHolidayDiscountShop extends goodRow('WidgetHolidayDiscountShop') {
  constructor() {
    super();
    tap(this.bnBuy, () => this.buy());
  }

  override dataChanged(): void {
    const { vipLimit = 0, basePrice, price } = this.data;
    this.lbVip.text = str('vipBuy', vipLimit);
    showPrice(this.imCostIcon0, this.lbPrice0, basePrice);
    showPrice(this.imCostIcon1, this.lbPrice1, price);
    // Comes last: the base class fills the rewards and renews the bindings, which lead to
    // updateView.
    super.dataChanged();
  }

  protected override follow(): void {
    this.agent.bindWithFunc(kuser.remote.source('vip', 0), () => this.updateView(), false);
  }

  /**
   * Reached from both bindings, rank and stock, so it reads both values anew. With vipLimit 3, a
   * guest of rank 2 sees a grey ribbon and a disabled button, which stays visible while stock is
   * left; rank 3 enables it. Without a vipLimit the bound is 0.
   */
  override updateView(): void {
    const mayBuy = kuser.remote.fetch('vip', 0) >= (this.data.vipLimit ?? 0);
    const left = this.stock.value;
    this.imVipBg.source = mayBuy ? 'ribbon_red_png' : 'ribbon_grey_png';
    this.bnBuy.enabled = mayBuy;
    this.bnBuy.visible = left > 0;
    this.imSellOut.visible = left < 1;
  }
}
