/** @namespace misc */
import type { Parts } from '#engine/skins/parts';
import { str_t } from '#framework/strings';
import { ScaleMode, Z } from '../layers.ts';
import { itemTap, tap } from '../tap.ts';
import { HoverItem } from '../tooltips/hoverItem.ts';
import { setHover } from '../tooltips/setHover.ts';
import { awardToItem, type ShownAward } from '../util/awards.ts';
import type { ItemCount } from '../util/items.ts';
import { View } from '../view.ts';

export interface PanelBoxCom extends Parts<'PanelBox'> {}

/** What is in a chest, and whether it was claimed. */
export class PanelBoxCom extends View {
  private readonly items: ShownAward[];

  constructor(reward: readonly ItemCount[], claimed: boolean, strId: string, ...args: unknown[]) {
    super({ skin: 'PanelBox', zOrder: Z.FRONT, scaleMode: ScaleMode.AUTO, mask: true, tapOutsideClose: true });
    str_t(this.lbTips, strId, ...args);
    this.items = awardToItem(reward);
    this.imClaimed.visible = claimed;
    this.imNoClaim.visible = !claimed;
  }

  override onCreate(): void {
    this.lsBoxReward.itemRenderer = 'inventory.WidgetItem';
    this.lsBoxReward.data = this.items;
    tap(this.bnClose, this.close, this);
    itemTap(this.lsBoxReward, ({ item, itemRenderer }) => {
      setHover(itemRenderer, new HoverItem((item as ShownAward).cid));
    });
  }
}
