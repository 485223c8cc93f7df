/** @namespace store */
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { CountedPurchase, describeWare } from './countedPurchase.ts';

/** Asks how many of anything, and leaves the buying to whoever opened it. */
export class PanelMaterialShopItemInfo2 extends panel(
  'PanelMaterialShopItemInfo',
  { zOrder: Z.FRONT, tapOutsideClose: true },
  CountedPurchase,
) {
  constructor(
    private readonly item: number,
    private readonly costItem: number,
    private readonly price: number,
    private readonly buyCall: (count: number) => unknown,
    private readonly limit = Number.POSITIVE_INFINITY,
    /** what one purchase gives */
    private readonly pile = 1,
  ) {
    super();
  }

  override onCreate(): void {
    this.wgtItem.setData(this.item, this.pile);
    describeWare(this, this.item);
    this.setUpCount([this.costItem, this.price], this.limit);
  }

  protected override wholeOf(): number {
    return 0;
  }

  protected override buy(count: number): void {
    this.buyCall(count);
  }
}
