/** @namespace store */
import { row } from '#engine/skins/skinned';
import { itemIds } from '#framework/def/items';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { showRewards } from '#ui/common/showRewards';
import { checkItemCost } from '#ui/costs/checkCost';
import { tap } from '#ui/tap';
import { type Gift, GiftType } from './gifts.ts';

const SMALLER = 0.9;

/** A gift that may be bought once. */
export class WidgetStoreLvVipItem extends row<Gift>()('WidgetStoreLvVipItem') {
  constructor() {
    super();
    if (pub.isLongLauage) for (const part of [this.gpOriginPrice, this.gpNow]) part.scaleX = part.scaleY = SMALLER;
    tap(this.btnBuy, this.buy, this);
  }

  override dataChanged(): void {
    const { type, v, nv, reward, price, originPrice, buyed } = this.data;
    // With v at 10, an nv of 9 locks the gift and 10 opens it; one already bought is neither,
    // whatever nv says.
    const isOpen = !buyed && nv >= v;
    this.currentState = buyed ? 'done' : isOpen ? 'open' : 'locked';
    this.lbLv.visible = type !== GiftType.vip;
    this.gpVip.visible = type === GiftType.vip;
    // Tested on this.data rather than on the type taken out above, because that narrows the union
    // and lets the compiler accept title.
    if (this.data.type === GiftType.theme) this.lbLv.text = this.data.title;
    else if (type === GiftType.vip) this.imVip.source = `vip_big_${v}_png`;
    else this.lbLv.text = str('lbShopLvGift', v);
    showRewards(this.lsReward, reward);
    this.imBuyed.visible = buyed;
    this.btnBuy.visible = this.imDot.visible = isOpen;
    this.lbNeed.visible = !buyed && !isOpen;
    this.lbNeed.text = str(type === GiftType.vip ? 'vipBuy' : 'lbStorePrevLevel', v);
    this.gpOriginPrice.showing = originPrice !== undefined;
    if (originPrice !== undefined) this.lbCostOld.text = num2str(originPrice);
    this.lbCostNew.text = num2str(price);
  }

  private buy(): void {
    // Held for the answer, which arrives later, when the row may already show another gift. The
    // purchase is marked on the gift asked for, and the row redraws only if it still shows that
    // one.
    const gift = this.data;
    if (!checkItemCost(itemIds.ITEM_DIAMOND, gift.price)) return;
    const done = ({ code }: { code: number }) => {
      // A code other than 0 is a refusal: the gift stays open to another try.
      if (code) return;
      gift.buyed = true;
      if (this.data === gift) this.dataChanged();
    };
    // Theme gifts are claimed through their activity, so they send its actid with their own id;
    // the other types carry the route to ask.
    if (gift.type === GiftType.theme) requestOnce(route.claimActivity, { actId: gift.actid, args: gift.id }, done);
    else requestOnce(gift.route, { id: gift.id }, done);
  }
}
