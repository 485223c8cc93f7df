/**
 * The player chooses one of his heroes. Who opens the panel hears of it by `setRetCall`; without a choice there is no value.
 *
 * @namespace recycle
 */
import type { Box } from '#engine/display/box';
import type { ItemTap } from '#engine/lists/list';
import { addEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { getCStr } from '#framework/lookups';
import { sortHero } from '#items/bag/sorting';
import { WidgetItemAll } from '#items/cells/ownedCells';
import type { HeroRecord, Listed } from '#items/records';
import { panel } from '#ui/panel';
import { itemTap, tap } from '#ui/tap';
import { showMessage } from '#ui/util/prompts';
import { Picked } from '../bag/widgetInventorySelect.ts';
import type { MyHero } from '../own/myHero.ts';
import type { Used } from '../own/spendable.ts';
import { unitsOf } from './units.ts';

const LEAST_CELLS = 30;
const IS_LOCKED = 32250;

/** `realIdx`: whom of `itemList` it shows */
type Cell = Listed<HeroRecord> & { realIdx: number };
type Cells = readonly (Cell | null)[];
type Order = (a: MyHero, b: MyHero) => number;

const inBagOrder: Order = (a, b) => sortHero(a.data as HeroRecord, b.data as HeroRecord);

const padded = (cells: Cells, count: number): Cells => [
  ...cells,
  ...new Array<null>(Math.max(0, count - cells.length)).fill(null),
];

export class PanelSelectItem extends panel('PanelSelectHero') {
  /** The choice pays for something: whoever is locked cannot be given. */
  selectAsCost = false;
  /** who is chosen, by his place in `itemList` */
  lastSelectIndex = -1;
  readonly itemList: readonly MyHero[];
  allShowList: Cells = [];
  showList: Cells = [];

  /** `itemSid`: who is chosen now; `skipSids`: how many of each record are taken already. */
  constructor(
    readonly type: typeof Picked.hero,
    entries: readonly MyHero[],
    readonly heroSid?: string | null,
    readonly itemSid?: string | null,
    readonly skipSids?: Used | null,
    readonly needReverse = false,
    order: Order = inBagOrder,
  ) {
    super();
    const units = unitsOf(entries, ({ data }) => data as HeroRecord, skipSids ?? {}).sort(order);
    this.itemList = needReverse ? units.reverse() : units;
  }

  override onCreate(): void {
    this.currentState = 'hero';
    this.lbTitle.text = getCStr('lbSelectHero', '选择英雄');
    this.lsItem.itemRenderer = WidgetItemAll;
    const cells = this.itemList.map(({ data }, realIdx) => ({ ...(data as Listed<HeroRecord>), realIdx }));
    this.allShowList = padded(cells, LEAST_CELLS);
    for (const [country, tab] of this.selectHero.children.entries())
      tap(tab as Box, () => this.showCountry(country, tab as Box));
    itemTap(this.lsItem, ({ itemIndex }: ItemTap<Cell | null>) => this.select(itemIndex));
    tap(this.widgetInfo.bnTop, this.choose, this);
    this.widgetInfo.setData(Picked.hero);
    addEventListener(evtd.UPDATE_HERO, this.onUpdateHero, this);
    const current = cells.findIndex(({ sid }) => sid === this.itemSid);
    this.show(this.allShowList, Math.max(0, current));
  }

  private show(cells: Cells, selected = 0): void {
    this.showList = cells;
    this.sc.stop();
    this.lsItem.data = cells;
    this.sc.scrollV = 0;
    this.select(selected);
  }

  /** The first tab shows everybody. */
  private showCountry(country: number, tab: Box): void {
    this.selectItemImg.x = tab.x;
    const isFrom = (cell: Cell | null) => !!cell && this.itemList[cell.realIdx].uData?.country === country;
    const { allShowList } = this;
    this.show(country ? padded(allShowList.filter(isFrom).sort(sortHero), allShowList.length) : allShowList);
  }

  /** An empty cell cannot be chosen: who was chosen before still is. */
  private select(index: number): void {
    const cell = this.showList[index];
    if (cell) this.lastSelectIndex = cell.realIdx;
    this.lsItem.selectedIndex = this.showList.findIndex((shown) => shown?.realIdx === this.lastSelectIndex);
    if (cell) this.widgetInfo.onSelect(cell);
    else this.widgetInfo.hideUI();
  }

  private onUpdateHero(sids: string | readonly string[]): void {
    const cell = this.showList[this.lsItem.selectedIndex];
    if (cell && [sids].flat().includes(cell.sid ?? '')) this.widgetInfo.onSelect(cell);
  }

  private choose(): void {
    const hero = this.itemList[this.lastSelectIndex];
    if (this.selectAsCost && (hero.data as HeroRecord).isLock) {
      showMessage(IS_LOCKED);
      return;
    }
    this.setRetVal(hero);
    this.close();
  }
}
