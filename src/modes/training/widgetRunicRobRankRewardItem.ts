/** @namespace rob */
import { row } from '#engine/skins/skinned';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import '#ui/heads/widgetRankFlag';
import { nameItems } from '#ui/tooltips/tellOfItems';
import { showPlaces } from '../showPlaces.ts';
import type { PrizeRow } from './ladders.ts';

export class WidgetRunicRobRankRewardItem extends row<PrizeRow>()('WidgetRunicRobRankRewardItem') {
  constructor() {
    super();
    // Set once for the life of the row, before the first `dataChanged` fills the list.
    this.lsData.itemRenderer = WidgetItemExReward2;
    nameItems(this.lsData);
  }

  override dataChanged(): void {
    const { from, to, fixReward } = this.data;
    // Rows 0, 2 and 4 show the background and rows 1 and 3 do not. It is set with each change of
    // data, so a row used again at another place is right too.
    this.imBg.visible = this.itemIndex % 2 === 0;
    this.lsData.data = fixReward;
    showPlaces(this, from, to);
  }
}
