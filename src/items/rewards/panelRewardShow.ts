/** @namespace common */
import { str } from '#framework/strings';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { WidgetItemExReward2Tips } from '../cells/rewardCells.ts';

/** What lies in a box that is still closed. */
export class PanelRewardShow extends panel('PanelRewardShow', { tapOutsideClose: true }) {
  constructor(item: number, awards: readonly ItemCount[]) {
    super();
    this.lbTips.text = str('lbUseItemShow', item);
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    this.lsReward.data = awards;
  }
}
