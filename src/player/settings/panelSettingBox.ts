/** @namespace setting */
import { port } from '#engine/port';
import type { Parts } from '#engine/skins/parts';
import { str } from '#framework/strings';
import { ScaleMode, Z } from '#ui/layers';
import { tap, tapOnce } from '#ui/tap';
import type { ItemCount } from '#ui/util/items';
import { View } from '#ui/view';
import { showRewards } from './rewards.ts';

/** Shows what the player has got: `inventory.postReward`. */
export const postReward = port((_reward: readonly ItemCount[]): void => {});

/**
 * Merged with the class of the same name, this gives `lbText`, `lsReward` and the buttons their
 * types; it adds nothing at run time.
 */
export interface PanelSettingBox extends Parts<'PanelSettingBox'> {}

/** What a gift code brings. */
export class PanelSettingBox extends View {
  constructor(private readonly reward: readonly ItemCount[]) {
    super({ skin: 'PanelSettingBox', zOrder: Z.FLOAT, mask: true, scaleMode: ScaleMode.AUTO });
  }

  override onCreate(): void {
    this.lbText.text = str('KeyCodeText');
    showRewards(this.lsReward, this.reward);
    tap(this.bnClose, this.close, this);
    // Only this button hands the reward on to `postReward`; `bnClose` just closes the box. It
    // takes a single tap, since a second one would post the same reward again.
    tapOnce(this.bnSure, () => {
      postReward(this.reward);
      this.close();
    });
  }
}
