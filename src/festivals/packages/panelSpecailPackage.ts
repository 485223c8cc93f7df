/** @namespace campaign */
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { doPay } from '#player/purchase/doPay';
import { getPayCdataByIds } from '#ui/costs/prices';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { isFree } from './records.ts';
import { claimFree, leftOf, type PackageCell, priceTextOf } from './sale.ts';

/** What is in a package, before it is bought. */
export class PanelSpecailPackage extends panel('PanelSpecailPackage') {
  constructor(
    private readonly cell: PackageCell,
    /** what the purchase is called in the books */
    private readonly entry: string,
  ) {
    super();
  }

  override onCreate(): void {
    // A row may lack both; the title is then empty and the list has no entries.
    const { desc = '', rewards = [] } = this.cell.cdata;
    this.lbTitle.text = desc;
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    this.lsReward.data = rewards;
    this.btnBuy.text = priceTextOf(this.cell.cdata);
    tap(this.btnBuy, this.buy, this);
    tap(this.bnClose, () => this.close());
  }

  private buy(): void {
    const { cell, entry } = this;
    const { actId, cdata } = cell;
    // Looked at again, as the count may have changed while the pop-up stood open.
    if (leftOf(cell) <= 0) return;
    // Undefined if the row's ids lead to no price. The package is then neither claimed nor paid
    // for, and the pop-up just closes. The charge type joins activity and package, so package 2 of
    // activity 50 gives `50_2`.
    const price = getPayCdataByIds(cdata.chargeId ?? []);
    if (isFree(cdata)) claimFree(cell);
    else if (price) doPay({ payId: price.id, chargeType: `${actId}_${cdata.id}`, entry });
    this.close();
  }
}
