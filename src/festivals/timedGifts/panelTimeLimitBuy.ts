/** @namespace campaign */
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { getPayCurrencyByRids } from '#ui/costs/prices';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { type Gift, payFor, rewardsOf } from './gift.ts';

/** What is in one of the gifts, before it is bought. */
export class PanelTimeLimitBuy extends panel('PanelSpecailPackage') {
  constructor(private readonly gift: Gift) {
    super();
  }

  /**
   * Shows the gift as it was handed over and follows no later change of its record; whether it has
   * run out is found at the tap.
   */
  override onCreate(): void {
    const { gift, lsReward } = this;
    this.lbTitle.text = gift.row.name;
    lsReward.itemRenderer = WidgetItemExReward2Tips;
    lsReward.data = rewardsOf(gift);
    this.btnBuy.text = getPayCurrencyByRids(gift.row.rid);
    // The panel closes in either case: when the payment has been started, and when payFor() has
    // told the player that the time is over.
    tap(this.btnBuy, () => {
      payFor(gift);
      this.close();
    });
    tap(this.bnClose, () => this.close());
  }
}
