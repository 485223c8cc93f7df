/** @namespace dungeon */
import { ASIDE, ResultPanel } from '#battle/results/resultPanel';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { ScaleMode, Z } from '#ui/layers';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { tellOfItems } from '#ui/tooltips/tellOfItems';

/** The light has gone out: what was won until then, and how to become stronger. */
export class PanelDungeonResult2 extends panel(
  'PanelDungeonResult2',
  { zOrder: Z.PANEL, scaleMode: ScaleMode.FULL_SCREEN, sound: 0, title: 'None', bottom: 0 },
  ResultPanel,
) {
  constructor(private readonly reward: readonly ItemCount[]) {
    super();
  }

  override onCreate(): void {
    const { reward, gpReward, wgtFh, lsReward } = this;
    // Both parts are moved out of the way before the sign plays, to opposite sides, so that they
    // have somewhere to slide in from.
    this.putAside(gpReward, -ASIDE);
    this.putAside(wgtFh);
    // With nothing won the group is hidden but still takes its turn below, because the next step
    // hangs on its end.
    gpReward.visible = reward.length > 0;
    lsReward.itemRenderer = WidgetItemExReward2;
    lsReward.data = reward;
    tellOfItems(lsReward);
    // A chain: the sign, then the reward, then the other part, and at last the word that all is
    // over.
    this.playSign(false, () => {
      this.slideIn(gpReward, () => this.slideIn(wgtFh, () => this.allAnimOver()));
    });
  }
}
