/**
 * The base of panels in which several units are chosen. The chosen set lives apart from the cells that show it, so that a
 * filter forgets nobody.
 */
import type { Box } from '#engine/display/box';
import { Collection } from '#engine/lists/collection';
import type { ItemTap, List } from '#engine/lists/list';
import type { Scroller } from '#engine/lists/scroller';
import { kuser } from '#framework/kuser';
import type { Listed } from '#items/records';
import { itemTap, tap } from '#ui/tap';
import { View } from '#ui/view';
import type { Used } from '../own/spendable.ts';
import { WidgetHeroSelect, WidgetItemSelect } from './severalCells.ts';
import { unitsOf } from './units.ts';

export type Unit = Listed;
export type Cells = readonly (Unit | null)[];

const LEAST_CELLS = 30;

const padded = (units: Cells, count: number): Cells => [
  ...units,
  ...new Array<null>(Math.max(0, count - units.length)).fill(null),
];

/** A cell for each unit that is left: those chosen before come first, in the order in which they were found. */
export function chosenFirst(
  records: readonly Unit[],
  chosen: Used,
  order: (a: Unit, b: Unit) => number,
  taken: Used = {},
): Unit[] {
  const used = { ...taken };
  for (const [sid, units] of Object.entries(chosen)) used[sid] = (used[sid] ?? 0) + units;
  const before = records.flatMap((record) => new Array<Unit>(chosen[record.sid] ?? 0).fill(record));
  return [...before, ...unitsOf(records, (record) => record, used).sort(order)];
}

export class SeveralPicker extends View {
  declare readonly lsItem: List;
  declare readonly scItem: Scroller;
  declare readonly lsSelect: List;
  declare readonly btnConfirm: Box;

  /** how many units of each record are chosen */
  selectSids: Record<string, number> = {};
  showDatas: Cells = [];
  private marks: readonly number[] = [];
  private readonly row = new Collection<Unit | null>();

  /** So many places for chosen ones are always there. */
  protected places = 5;

  /** He cannot be marked, or unmarked; it says itself why. */
  protected refuses(_unit: Unit, _isNew: boolean): boolean {
    return false;
  }

  protected setUpLists(): void {
    this.lsItem.itemRenderer = WidgetItemSelect;
    this.lsItem.multiple = true;
    this.lsSelect.itemRenderer = WidgetHeroSelect;
    this.lsSelect.data = this.row;
    itemTap(this.lsItem, this.onTapUnit, this);
    tap(this.btnConfirm, this.confirm, this);
  }

  protected show(units: Cells): void {
    this.showDatas = padded(units, LEAST_CELLS);
    this.scItem.stop();
    this.lsItem.data = this.showDatas;
    this.scItem.scrollV = 0;
    const unmarked = { ...this.selectSids };
    this.mark(this.showDatas.flatMap((unit, i) => (unit && unmarked[unit.sid]-- > 0 ? i : [])));
    this.showChosen();
  }

  private mark(indices: readonly number[]): void {
    this.marks = indices;
    this.lsItem.selectedIndices = indices;
  }

  /** The list has marked or unmarked the cell already. */
  private onTapUnit({ item: unit, itemIndex }: ItemTap<Unit | null>): void {
    const { selectSids, marks } = this;
    const isNew = !marks.includes(itemIndex);
    if (!unit || this.refuses(unit, isNew)) {
      this.mark(marks);
      return;
    }
    selectSids[unit.sid] = (selectSids[unit.sid] ?? 0) + (isNew ? 1 : -1);
    this.marks = this.lsItem.selectedIndices;
    this.showChosen();
  }

  /** A sid for each unit, those of a record together. */
  protected get chosen(): string[] {
    return Object.entries(this.selectSids).flatMap(([sid, units]) => new Array<string>(units).fill(sid));
  }

  private showChosen(): void {
    const units = this.chosen.map((sid) => kuser.inventory.getItem(sid) as Unit);
    change(this.row, padded(units, this.places));
  }

  private confirm(): void {
    this.setRetVal(this.chosen);
    this.close();
  }
}

/** Draws only what differs. */
function change<T>(row: Collection<T>, items: readonly T[]): void {
  const old = row.items;
  const shorter = Math.min(old.length, items.length);
  let same = 0;
  while (same < shorter && old[same] === items[same]) same++;
  let end = 0;
  while (end < shorter - same && old.at(-1 - end) === items.at(-1 - end)) end++;
  for (let i = old.length - end - 1; i >= same; i--) row.removeAt(i);
  for (let i = same; i < items.length - end; i++) row.add(items[i], i);
}
