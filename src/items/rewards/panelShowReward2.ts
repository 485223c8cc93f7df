/** @namespace inventory */
import { awardToItemDataList } from '#ui/common/awards';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { WidgetItemEx } from '../cells/namedCells.ts';

/** Things under a title that is a picture. What is said about them takes the place of the button. */
export class PanelShowReward2 extends panel('PanelShowReward2') {
  constructor(
    private readonly award: readonly ItemCount[],
    private readonly colorTier = 1,
    private readonly titleIcon?: string,
    private readonly text = '',
  ) {
    super();
  }

  override onCreate(): void {
    const { award, colorTier, titleIcon, text, lsReward, bnOk } = this;
    lsReward.itemRenderer = WidgetItemEx;
    lsReward.data = awardToItemDataList(award, colorTier);
    tellOfItems(lsReward);
    this.imTitle.source = titleIcon;
    this.lbText.text = text;
    bnOk.visible = !text;
    tap(bnOk, () => this.close());
  }
}
