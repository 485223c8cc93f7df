/** @namespace global */
import { row } from '#engine/skins/skinned';
import { tween } from '#engine/tween';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { getIcon } from '#ui/icons';
import { alert } from '#ui/messages/prompts';
import { tap } from '#ui/tap';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { HoverItem } from '#ui/tooltips/hoverItem';
import { setHover } from '#ui/tooltips/setHover';
import { boughtOf, type HideShopRow, listPriceOf, offer, priceOf } from './offers.ts';

/** Names are darker there. */
const ON_PAPER = 2;

/** Chinese tells what is left of the price in tenths, everybody else what is taken off. */
function discountText({ discount }: HideShopRow, granted: number): string {
  // Both factors are multiplied before rounding to whole hundredths. Goods at 0.9 with 0.7 granted
  // cost 0.63 of the price: 6.3 tenths in Chinese, 37 percent off elsewhere.
  if (pub.language === pub.Language.zh_cn) return str('lbNewYearAgio1', Math.round(100 * discount * granted) / 10);
  return str('lbDiscountEn', Math.round(100 - 100 * discount * granted));
}

export class IrSecretMerchantItem extends row<HideShopRow>()('IrSecretMerchantItem') {
  constructor() {
    super();
    // The item is read from data at the moment of the tap, because the constructor runs before the
    // line has any data and the data may change later.
    tap(this.wgtItem, () => setHover(this.wgtItem, new HoverItem(this.data.fixReward[0][0])));
    tap(this.bnBuy, this.buy, this);
  }

  override dataChanged(): void {
    const { data } = this;
    const [[item, count]] = data.fixReward;
    const { name, quality } = table.get('item', item);
    const current = offer();
    // What has been bought counts per group and id and is 0 when nothing is recorded. The buy
    // button and the sold-out sign below exclude each other.
    const isLeft = boughtOf(data, current) < data.stock;
    this.wgtItem.setData(item, count);
    this.lbName.text = name;
    setItemQualityColor(this.lbName, quality, ON_PAPER);
    this.imCostIcon.source = getIcon(table.get('item', data.cost[0]).mIcon);
    this.lbPriceOrigin.text = str('lbPriceOrigin', num2str(listPriceOf(data)));
    this.lbPrice.text = str('lbPriceNow', num2str(priceOf(data, current)));
    this.lbDiscount.text = discountText(data, current.discount ?? 1);
    this.lbVip.text = data.VIP ? str('lbVipNeed', data.VIP) : '';
    this.bnBuy.visible = isLeft;
    this.imSoldOut.visible = !isLeft;
  }

  private buy(): void {
    const { group, id, VIP } = this.data;
    // Too low a VIP level ends here without a request; the prompt is given the way to the recharge
    // instead.
    if (kuser.remote.fetch('vip', 0) < VIP) {
      alert(() => dispatchEvent(def.OPEN_RECHARGE), null, code.VIP_NOET_ENOUGH);
      return;
    }
    // The row itself is the same after buying; only the count in the player's document differs. So
    // the line is redrawn by hand, and only when the reply has no error code.
    requestOnce(route.buyHideShop, { group, id }, (reply) => !reply.code && this.dataChanged());
  }

  /** The price falls before the player's eyes. */
  playDiscountChangeAnim(): void {
    const { lbDiscount, data } = this;
    // The line already shows the lowered discount. It is kept as the final text while the discount
    // without the merchant's grant is put in its place; the two are swapped at alpha 0, where the
    // change cannot be seen.
    const now = lbDiscount.text;
    lbDiscount.text = discountText(data, 1);
    tween(lbDiscount)
      .to({ scaleX: 2, scaleY: 2 }, 200)
      .to({ alpha: 0 }, 100)
      .set({ text: now })
      .to({ alpha: 1 }, 100)
      .to({ scaleX: 1, scaleY: 1 }, 200);
  }
}
