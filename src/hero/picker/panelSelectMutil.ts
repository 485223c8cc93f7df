/**
 * The player chooses several heroes who pay for something. Who opens the panel hears their sids by `setRetCall`, one for each
 * unit; without a confirmation there is no value.
 *
 * @namespace misc
 */

import type { ItemTap } from '#engine/lists/list';
import { createByName } from '#engine/registry';
import { row } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { ITEM_CLASS } from '#framework/def/items';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { sortHero } from '#items/bag/sorting';
import { WidgetItemAll } from '#items/cells/ownedCells';
import type { HeroRecord, Listed } from '#items/records';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { itemTap, tap } from '#ui/tap';
import { showMessage } from '#ui/util/prompts';
import type { View } from '#ui/view';
import '#ui/heads/heroFilters';
import { Picked } from '../bag/widgetInventorySelect.ts';
import { countSids } from '../costs/countSids.ts';
import { HeroDetailType } from '../lists/heroIdle.ts';
import type { Used } from '../own/spendable.ts';
import { kinds } from './kinds.ts';
import { unitsOf } from './units.ts';

export const SelectType = Picked;

type Unit = Listed<HeroRecord>;
type Cells = readonly (Unit | null)[];

const LEAST_CELLS = 30;
const IS_LOCKED = 32250;
const TOO_MANY = 22011;

const padded = (units: Cells, count: number): Cells => [
  ...units,
  ...new Array<null>(Math.max(0, count - units.length)).fill(null),
];

export class PanelSelectMutil extends panel('PanelSelectMutil', { scaleMode: ScaleMode.SCALE }) {
  /** The choice pays for something: a locked hero cannot be given. */
  selectAsCost = false;
  /** how many units of each record are chosen */
  readonly selectSids: Record<string, number>;
  /** a cell for each unit: those chosen before come first */
  readonly datas: Cells;
  showDatas: Cells = [];
  private lastSelectIndices: readonly number[] = [];

  constructor(
    readonly type: (typeof SelectType)[keyof typeof SelectType],
    readonly itemList: readonly Unit[],
    readonly need: number,
    readonly itemSids: readonly string[] = [],
    readonly skipSids: Used | null = null,
    reverse = false,
    order: (a: Unit, b: Unit) => number = sortHero,
  ) {
    super();
    this.selectSids = countSids(itemSids);
    const heroes = type === SelectType.hero ? itemList : [];
    const chosen = heroes.flatMap((hero) => new Array<Unit>(this.selectSids[hero.sid] ?? 0).fill(hero));
    const taken = { ...skipSids };
    for (const [sid, units] of Object.entries(this.selectSids)) taken[sid] = (taken[sid] ?? 0) + units;
    const free = unitsOf(heroes, (hero) => hero, taken).sort(order);
    this.datas = [...chosen, ...(reverse ? free.reverse() : free)];
  }

  override onCreate(): void {
    const { lsItem, lsSelect, widgetFilter, type } = this;
    this.lbTitle.text = getCStr(...kinds[type].title);
    lsItem.itemRenderer = WidgetItemSelect;
    lsItem.multiple = true;
    lsSelect.itemRenderer = WidgetHeroSelect;
    widgetFilter.visible = type === SelectType.hero;
    widgetFilter.setUpFliter(
      () => this.datas,
      (units) => this.show(units),
    );
    itemTap(lsItem, this.onTapUnit, this);
    tap(this.btnConfirm, this.confirm, this);
    this.show(this.datas);
  }

  private show(units: Cells): void {
    this.showDatas = padded(units, LEAST_CELLS);
    this.scItem.stop();
    this.lsItem.data = this.showDatas;
    this.scItem.scrollV = 0;
    const unmarked = { ...this.selectSids };
    this.mark(this.showDatas.flatMap((unit, i) => (unit && unmarked[unit.sid]-- > 0 ? i : [])));
    this.showChosen();
  }

  private mark(indices: readonly number[]): void {
    this.lastSelectIndices = indices;
    this.lsItem.selectedIndices = indices;
  }

  /** The list has marked or unmarked the cell already. */
  private onTapUnit({ item: unit, itemIndex }: ItemTap<Unit | null>): void {
    const { selectSids, lastSelectIndices, need } = this;
    const isNew = !lastSelectIndices.includes(itemIndex);
    const isLocked = !!unit && this.selectAsCost && !!unit.isLock;
    const isFull = isNew && this.chosen.length >= need;
    if (!unit || isLocked || isFull) {
      if (isLocked) showMessage(IS_LOCKED);
      else if (unit) showMessage(TOO_MANY, need);
      this.mark(lastSelectIndices);
      return;
    }
    selectSids[unit.sid] = (selectSids[unit.sid] ?? 0) + (isNew ? 1 : -1);
    this.mark(this.lsItem.selectedIndices);
    this.showChosen();
  }

  /** A sid for each unit, those of a record together. */
  private get chosen(): string[] {
    return Object.entries(this.selectSids).flatMap(([sid, units]) => new Array<string>(units).fill(sid));
  }

  private showChosen(): void {
    const units = this.chosen.map((sid) => kuser.inventory.getItem<HeroRecord>(sid) as Unit);
    this.lsSelect.data = padded(units, this.need);
  }

  private confirm(): void {
    this.setRetVal(this.chosen);
    this.close();
  }
}

/** A cell of the list of candidates. */
export class WidgetItemSelect extends WidgetItemAll {
  constructor() {
    super();
    this.skin = 'WidgetItemSelect';
  }
}

/** A chosen thing, or the place for one. */
export class WidgetHeroSelect extends row<Listed | null>()('WidgetHeroSelect') {
  protected override skinned(): void {
    tap(this.btnLookEquip, this.openDetails, this);
  }

  override dataChanged(): void {
    const { data } = this;
    this.widgetItem.visible = !!data;
    this.btnLookEquip.visible = !!data;
    this.imgAdd.visible = !data;
    if (data) this.widgetItem.data = data;
  }

  private openDetails(): void {
    const { sid, cdata } = this.data as Listed;
    if (cdata.class === ITEM_CLASS.EQUIP) director.scene.push(createByName<View>('hero2.PanelArmorDetails', sid));
    else if (cdata.class === ITEM_CLASS.Runic) dispatchEvent(def.OPEN_RUNIC_DETAIL, sid);
    else dispatchEvent(def.OPEN_HERO_DETAIL, HeroDetailType.MyHero, sid);
  }
}
