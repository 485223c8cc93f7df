/** The butcher sells for points. */
import { row } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { playBought } from '#shop/store/buying/bought';
import { PanelMaterialShopItemInfo2 } from '#shop/store/buying/panelMaterialShopItemInfo2';
import { checkItemCost } from '#ui/costs/checkCost';
import { getIcon } from '#ui/icons';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { setItemQualityColor } from '#ui/texts/textStyles';
import type { ReelGood } from './records.ts';

/**
 * Both the icon in the rows and the player's balance in the panel are looked up with this one item
 * id.
 */
const POINTS = def.ITEM_LINE_REWARD_SCORE;

const RED = 0xfd3f3f;

/**
 * The path ends at the good's id in the player's record, and `times` is the fallback for a good
 * with no entry. A stored 0 stays 0, and that is what marks a good as sold out.
 */
const leftOf = ({ id, data, times }: ReelGood): number =>
  kuser.remote.fetch<string>(`activity.${data}.record.shops.${id}.count`, times) as number;

/** @namespace global */
export class IrLineRewardShopItem extends row<ReelGood>()('WidgetStoreItemList') {
  constructor() {
    super();
    Object.assign(this.lbSoldOut, { text: str('lbSoldOut'), textColor: RED });
    tap(this.btnBuy, () => this.choose());
  }

  override dataChanged(): void {
    const { data } = this;
    const [item, count] = data.reward[0];
    const { name, quality, desc = '' } = table.get('item', item);
    // The rows reuse a skin that has marks for which a ReelGood holds no data, so all three are
    // put out.
    for (const mark of [this.imSale, this.imHot, this.imDot]) mark.visible = false;
    this.imgIcon.source = getIcon(table.get('item', POINTS).mIcon);
    this.widgetItem.setData(item, count);
    this.lbName.text = name;
    setItemQualityColor(this.lbName, quality);
    this.lbDesc.text = desc;
    // Only the first price counts. The icon comes from POINTS and not from `price[0][0]`, so goods
    // are expected to be priced in points.
    this.lbCost.text = `${data.price[0][1]}`;
    // Button and label are opposites: one of them shows, never both.
    const isLeft = leftOf(data) > 0;
    this.btnBuy.visible = isLeft;
    this.lbSoldOut.visible = !isLeft;
  }

  private choose(): void {
    const { data } = this;
    const [item, pile] = data.reward[0];
    const [points, price] = data.price[0];
    // The callback names `question` while it is still being made. That works because it runs only
    // after a purchase is confirmed, when the constant has its value.
    const question = new PanelMaterialShopItemInfo2(
      ...([item, points, price] as const),
      (count) => {
        // The whole number is checked at once: at a price of 80, two pieces need 160. If the check
        // fails, nothing is asked and the question stays open for a smaller number.
        if (!checkItemCost(points, price * count, question)) return;
        const args = { type: 'shop', shopId: data.id, count };
        requestOnce(route.claimActivity, { actId: data.data, args }, ({ code }) => {
          // A reply with a code plays no sound, but the question closes either way.
          if (!code) playBought();
          question.close();
        });
      },
      leftOf(data),
      pile,
    );
    director.scene.push(question);
  }
}

/** @namespace campaign */
export class PanelLineRewardShop extends panel('PanelLineRewardShop', { tapOutsideClose: true }) {
  constructor(private readonly activity: number) {
    super();
  }

  override onCreate(): void {
    const { activity, imCostIcon, lbCostName, lbMine, ls } = this;
    const { name, mIcon } = table.get('item', POINTS);
    tap(this.bnClose, () => this.close());
    imCostIcon.source = getIcon(mIcon);
    lbCostName.text = `${name}:`;
    this.bind(kuser.inventory.getItemClass(POINTS).cntSrc, lbMine);
    ls.itemRenderer = IrLineRewardShopItem;
    // An activity without goods gives an empty list.
    ls.data = Object.values(table.getGroup('slotShopActivity', activity) ?? {});
  }
}
