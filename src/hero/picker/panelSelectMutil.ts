/**
 * The player chooses several heroes who pay for something. Who opens the panel hears their sids by `setRetCall`, one for each
 * unit; without a confirmation there is no value.
 *
 * @namespace misc
 */
import { code } from '#framework/code';
import { getCStr } from '#framework/lookups';
import { sortHero } from '#items/bag/sorting';
import { ScaleMode } from '#ui/layers';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import '#ui/heads/heroFilters';
import { Picked } from '../bag/widgetInventorySelect.ts';
import { countSids } from '../costs/countSids.ts';
import type { Used } from '../own/spendable.ts';
import { kinds } from './kinds.ts';
import { type Cells, chosenFirst, SeveralPicker, type Unit } from './severalPicker.ts';

export const SelectType = Picked;

const TOO_MANY = 22011;

export class PanelSelectMutil extends panel('PanelSelectMutil', { scaleMode: ScaleMode.SCALE }, SeveralPicker) {
  /** The choice pays for something: a locked hero cannot be given. */
  selectAsCost = false;
  /** a cell for each unit: those chosen before come first */
  readonly datas: Cells;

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
    this.places = need;
    this.selectSids = countSids(itemSids);
    const heroes = type === SelectType.hero ? itemList : [];
    this.datas = chosenFirst(heroes, this.selectSids, (a, b) => (reverse ? order(b, a) : order(a, b)), skipSids ?? {});
  }

  override onCreate(): void {
    const { widgetFilter, type } = this;
    this.lbTitle.text = getCStr(...kinds[type].title);
    widgetFilter.visible = type === SelectType.hero;
    widgetFilter.setUpFliter(
      () => this.datas,
      (units) => this.show(units),
    );
    this.setUpLists();
    this.show(this.datas);
  }

  /** Whoever was chosen for him, locked or not, can always be taken back. */
  protected override refuses({ isLock }: Unit, isNew: boolean): boolean {
    if (!isNew) return false;
    const isLocked = this.selectAsCost && !!isLock;
    const isFull = this.chosen.length >= this.need;
    if (isLocked) showMessage(code.HERO_LOCKED);
    else if (isFull) showMessage(TOO_MANY, this.need);
    return isLocked || isFull;
  }
}
