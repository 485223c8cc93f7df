/** @namespace campaign */
import { table } from '#framework/table';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { getQuestAward } from '#ui/common/rewards';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import type { ItemCount } from '#ui/util/items';

declare module '#framework/tables' {
  interface Tables {
    questBasicSign: { desc: string; fixedReward?: readonly ItemCount[]; reward: readonly number[] };
  }
}

/** What a number of signed days brings. */
export class PanelReward extends panel('PanelReward', { zOrder: Z.FRONT }) {
  constructor(key: string | number, claimState: number) {
    super();
    const row = table.get('questBasicSign', key);
    this.lbTips.text = row.desc;
    this.imClaimed.visible = claimState < 0;
    this.imNoClaim.visible = claimState >= 0;
    this.lsBoxReward.itemRenderer = WidgetItemExReward2;
    this.lsBoxReward.data = getQuestAward(row).map(([id, count]) => [Number(id), count]);
    tellOfItems(this.lsBoxReward);
  }
}
