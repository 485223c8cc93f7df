/** The shelves of a shop, and the goods on them. */
import type { ItemTap } from '#engine/lists/list';
import { row } from '#engine/skins/skinned';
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
  if (pub.language === pub.Language.zh_cn) return str('lbNewYearAgio1', exact(rate * 10));
  return `${exact(100 - 100 * rate)}%off`;
}

export class IrStoreItem extends row<Good>()('IrStoreItem') {
  override dataChanged(): void {
    const { reward, limit, times = 0, discount = 1, costn } = this.data;
    const adv = 'adv' in this.data && this.data.adv;
    const corpsLv = 'corpsLv' in this.data ? this.data.corpsLv : undefined;
    const isSoldOut = limit !== undefined && times < 1;
    const isFree = !adv && costn === 0;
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

  private showPrice(adv: boolean, isFree: boolean): void {
    const { costid, costn } = this.data;
    this.imAdv.showing = adv;
    this.lbCost.showing = !adv;
    this.imCost.showing = !adv && !isFree;
    this.lbCost.text = isFree ? str('lbAdvFree') : num2str(costn);
    if (!isFree) this.imCost.source = getIcon(table.get('item', costid).mIcon);
  }
}

export class IrStoreItemList extends row<readonly Good[]>()('IrStoreItemList') {
  constructor() {
    super();
    this.ls.itemRenderer = IrStoreItem;
    itemTap(this.ls, ({ item }: ItemTap<Good>) => buyGood(item));
  }

  override dataChanged(): void {
    this.ls.data = this.data;
  }
}
