/** @namespace setting */
import { str } from '#framework/strings';
import { showRewards } from '#ui/common/showRewards';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { tapOnce } from '#ui/tap';
import { postReward } from './postReward.ts';

/** What a gift code brings. */
export class PanelSettingBox extends panel('PanelSettingBox', { zOrder: Z.FLOAT }) {
  /**
   * Nothing is shown yet: the reward is just stored until onCreate reads it.
   */
  constructor(private readonly reward: readonly ItemCount[]) {
    super();
  }

  override onCreate(): void {
    this.lbText.text = str('KeyCodeText');
    showRewards(this.lsReward, this.reward);
    // The list merely previews the reward. The pop-up and the offers that come with heroes wait
    // for this tap, which then closes the panel.
    tapOnce(this.bnSure, () => {
      postReward(this.reward);
      this.close();
    });
  }
}
