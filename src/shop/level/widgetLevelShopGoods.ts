/** @namespace levelShop */
import { row } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { checkItemCost } from '#ui/costs/checkCost';
import { ADV_TYPE } from '#ui/device/advertTypes';
import { tap } from '#ui/tap';
import { getDisscountLabel } from '#ui/texts/discounts';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { playBought } from '../store/buying/bought.ts';
import { watchForGood } from '../store/buying/watchForGood.ts';
import { LEVELSHOP, type LevelGood, type LevelGoodsRow } from './tiers.ts';

/** A good of the level shop, for diamonds or for an advert. */
export class WidgetLevelShopGoods extends row<LevelGood>()('WidgetLevelShopGoods') {
  constructor() {
    super();
    tap(this.bnBuy, this.buy, this);
    tap(this.btnAdv, this.watch, this);
    tap(this.widItem, () => hoverItem(this.widItem, this.goods.fixReward[0][0]));
  }

  /**
   * Looked up at each use rather than kept, so that after new data the taps, too, work on the good
   * now shown.
   */
  private get goods(): LevelGoodsRow {
    const { group, id } = this.data;
    return table.getFromGroup('levelShop', group, id);
  }

  override dataChanged(): void {
    const { cost, fixReward, discount, adv } = this.goods;
    const [item, count] = fixReward[0];
    const { name, quality } = table.get('item', item);
    // The count is what can still be bought. At 0 both buttons below are hidden and the mark for a
    // bought good appears; otherwise the row's adv decides which one of the two is shown.
    const isLeft = this.data.count > 0;
    this.widItem.setData(item, count);
    this.lbName.text = name;
    setItemQualityColor(this.lbName, quality, Ground.paper);
    this.lbCost.text = `${cost[1]}`;
    this.imDiscount.visible = !!discount;
    if (discount) this.imDiscount.source = getDisscountLabel(discount);
    this.imPurchased.visible = !isLeft;
    this.bnBuy.visible = isLeft && !adv;
    this.btnAdv.visible = isLeft && !!adv;
    // Unlike the buttons, this depends on the row alone and so remains after the good is taken.
    this.imLine.visible = !!adv;
  }

  private buy(): void {
    const { index, count } = this.data;
    // The count is checked here as well as in the button's visibility, and the price must pass
    // checkItemCost before anything is sent.
    if (count < 1 || !checkItemCost(def.ITEM_DIAMOND, this.goods.cost[1])) return;
    // The good is named by its place in the whole list, not by group and id. A reply code other
    // than 0 skips playBought.
    requestOnce(route.shopBuy, { sid: LEVELSHOP, index, count }, ({ code }) => code || playBought());
  }

  private watch(): void {
    watchForGood(ADV_TYPE.levelShop, LEVELSHOP, this.data);
  }
}
