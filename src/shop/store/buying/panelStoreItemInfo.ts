/** @namespace store */

import { ITEM_CLASS } from '#framework/def/items';
import { exact } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { checkItemCost } from '#ui/costs/checkCost';
import { getIcon } from '#ui/icons';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { isStillThere } from '../goods.ts';
import type { DealtRow, GoodsEntry } from '../shops.ts';
import { noteReward, playBought } from './bought.ts';
import { describeWare } from './countedPurchase.ts';

const RED = 0xda3b38;

/** One purchase of what the server has dealt. */
export class PanelStoreItemInfo extends panel('PanelStoreItemInfo', { zOrder: Z.FRONT }) {
  constructor(
    private readonly shop: string,
    private readonly entry: GoodsEntry & { discount?: number },
    private readonly index: number,
  ) {
    super();
  }

  /**
   * Looked up again at each use from the table named after the shop, by the entry's group and id.
   */
  private get goods(): DealtRow {
    return table.getFromGroup<DealtRow>(this.shop, this.entry.group, this.entry.id);
  }

  override onCreate(): void {
    // Only the first reward of the row is shown; its count is the size of the pile that one
    // purchase gives.
    const [[item, count]] = this.goods.fixReward;
    const [paid, price] = this.goods.cost;
    this.wgItem0.setData(item, count);
    // The chip mark is for pieces of heroes; other classes hide it.
    this.imChip.visible = table.get('item', item).class === ITEM_CLASS.HeroPiece;
    describeWare(this, item);
    this.imCost.source = getIcon(table.get('item', paid).mIcon);
    this.lbBuyCount.text = str('buyItemNotice', count);
    this.lbCostNumber.text = `${count}`;
    // Without a discount the factor is 1 and the full price stands. A price of 99 at 0.85 comes to
    // 84.15 and is shown as 84, since the fraction is dropped.
    this.lbCostCount.text = `${Math.trunc(exact(price * (this.entry.discount ?? 1)))}`;
    if (price > kuser.inventory.countItem(paid)) this.lbCostCount.textColor = RED;
    tap(this.bnBuy, this.buy, this);
  }

  private buy(): void {
    const { shop, entry, index } = this;
    // Too little money leaves the panel open, while a good that has been replaced closes it,
    // because there is nothing left to buy at that place.
    if (!checkItemCost(this.goods.cost)) return;
    if (!isStillThere(shop, index, entry)) {
      this.close();
      return;
    }
    // Names the good by place and sends no count, unlike the pop-up that sells several at once.
    requestOnce(route.shopBuy, { sid: shop, index }, (reply) => {
      if (reply.code) return;
      // Sound, notes and closing wait for a reply without an error code.
      playBought();
      noteReward(reply);
      this.close();
    });
  }
}
