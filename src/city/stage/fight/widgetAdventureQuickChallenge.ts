/** @namespace global */
import { row } from '#engine/skins/skinned';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import type { ItemCount } from '#ui/rows/items';

/**
 * Hidden items have already been filtered out by the panel that makes these entries.
 */
export interface SweptStage {
  name: string;
  reward: readonly ItemCount[];
}

/** What a stage has brought that was won in passing. */
export class WidgetAdventureQuickChallenge extends row<SweptStage>()('WidgetAdventureQuickChallenge') {
  override dataChanged(): void {
    // Backgrounds alternate by position: row 0 takes list_bd_1_png, row 1 takes list_bd_2_png, row
    // 2 the first again.
    this.imBg.source = this.itemIndex % 2 ? 'list_bd_2_png' : 'list_bd_1_png';
    this.lbName.text = this.data.name;
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    this.lsReward.data = this.data.reward;
  }
}
