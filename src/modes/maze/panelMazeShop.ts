/** @namespace maze */

import { Collection } from '#engine/lists/collection';
import { row } from '#engine/skins/skinned';
import { exact, roundToZero } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import '#items/cells/widgetItem';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { getItemIcon, type ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';
import type { Board } from './cellView.ts';
import { MazeCode } from './codes.ts';
import { type EventState, runOf } from './records.ts';

/**
 * Sells a pedlar's goods during a walk and closes when his time is up. The panel joins the
 * "mazeShop" row with what the event says was bought, giving one Goods object for each offer. A
 * row buys by sending the event key and its place, then clears couldBuy on that same object. The
 * panel reads those flags again when it is destroyed, to decide whether the board has to be told.
 */
interface Goods {
  reward: readonly ItemCount[];
  price: readonly ItemCount[];
  /** in tenths */
  discount: number;
  couldBuy: boolean;
  /** key of the event */
  ts: number;
  idx: number;
}

/** A pedlar whom the wanderer has met: few goods, for less than elsewhere, and not for long. */
export class PanelMazeShop extends panel('PanelMazeShop') {
  /**
   * Taken from the record when the panel is made; later purchases are tracked in goods instead.
   */
  private readonly event: EventState | undefined;
  private readonly goods = new Collection<Goods>();

  constructor(
    private readonly ts: number,
    private readonly board: Board,
  ) {
    super();
    this.event = runOf(kuser.remote.data.maze)?.events[ts];
  }

  override onCreate(): void {
    const { ts, goods, event } = this;
    const { buyReward, buyCost, discount } = table.get('mazeShop', event?.shopId ?? 0);
    for (const button of [this.bnAfter, this.bnClose]) tap(button, this.close, this);
    // Rewards and costs are parallel lists, paired by place. The same idx marks a purchase in the
    // event and goes to the server, so the goods must keep the order of the table.
    goods.items = buyReward.map((reward, idx) => ({
      ...{ reward, price: buyCost[idx], discount, ts, idx },
      couldBuy: !event?.buy?.[idx],
    }));
    this.lsItem.itemRenderer = IrMazeGoods;
    this.lsItem.data = goods;
    this.setInterval(this.countDown, this, OneSecond);
    // The interval first fires after a second; this call fills the label at once.
    this.countDown();
  }

  /**
   * Falls below 0 once the pedlar's time is over. An event without an end time counts as long
   * over.
   */
  private get rest(): number {
    return (this.event?.endTime ?? 0) - getServerTime();
  }

  private countDown(): void {
    const { rest } = this;
    // Exactly 0 is still shown as time left; the shop closes only below it.
    if (rest >= 0) this.lbTime.text = str('lbActivityShowTime', duration2hhmmss(rest));
    else if (this.touchChildren) {
      // While touchChildren is off, nothing happens and the next tick tries again.
      this.close();
      showMessage(MazeCode.SHOP_GONE);
    }
  }

  override onDestroy(): void {
    // Over means that time has run out or that nothing is left to buy. If the player closes with
    // both time and goods left, the board is not called.
    const isOver = this.rest < 0 || !this.goods.items.some(({ couldBuy }) => couldBuy);
    if (isOver && !this.board.destroyed) this.board.showEvent();
  }
}

export class IrMazeGoods extends row<Goods>()('IrMazeGoods') {
  constructor() {
    super();
    tap(this.wgtItem, () => hoverItem(this.wgtItem, this.data.reward[0][0]));
    tap(this.bnBuy, this.buy, this);
  }

  override dataChanged(): void {
    const { reward, price, discount, couldBuy } = this.data;
    // Only the first entry of the price is shown, and only the first of the reward.
    const [[id, amount]] = price;
    this.wgtItem.setData(...reward[0]);
    for (const icon of [this.imIcon, this.imIconOld]) icon.source = getItemIcon(id, true);
    this.lbPrice.text = num2str(amount);
    // The former price is worked back from the discount: 80 at 8 tenths gives 80 / 8 * 10 = 100.
    // Uneven results such as 50 at 7 tenths, about 71.4, are rounded.
    this.lbOriginPrice.text = num2str(roundToZero(exact((amount / discount) * 10)));
    this.bnBuy.visible = couldBuy;
    this.imSoldOut.visible = !couldBuy;
  }

  private buy(): void {
    // Held for the reply, since the row may show other goods by then.
    const { data } = this;
    requestOnce(route.mazeBuy, { id: data.ts, idx: data.idx }, ({ code }) => {
      if (code) return;
      // Set even if the row is gone, because the panel's onDestroy counts on it; redrawing is only
      // for a row that still shows these goods.
      data.couldBuy = false;
      if (!this.destroyed && this.data === data) this.dataChanged();
    });
  }
}
