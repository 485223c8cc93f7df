/** The shelves of a shop, and the goods on them. */
import type { ItemTap } from '#engine/lists/list';
import { row } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { exact } from '#framework/helpers/numbers';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { getIcon } from '#ui/icons';
import { itemTap } from '#ui/tap';
import { buyGood } from './buyGood.ts';
import type { Good } from './goods.ts';

/** Chinese tells the tenths that are paid, everybody else what is off. */
function discountText(rate: number): string {
  // A rate of 0.8 becomes 8 here, and "20%off" in the line below.
  if (pub.language === pub.Language.zh_cn) return str('lbNewYearAgio1', exact(rate * 10));
  return `${exact(100 - 100 * rate)}%off`;
}

const SWING = 6;

/** @namespace global */
export class IrStoreItem extends row<Good>()('IrStoreItem') {
  /**
   * What this cell showed last, kept to notice that a good has just become fewer.
   */
  private shown?: Good;

  override dataChanged(): void {
    // Compared before `shown` is overwritten. A cell that is handed a different good does not
    // swing, since shop and id must match.
    if (this.shown && isLess(this.data, this.shown)) this.swing();
    this.shown = this.data;
    // The defaults stand for a good without that limit or reduction: a discount of 1 is the full
    // price, and `times` counts only where a limit exists.
    const { reward, limit, times = 0, discount = 1, costn } = this.data;
    const adv = 'adv' in this.data && this.data.adv;
    const corpsLv = 'corpsLv' in this.data ? this.data.corpsLv : undefined;
    const isSoldOut = limit !== undefined && times < 1;
    const isFree = !adv && costn === 0;
    // Sold out wins over free, so a free good that has been taken no longer looks available; the
    // dot below follows the same rule.
    this.currentState = isSoldOut ? 'soldOut' : isFree ? 'free' : 'onSale';
    this.wgItem.setData(...reward);
    this.showPrice(adv, isFree);
    this.imSoldOut.visible = isSoldOut;
    this.imDot.visible = isFree && !isSoldOut;
    this.lbTimes.text = limit !== undefined && !isSoldOut && !adv ? str('lbBuyTimesLimit', times) : '';
    this.gpDiscount.visible = discount < 1;
    if (discount < 1) this.lbDiscount.text = discountText(discount);
    this.gpCorps.visible = !!corpsLv;
    if (corpsLv) this.lbCorps.text = str('lbShopCorpsLv', corpsLv);
  }

  /** It has just been bought. */
  private swing(): void {
    // Out to one side, across to the other and back to 0: 60, 120 and 60 ms, so the tag ends
    // upright.
    tween(this.gpTag)
      .to({ angle: SWING }, 60, 'sineOut')
      .to({ angle: -SWING }, 120, 'sineInOut')
      .to({ angle: 0 }, 60, 'sineIn');
  }

  private showPrice(adv: boolean, isFree: boolean): void {
    const { costid, costn } = this.data;
    this.imAdv.showing = adv;
    this.lbCost.showing = !adv;
    // The currency icon appears only beside a real price; an advert hides the label as well, while
    // a free good keeps it for its text.
    this.imCost.showing = !adv && !isFree;
    this.lbCost.text = isFree ? str('lbAdvFree') : num2str(costn);
    if (!isFree) this.imCost.source = getIcon(table.get('item', costid).mIcon);
  }
}

/** The same good, of which fewer are left. */
const isLess = (now: Good, before: Good): boolean =>
  now.shop === before.shop && now.id === before.id && (now.times ?? 0) < (before.times ?? 0);

/**
 * Length of one shelf's slide. The store panel also reckons with it to know when the old shelves
 * have gone.
 */
export const SLIDE_MS = 180;

/** @namespace global */
export class IrStoreItemList extends row<readonly Good[]>()('IrStoreItemList') {
  constructor() {
    super();
    this.ls.itemRenderer = IrStoreItem;
    itemTap(this.ls, ({ item }: ItemTap<Good>) => buyGood(item));
  }

  override dataChanged(): void {
    this.ls.data = this.data;
  }

  /** Where it belongs, whatever was on its way. */
  rest(): void {
    // Without removing the tween first, a slide still running would move the shelf away from 0
    // again.
    removeTweens(this.ls);
    this.ls.x = 0;
  }

  /** From so many widths beside the shelf to so many others. */
  slide(from: number, to: number, wait: number): void {
    const { ls, width } = this;
    removeTweens(ls);
    // Placed before the wait, so a shelf coming from the right stays beside the panel until its
    // turn. At a width of 600, `slide(1, 0, 60)` holds it at 600 for 60 ms and then brings it to
    // 0.
    ls.x = from * width;
    tween(ls)
      .wait(wait)
      .to({ x: to * width }, SLIDE_MS, to ? 'quadIn' : 'quadOut');
  }
}
