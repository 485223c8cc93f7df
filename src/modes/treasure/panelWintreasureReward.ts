/** @namespace wintreasure */
import { table } from '#framework/table';
import { WidgetItemEx } from '#items/cells/namedCells';
import { awardToItem } from '#ui/costs/awards';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { nameItems } from '#ui/tooltips/tellOfItems';

type Pictures = Readonly<Record<number, string | undefined>>;

/** The chest of each shrine, and its name. */
export const BOXIMG: Pictures = { 2: 'DBQB-BaoX03-1_png', 4: 'DBQB-BaoX03-1_png', 6: 'DBQB-BaoX04-1_png' };
/**
 * The keys are shrine ids and match those of BOXIMG. Shrines 2 and 4 share a chest picture, so
 * only the name tells them apart.
 */
export const NAMIMG: Pictures = { 2: 'DBQB-BaoX2-TPWR_png', 4: 'DBQB-BaoX4-TPWR_png', 6: 'DBQB-BaoX6-TPWR_png' };

/** A look into a shrine. */
export class PanelWintreasureReward extends panel('PanelWintreasureReward', { zOrder: Z.PANEL }) {
  /**
   * The id of a shrine, which serves as key for both picture maps and for the questTreasure table.
   */
  constructor(private readonly boxNum: number) {
    super();
  }

  override onCreate(): void {
    const { boxNum, lsReward } = this;
    this.imChest.source = BOXIMG[boxNum];
    this.imChestName.source = NAMIMG[boxNum];
    lsReward.itemRenderer = WidgetItemEx;
    // The table is read only for an id that has a chest picture. 6 lists the reward of row 6,
    // while 3 gives no pictures and an empty list.
    const things = BOXIMG[boxNum] ? table.get('questTreasure', boxNum).fixedReward : [];
    lsReward.data = awardToItem(things, undefined, true);
    nameItems(lsReward);
    tap(this.imStatus, () => this.close());
  }
}
