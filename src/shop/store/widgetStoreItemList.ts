/** @namespace store */
import { row } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str, str_ts } from '#framework/strings';
import { table } from '#framework/table';
import { getIcon } from '#ui/icons';
import { toast } from '#ui/messages/toast';
import { tap } from '#ui/tap';
import { getDisscountLabel } from '#ui/texts/discounts';
import { itoa } from '#ui/texts/numberTexts';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { PanelMaterialShopItemInfo } from './buying/panelMaterialShopItemInfo.ts';
import { PanelStoreItemInfo } from './buying/panelStoreItemInfo.ts';
import { goodsIn } from './goods.ts';
import { type DealtRow, type GoodsEntry, isMultiBuy } from './shops.ts';

export interface StoreTile {
  /** one that deals its goods */
  shopName: string;
  /**
   * updateData writes the new count into this very object, so whoever handed it over sees the
   * change too.
   */
  goods: GoodsEntry;
  /** its place among what was dealt; -1 for what waits for a quest */
  index: number;
}

const WAITS = 0xf3dbb2;
const RED = 0xfd3f3f;

/** What a quest asks. Its description leaves a font open, which ends here. */
function questText(id: number): string {
  const { desc, showProgress, count } = table.get('questShop', id);
  if (!showProgress) return desc;
  // A progress below 0, such as the -1 passed here, counts as complete, just like one that has
  // reached count. With a count of 5, a progress of 3 ends the text in (3/5}).
  const [progress] = kuser.remote.fetch(`questShop.${id}`, [-1]);
  return `${desc}(${progress < 0 || progress >= count ? str('lbComplete') : `${progress}/${count}`}})`;
}

/** A good of a shop, for the screens of other features: they give it its record. */
export class WidgetStoreItemList extends row<StoreTile>()('WidgetStoreItemList') {
  constructor() {
    super();
    tap(this.btnBuy, this.onBuy, this);
  }

  /**
   * The table's record of the good, with its price and reward; this.data.goods is the dealt entry,
   * which holds the count left.
   */
  private get goods(): DealtRow {
    const { shopName, goods } = this.data;
    return table.getFromGroup<DealtRow>(shopName, goods.group, goods.id);
  }

  /** The quest that has to be done first. */
  private get quest(): number | undefined {
    return this.data.index === -1 ? this.goods.taskID : undefined;
  }

  override dataChanged(): void {
    // A missing showDiscount becomes 1, the full price; 0.7 would show the sale mark.
    const { cost, fixReward, taskID, hot, showDiscount = 1 } = this.goods;
    const [item, count] = fixReward[0];
    const { name, quality, desc = '' } = table.get('item', item);
    const isLeft = this.data.goods.count > 0;
    this.widgetItem.setData(item, count);
    this.lbName.text = name;
    setItemQualityColor(this.lbName, quality);
    this.lbDesc.text = desc;
    this.imgIcon.source = getIcon(table.get('item', cost[0]).mIcon);
    this.lbCost.text = itoa(cost[1], true);
    this.btnBuy.visible = isLeft;
    this.imDot.visible = isLeft && !!taskID;
    this.lbSoldOut.visible = !isLeft;
    if (!isLeft) this.tellWhy();
    this.imHot.visible = !!hot;
    this.imSale.visible = showDiscount < 1;
    if (showDiscount < 1) this.imSale.source = getDisscountLabel(showDiscount);
  }

  private tellWhy(): void {
    const { lbSoldOut, quest } = this;
    lbSoldOut.textColor = quest ? WAITS : RED;
    if (quest) str_ts(lbSoldOut, null, questText(quest));
    else lbSoldOut.text = str('lbSoldOut');
  }

  onBuy(): void {
    const { shopName, goods, index } = this.data;
    // Tells a good that waits for its quest from one that is sold out, as tellWhy does on the
    // label.
    if (goods.count < 1) {
      toast(this.quest ? 'toastQuestUnDone' : 'toastSoldOut');
      return;
    }
    // The shop may have dealt anew since the tile was filled; a good that is gone from it opens no
    // panel.
    if (!goodsIn(shopName).some(({ id }) => id === goods.id)) return;
    // A good with a quest takes PanelStoreItemInfo even in a multi-buy shop.
    const Panel = isMultiBuy(shopName) && !this.goods.taskID ? PanelMaterialShopItemInfo : PanelStoreItemInfo;
    const panel = new Panel(shopName, goods, index);
    // The tile may be destroyed before its panel is, and then must not be redrawn; otherwise the
    // count is looked up afresh once the panel goes.
    panel.byDestroy(() => this.destroyed || this.updateData());
    director.scene.push(panel);
  }

  /** How often it can still be bought. */
  updateData(): void {
    const { shopName, goods } = this.data;
    const now = goodsIn(shopName).find(({ group, id }) => group === goods.group && id === goods.id);
    if (now) goods.count = now.count;
    // Assigned anew so that the tile redraws with the new count; the copy is shallow and keeps the
    // same goods entry.
    this.data = { ...this.data };
  }
}
