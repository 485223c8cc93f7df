/** @namespace store */
import { table } from '#framework/table';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { checkItemCost } from '#ui/costs/checkCost';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { isStillThere } from '../goods.ts';
import { shopRow } from '../rules.ts';
import type { DealtRow, GoodsEntry } from '../shops.ts';
import { noteReward, playBought } from './bought.ts';
import { CountedPurchase, describeWare } from './countedPurchase.ts';

/** So many of what the server has dealt. */
export class PanelMaterialShopItemInfo extends panel(
  'PanelMaterialShopItemInfo',
  { zOrder: Z.FRONT, tapOutsideClose: true },
  CountedPurchase,
) {
  /**
   * Row of the shop's own table, found by the group and id that were dealt; it stays the same
   * while the panel is open.
   */
  private readonly goods: DealtRow;

  constructor(
    private readonly shop: string,
    private readonly entry: GoodsEntry,
    private readonly index: number,
  ) {
    super();
    this.goods = table.getFromGroup<DealtRow>(shop, entry.group, entry.id);
  }

  override onCreate(): void {
    const { cost, fixReward } = this.goods;
    // The skin is shared with the panel that shows a single item in `wgtItem`. Here a list with
    // one reward takes its place.
    this.lbLostCount.visible = false;
    this.wgtItem.visible = false;
    this.lsReward.visible = true;
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    this.lsReward.data = [fixReward[0]];
    describeWare(this, fixReward[0][0]);
    // No upper bound is passed, so only what the player can pay limits the count.
    this.setUpCount(cost);
  }

  protected override buy(count: number): void {
    const { shop, entry, index, total } = this;
    // Tests the price of one purchase and leaves the panel open if it fails; the test of the whole
    // total below closes it.
    if (!checkItemCost(this.goods.cost)) return;
    // The shop's first currency is the one checked for the total; a shop without a row falls back
    // to the item named in the cost.
    const currency = shopRow(shop)?.shopItem[0] ?? this.goods.cost[0];
    if (!isStillThere(shop, index, entry) || !checkItemCost(currency, total)) {
      this.close();
      return;
    }
    requestOnce(route.shopBuy, { sid: shop, index, count }, (reply) => {
      // A refused purchase leaves the panel as it is, with the chosen count still in the field.
      if (reply.code) return;
      playBought();
      noteReward(reply);
      this.close();
    });
  }
}
