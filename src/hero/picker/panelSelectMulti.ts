/**
 * The player chooses up to so many units of what he owns. Who opens the panel hears their sids by `setRetCall`, one for each
 * unit, when he closes it by its button.
 *
 * @namespace campaign
 */
import type { Box } from '#engine/display/box';
import type { ItemTap } from '#engine/lists/list';
import { getCStr } from '#framework/lookups';
import { table } from '#framework/table';
import { sortHero } from '#items/bag/sorting';
import { WidgetItemAll3 } from '#items/cells/ownedCells';
import { panel } from '#ui/panel';
import { itemTap, tap } from '#ui/tap';
import { withNote } from '#ui/texts/withNote';
import type { Thing } from '../bag/pages.ts';
import { Picked } from '../bag/widgetInventorySelect.ts';
import { countSids } from '../costs/countSids.ts';
import type { Used } from '../own/spendable.ts';
import { kinds, type PickedKind } from './kinds.ts';
import type { Cells, Unit } from './severalPicker.ts';
import { toItemDisplayList as split, unitsOf } from './units.ts';

/** Each stack as the bag would show it. */
export const toItemDisplayList = split;

interface Request {
  type: PickedKind;
  /** records of the bag */
  itemList: readonly Unit[];
  /** who is chosen already: a sid for each unit */
  selectSids: readonly string[];
  /** units that somebody else holds */
  skipSids?: Used;
  /** so many at most */
  need: number;
}

const LEAST_CELLS = 30;

const padded = (units: Cells): Cells => [
  ...units,
  ...new Array<null>(Math.max(0, LEAST_CELLS - units.length)).fill(null),
];

export class PanelSelectMulti extends panel('PanelSelectHero', { bottom: 0 }) {
  readonly type: PickedKind;
  readonly need: number;
  /** how many units of each record are chosen */
  selectSids: Record<string, number>;
  /** a cell for each unit */
  readonly itemList: readonly Unit[];
  showList: Cells = [];
  lastSelectIndices: readonly number[] = [];
  titleTx = '';

  /** The last two are for heroes only. */
  constructor(
    { type, itemList, selectSids, skipSids = {}, need }: Request,
    reverse = false,
    order: (a: Unit, b: Unit) => number = sortHero,
  ) {
    super();
    this.type = type;
    this.need = need;
    this.selectSids = countSids(selectSids);
    const units = unitsOf(itemList, (record) => record, skipSids);
    if (type === Picked.hero) this.itemList = reverse ? units.sort(order).reverse() : units.sort(order);
    else {
      const single = units.map((unit) => ({ ...unit, cnt: 1 }));
      this.itemList = toItemDisplayList(single.sort((a, b) => kinds[type].order(a as Thing, b as Thing)));
    }
  }

  override onCreate(): void {
    const isHero = this.type === Picked.hero;
    this.currentState = isHero ? 'hero' : 'normal';
    this.titleTx = getCStr(...kinds[this.type].title);
    this.lsItem.itemRenderer = WidgetItemAll3;
    this.lsItem.multiple = true;
    this.widgetInfo.setData(this.type);
    this.widgetInfo.gpShowWear.visible = false;
    if (isHero) {
      for (const [country, tab] of this.selectHero.children.entries())
        tap(tab as Box, () => this.showCountry(country, tab as Box));
    }
    itemTap(this.lsItem, this.onTapCell, this);
    tap(this.bnClose, () => this.setRetVal(this.chosen)); // it closes by itself
    this.show(this.itemList);
  }

  private show(units: Cells): void {
    this.showList = padded(units);
    this.sc.stop();
    this.lsItem.data = this.showList;
    this.sc.scrollV = 0;
    const rest = { ...this.selectSids };
    this.accept(this.showList.flatMap((unit, i) => (unit && rest[unit.sid]-- > 0 ? i : [])));
    this.showCell(this.showList[this.lastSelectIndices[0]]);
  }

  private accept(indices: readonly number[]): void {
    this.lastSelectIndices = indices;
    this.lsItem.selectedIndices = indices;
  }

  /** The list has marked or unmarked the cell already. */
  private onTapCell({ item: unit }: ItemTap<Unit | null>): void {
    const { selectedIndices } = this.lsItem;
    if (!unit || selectedIndices.length > this.need) this.accept(this.lastSelectIndices);
    else {
      this.lastSelectIndices = selectedIndices;
      this.showCell(unit);
    }
  }

  private showCell(unit: Unit | null | undefined): void {
    const { widgetInfo } = this;
    this.lbTitle.text = withNote(this.titleTx, `(${this.lastSelectIndices.length}/${this.need})`);
    if (unit) widgetInfo.onSelect(unit as Thing);
    else widgetInfo.hideUI();
    widgetInfo.setButtonAllVisalbe(false);
    widgetInfo.bnTap.visible = false;
  }

  /** In the order of their cells. */
  private get chosen(): string[] {
    return [...this.lastSelectIndices].sort((a, b) => a - b).map((index) => (this.showList[index] as Unit).sid);
  }

  /** The first tab shows everybody. Whoever is not to be seen any more is not chosen any more either. */
  private showCountry(country: number, tab: Box): void {
    this.selectItemImg.x = tab.x;
    this.selectSids = countSids(this.chosen);
    const isFrom = ({ cid }: Unit) => !country || table.get('unit', cid, null)?.country === country;
    this.show(this.itemList.filter(isFrom));
  }
}
