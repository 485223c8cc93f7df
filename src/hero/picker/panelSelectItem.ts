/**
 * The player chooses one of his heroes, pieces of equipment, runes or gems. Who opens the panel hears of it by
 * `setRetCall`; without a choice there is no value.
 *
 * @namespace recycle
 */

import type { Box } from '#engine/display/box';
import type { ItemTap } from '#engine/lists/list';
import { createByName } from '#engine/registry';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { sortHero } from '#items/bag/sorting';
import { WidgetItemAll } from '#items/cells/ownedCells';
import { NOBODY } from '#items/records';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { checkIsWear, checkNoWearing } from '#ui/rows/wearing';
import { itemTap, tap } from '#ui/tap';
import type { View } from '#ui/view';
import type { Thing } from '../bag/pages.ts';
import { Picked } from '../bag/widgetInventorySelect.ts';
import type { MyHero } from '../own/myHero.ts';
import type { Used } from '../own/spendable.ts';
import { type Entry, kinds, type PickedKind, recordOf } from './kinds.ts';
import { takeOff } from './takeOff.ts';
import { unitsOf } from './units.ts';

const LEAST_CELLS = 30;
const ENHANCE_PAGE = 0;

/** `realIdx`: which of `itemList` it shows */
type Cell = Thing & { realIdx: number };
type Cells = readonly (Cell | null)[];

const padded = (cells: Cells, count = LEAST_CELLS): Cells => [
  ...cells,
  ...new Array<null>(Math.max(0, count - cells.length)).fill(null),
];

export class PanelSelectItem extends panel('PanelSelectHero', { bottom: 0 }) {
  /** The choice pays for something: a locked hero cannot be given. */
  selectAsCost = false;
  /** what is chosen, by its place in `itemList` */
  lastSelectIndex = -1;
  /** heroes, or copies of records that stand for one thing each */
  readonly itemList: readonly Entry[];
  allShowList: Cells = [];
  showList: Cells = [];

  /**
   * `heroSid`: for whom it is; `itemSid`: what is chosen now; `skipSids`: how many of each record are taken already.
   * Heroes may have an order of their own.
   */
  constructor(
    readonly type: PickedKind,
    entries: readonly Entry[],
    readonly heroSid?: string | null,
    readonly itemSid?: string | null,
    readonly skipSids?: Used | null,
    readonly needReverse = false,
    order?: (a: MyHero, b: MyHero) => number,
  ) {
    super();
    const units = unitsOf(entries, recordOf, skipSids ?? {});
    if (type === Picked.hero && order) (units as MyHero[]).sort(order);
    else units.sort((a, b) => kinds[type].order(recordOf(a), recordOf(b)));
    if (type !== Picked.hero) this.itemList = units.map((unit) => ({ ...recordOf(unit), cnt: 1 }));
    else this.itemList = needReverse ? units.reverse() : units;
  }

  override onCreate(): void {
    const { type, widgetInfo } = this;
    this.currentState = type === Picked.hero ? 'hero' : 'normal';
    this.lbTitle.text = getCStr(...kinds[type].title);
    this.lsItem.itemRenderer = WidgetItemAll;
    this.allShowList = padded(this.itemList.map((unit, realIdx) => ({ ...recordOf(unit), realIdx })));
    for (const [country, tab] of this.selectHero.children.entries())
      tap(tab as Box, () => this.showCountry(country, tab as Box));
    itemTap(this.lsItem, ({ itemIndex }: ItemTap<Cell | null>) => this.select(itemIndex));
    tap(widgetInfo.btnTop, this.onTop, this);
    tap(widgetInfo.bnTap, this.choose, this);
    tap(widgetInfo.bnEnhance, this.enhance, this);
    tap(widgetInfo.btnBottom, this.develop, this);
    tap(widgetInfo.gpShowWear, this.toggleWorn, this);
    widgetInfo.setData(type, this.heroSid ?? undefined);
    addEventListener(evtd.UPDATE_HERO, this.onUpdateHero, this);
    this.showAll();
    this.select(
      Math.max(
        0,
        this.showList.findIndex((cell) => !!cell && this.isFirst(cell)),
      ),
    );
  }

  /** What is chosen now, or else the first thing that is free. */
  private isFirst({ sid, heroSid }: Cell): boolean {
    return this.itemSid ? sid === this.itemSid : !!this.heroSid && checkNoWearing(heroSid);
  }

  // Cells

  private show(cells: Cells): void {
    this.showList = cells;
    this.sc.stop();
    this.lsItem.data = cells;
    this.sc.scrollV = 0;
    this.select(0);
  }

  /** Without what is worn, if the player wants it so here and in the bag. */
  private showAll(): void {
    const hidesWorn = this.type !== Picked.hero && !!kuser.inventory.flagNoShowWear.value;
    this.widgetInfo.updateFlagShowNoWear(hidesWorn);
    this.show(hidesWorn ? padded(this.allShowList.filter((cell) => !!cell && !checkIsWear(cell))) : this.allShowList);
  }

  private toggleWorn(): void {
    const { flagNoShowWear } = kuser.inventory;
    flagNoShowWear.value = flagNoShowWear.value ? 0 : 1;
    this.showAll();
  }

  /** The first tab shows everybody. */
  private showCountry(country: number, tab: Box): void {
    this.selectItemImg.x = tab.x;
    const isFrom = (cell: Cell | null) => !!cell && (this.itemList[cell.realIdx] as MyHero).uData?.country === country;
    const { allShowList } = this;
    this.show(country ? padded(allShowList.filter(isFrom).sort(sortHero), allShowList.length) : allShowList);
  }

  /** An empty cell cannot be chosen: what was chosen before still is. */
  private select(index: number): void {
    const cell = this.showList[index];
    if (cell) this.lastSelectIndex = cell.realIdx;
    this.lsItem.selectedIndex = this.showList.findIndex((shown) => shown?.realIdx === this.lastSelectIndex);
    if (cell) this.widgetInfo.onSelect(cell);
    else this.widgetInfo.hideUI();
  }

  private onUpdateHero(sids: string | readonly string[]): void {
    const cell = this.showList[this.lsItem.selectedIndex];
    if (cell && [sids].flat().includes(cell.sid)) this.widgetInfo.onSelect(cell);
  }

  // What is done with it

  private get chosen(): Entry {
    return this.itemList[this.lastSelectIndex];
  }

  private onTop(): void {
    const { sid, heroSid } = recordOf(this.chosen);
    if (this.type === Picked.hero || !this.heroSid || heroSid !== this.heroSid) this.choose();
    else takeOff(this.type, sid, this.heroSid, () => this.free(this.lastSelectIndex));
  }

  private choose(): void {
    const { chosen } = this;
    if (this.selectAsCost && this.type === Picked.hero && recordOf(chosen).isLock) {
      showMessage(code.HERO_LOCKED);
      return;
    }
    this.setRetVal(chosen);
    this.close();
  }

  /** It is worn no more, and can be put on again. */
  private free(index: number): void {
    if (this.destroyed) return;
    recordOf(this.itemList[index]).heroSid = NOBODY;
    const cell = this.allShowList[index];
    if (cell) cell.heroSid = NOBODY;
    this.show(this.allShowList);
    this.select(index);
  }

  private enhance(): void {
    const training = createByName<View>('hero2.PanelArmorTrain', ENHANCE_PAGE, recordOf(this.chosen).sid);
    training.byDestroy(() => this.close());
    director.scene.push(training);
  }

  private develop(): void {
    dispatchEvent(this.type === Picked.runic ? def.OPEN_RUNICGROW : def.OPEN_GEMCOMPOUND, recordOf(this.chosen).sid);
    this.close();
  }
}
