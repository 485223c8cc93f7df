/** @namespace inventory */
import { code } from '#framework/code';
import { director } from '#framework/director';
import { when } from '#framework/events';
import { evtd } from '#framework/evtd';
import { exact } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { error } from '#framework/log';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { checkItemCost } from '#ui/costs/checkCost';
import { getIcon } from '#ui/icons';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { change, tap } from '#ui/tap';
import type { View } from '#ui/view';
import { showWanted } from './panelItemFrom.ts';

/** So many of a thing for so much of another. */
export interface CountedPurchase {
  cid: number;
  /** what is paid */
  costid: number;
  /** for one */
  costn?: number;
  /** for as many as are chosen, where the price is not the same for each */
  buyNupdate?: (count: number) => number;
  /** the most that may be bought now */
  times?: number;
  /** the next privilege, and how many more it allows */
  vip?: number;
  vipAddTimes?: number;
  buyCall: (count: number) => unknown;
  closeCall?: () => unknown;
  initiator?: View;
}

const HEIGHT_WITHOUT_TIMES = 736;

export class PanelItemFrom2 extends panel('PanelItemFrom2') {
  private chosen = 1;
  private price = 0;

  constructor(private readonly purchase: CountedPurchase) {
    super();
  }

  override onCreate(): void {
    const { cid, costid } = this.purchase;
    showWanted(this, cid);
    this.showTimes();
    this.imCost.source = getIcon(table.get('item', costid).mIcon);
    this.bind(kuser.inventory.getItemClass(costid).cntSrc, this.lbHas, 'text', (held) =>
      str('lbShopBuyQuickCostText', '', num2str(held)),
    );
    for (const [button, step] of [
      [this.bnReduce1, -1],
      [this.bnReduce10, -10],
      [this.bnAdd1, 1],
      [this.bnAdd10, 10],
    ] as const) {
      tap(button, () => this.choose(this.chosen + step));
    }
    change(this.tpCount, this.onTyped, this);
    tap(this.bnBuy, this.buy, this);
    this.choose(Number(this.tpCount.text));
  }

  private showTimes(): void {
    const { times, vip, vipAddTimes } = this.purchase;
    this.gpTimes.visible = times !== undefined;
    if (times === undefined) this.height = HEIGHT_WITHOUT_TIMES;
    else if (vip) this.lbTimes.text = str('lbTodayBuyTimes1', times, vip, vipAddTimes);
    else this.lbTimes.text = str('lbTodayBuyTimes', times);
  }

  /** Who has just emptied the field goes on typing: until then it stands for one. */
  private onTyped(): void {
    const { text } = this.tpCount;
    this.choose(Number(text));
    if (!text) this.tpCount.text = '';
  }

  /** Whatever is asked for, the nearest number that may be bought and can be paid. */
  private choose(wish: number): void {
    const { costid, costn, buyNupdate, times = Number.MAX_SAFE_INTEGER } = this.purchase;
    if (costn === undefined && !buyNupdate) {
      error('必须传入costn或者buyNupdate');
      this.close();
      return;
    }
    let count = Math.min(Math.max(Math.trunc(wish) || 1, 1), times);
    if (costn !== undefined) {
      const affordable = costn > 0 ? Math.floor(exact(kuser.inventory.countItem(costid) / costn)) : count;
      if (affordable < count) {
        count = affordable;
        showMessage(code.HAVENOT_ITEM, table.get('item', costid).name);
      }
    }
    this.chosen = count;
    this.price = costn === undefined ? (buyNupdate?.(count) ?? 0) : exact(costn * count);
    this.tpCount.text = `${count}`;
    this.lbCost.text = num2str(this.price);
  }

  private buy(): void {
    const { costid, buyCall } = this.purchase;
    if (this.chosen >= 1 && !checkItemCost(costid, this.price, this)) return;
    this.close();
    if (this.chosen >= 1) buyCall(this.chosen);
  }
}

when(evtd.SHOW_ITEM_FROM2, (purchase: CountedPurchase) => {
  const view = new PanelItemFrom2(purchase);
  if (purchase.closeCall) view.byDestroy(purchase.closeCall);
  if (purchase.initiator) view.initiator = purchase.initiator;
  director.scene.push(view);
});
