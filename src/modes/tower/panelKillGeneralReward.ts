/** @namespace killGeneral */
import type { TowerLine } from '#battle/prelude/tower';
import type { ItemTap } from '#engine/lists/list';
import { row, widget } from '#engine/skins/skinned';
import { getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { TabPageManager } from '#ui/tabs/tabPageManager';
import { itemTap, tap } from '#ui/tap';
import { HoverItem } from '#ui/tooltips/hoverItem';
import { setHover } from '#ui/tooltips/setHover';
import { nameItems } from '#ui/tooltips/tellOfItems';
import { ViewAgent } from '#ui/viewAgent';
import { clearedFloors } from './records.ts';

/**
 * Only floors whose number divides by this are listed on either tab.
 */
const GIFT = 5;
/**
 * Height of a row and the gap between two, as scrollToLast reckons with them. They must agree with
 * the skins, or the list stops at the wrong place.
 */
const ROW = 165;
const GAP = 5;
/** The list is measured by then. */
const MEASURED = 100;

interface Floor {
  id: TowerLine;
  layer: number;
}

/**
 * An empty array vanishes in flatMap, so this filters and maps in one pass: of layers 1 to 10 only
 * 5 and 10 remain.
 */
const floorsOf = (id: TowerLine): Floor[] =>
  Object.values(table.getGroup('killGeneral', id) ?? {}).flatMap(({ layer }) => (layer % GIFT ? [] : { id, layer }));

/** What the floors of a line give: once, and each time. */
export class PanelKillGeneralReward extends panel('PanelKillGeneralReward') {
  constructor(
    private readonly line: TowerLine,
    private readonly tab: 0 | 1,
  ) {
    super();
  }

  override onCreate(): void {
    const { line, tab } = this;
    tap(this.bnClose, () => this.close());
    const pages = new TabPageManager(this.tabBar, this.viewStack);
    // Both pages take the line as their only constructor argument, and `tab` decides which of them
    // is selected at first.
    pages.addTabPage({ name: getCStr('lbFirstPass') }, TabKillGeneralFirstReward, tab === 0, null, [line]);
    pages.addTabPage({ name: getCStr('lbRewardShow') }, TabKillGeneralReward, tab === 1, null, [line]);
    pages.validNow();
  }
}

/** Begins with the last gift that the player has. */
export class TabKillGeneralFirstReward extends widget('TabKillGeneralReward') {
  private readonly agent = new ViewAgent(this);

  constructor(private readonly line: TowerLine) {
    super();
    this.lbTips.text = str('killGeneralFirstTips');
    this.lsReward.itemRenderer = WidgetKillGeneralFirstReward;
    this.lsReward.data = floorsOf(line);
  }

  /**
   * The scroll has to wait, since scrollToLast reads the height of the scroller.
   */
  onCreate(): void {
    this.agent.setTimeout(this.scrollToLast, this, MEASURED);
  }

  private scrollToLast(): void {
    const floors = floorsOf(this.line);
    // Counts rows, not floors: with 12 floors cleared, the rows for 5 and 10 give 2.
    const claimed = floors.filter(({ layer }) => layer <= clearedFloors(this.line)).length;
    // There is one gap fewer than there are rows: three rows take 3 * 165 + 2 * 5 = 505.
    const heightOf = (rows: number) => ROW * rows + GAP * (rows - 1);
    // The furthest that the list can scroll; 0 when all rows fit into the view.
    const most = Math.max(0, heightOf(floors.length) - this.sc.height);
    // Skips the rows before the last claimed one. With 2 claimed it scrolls by heightOf(1) = 165,
    // which leaves just the gap above the second row. With none or one claimed the list stays at
    // the top, and near the end `most` holds it back.
    this.sc.scrollV = claimed > 1 ? Math.min(heightOf(claimed - 1), most) : 0;
  }
}

export class TabKillGeneralReward extends widget('TabKillGeneralReward') {
  constructor(line: TowerLine) {
    super();
    this.lbTips.text = str('killGeneralTips');
    this.lsReward.itemRenderer = WidgetKillGeneralReward;
    this.lsReward.data = floorsOf(line);
  }
}

/**
 * A reward cell sees nothing but its own data, so the state of the floor travels with each reward.
 */
interface FirstReward {
  claimed: boolean;
  reward: ItemCount;
}

/** @namespace global */
export class WidgetKillGeneralFirstReward extends row<Floor>()('WidgetKillGeneralReward') {
  constructor() {
    super();
    this.lsReward.itemRenderer = WgtKillGeneralReward;
    // The list items are wrapped as FirstReward, so the tooltip has to reach into `reward` for the
    // first element.
    itemTap(this.lsReward, ({ item, itemRenderer }: ItemTap<FirstReward>) =>
      setHover(itemRenderer, new HoverItem(item.reward[0])),
    );
  }

  override dataChanged(): void {
    const { id, layer } = this.data;
    // The floor itself counts: layer 10 is claimed once 10 floors are cleared, not at 9.
    const claimed = layer <= clearedFloors(id);
    const { firstRewardShow = [] } = table.getFromGroup('killGeneral', id, layer);
    // Every other row gets a background, beginning with the first, whose index is 0.
    this.imBg.visible = this.itemIndex % 2 === 0;
    this.imClaimed.visible = claimed;
    this.lbCount.text = str('killGeneralLayer', layer);
    this.lsReward.data = firstRewardShow.map((reward): FirstReward => ({ claimed, reward }));
  }
}

/** @namespace global */
export class WgtKillGeneralReward extends row<FirstReward>()('WgtKillGeneralReward') {
  override dataChanged(): void {
    const { claimed, reward } = this.data;
    this.wgtReward.setData(...reward);
    this.imTaken.visible = claimed;
  }
}

/** @namespace global */
export class WidgetKillGeneralReward extends row<Floor>()('WidgetKillGeneralReward') {
  constructor() {
    super();
    this.lsReward.itemRenderer = WidgetItemExReward2;
    nameItems(this.lsReward);
  }

  /**
   * Rows are recycled by data, so everything that depends on the floor is set here and only the
   * renderer in the constructor.
   */
  override dataChanged(): void {
    const { id, layer } = this.data;
    this.imBg.visible = this.itemIndex % 2 === 0;
    this.lbCount.text = str('killGeneralLayer', layer);
    this.lsReward.data = table.getFromGroup('killGeneral', id, layer).rewardShow;
  }
}
