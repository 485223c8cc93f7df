/** @namespace adventure */
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { buyCard, cardPrice, cardRow } from './offers.ts';
import { EXPLORE_CARD } from './records.ts';

const CELL = 0.76;

/** What the explore card gives at once, for who does not look for it among the cards. */
export class PanelExploreCardNotice extends panel('PanelExploreCardNotice', { tapOutsideClose: true }) {
  override onCreate(): void {
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    this.lsReward.data = cardRow(EXPLORE_CARD).rewardNow.map(([id, count]) => [id, count, CELL]);
    this.bnBuy.text = cardPrice(EXPLORE_CARD);
    tap(this.bnBuy, () => {
      buyCard(EXPLORE_CARD);
      this.close();
    });
  }
}
