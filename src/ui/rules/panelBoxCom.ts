/** @namespace misc */
import { str_t } from '#framework/strings';
import { nameItems } from '#ui/tooltips/tellOfItems';
import { awardToItem, type ShownAward } from '../costs/awards.ts';
import { Z } from '../layers.ts';
import { panel } from '../panel.ts';
import type { ItemCount } from '../rows/items.ts';

/** What is in a chest, and whether it was claimed. */
export class PanelBoxCom extends panel('PanelBox', { zOrder: Z.FRONT, tapOutsideClose: true }) {
  private readonly items: ShownAward[];

  constructor(reward: readonly ItemCount[], claimed: boolean, strId: string, ...args: unknown[]) {
    super();
    str_t(this.lbTips, strId, ...args);
    // Awards that do not exist are dropped here: [1, 5], [-1, 1] and [2, 1] leave two rows, so a
    // row's index counts in this list and not in `reward`.
    this.items = awardToItem(reward);
    this.imClaimed.visible = claimed;
    this.imNoClaim.visible = !claimed;
  }

  /**
   * Runs when the scene takes the view in, after the constructor, so `items` is ready by then.
   */
  override onCreate(): void {
    this.lsBoxReward.itemRenderer = 'inventory.WidgetItem';
    this.lsBoxReward.data = this.items;
    nameItems(this.lsBoxReward);
  }
}
