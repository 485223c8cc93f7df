/** @namespace sevenCarnival */
import { str } from '#framework/strings';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { tellOfItems } from '#ui/tooltips/tellOfItems';

/** What lies in a chest that cannot be opened now. */
export class ChestPreview extends panel('PanelReward', { zOrder: Z.FRONT }) {
  constructor(reward: readonly ItemCount[], tips: string, isClaimed: boolean) {
    super();
    this.lbTips.text = tips;
    this.imClaimed.visible = isClaimed;
    this.imNoClaim.visible = !isClaimed;
    this.lsBoxReward.itemRenderer = WidgetItemExReward2;
    this.lsBoxReward.data = reward;
    tellOfItems(this.lsBoxReward);
  }
}

/** The same for a row of milestones. The text of `key` is filled with the progress that it asks for. */
export class PanelReward2 extends ChestPreview {
  constructor(
    { reward, progress }: { reward: readonly ItemCount[]; progress: number | string },
    isClaimed: boolean,
    key = 'lbScoreLimit',
  ) {
    super(reward, str(key, progress), isClaimed);
  }
}
