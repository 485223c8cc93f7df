/** @namespace inventory */

import type { ItemTap } from '#engine/lists/list';
import { createByName } from '#engine/registry';
import { def } from '#framework/def';
import { ITEM_CLASS } from '#framework/def/items';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';
import { str } from '#framework/strings';
import { WidgetItemAll } from '#items/cells/ownedCells';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { ScaleMode } from '#ui/layers';
import { checkIsOpen } from '#ui/locks';
import { panel } from '#ui/panel';
import { spanScreen } from '#ui/placing';
import { doForward } from '#ui/rows/forward';
import { itemTap, tap, tapAloud } from '#ui/tap';
import type { View } from '#ui/view';
import { HeroDetailType } from '../figures/heroIdle.ts';
import { type Cells, cellsOf, hasWorn, InventoryPage, padded, sourceOf, type Thing } from './pages.ts';
import type { TabInventory } from './tabInventory.ts';
import { bulkOf, isWaiting, openBox, useThing } from './useThing.ts';

declare module '#framework/protocol' {
  interface Requests {
    /** `opt`: 1 locks him, so that nobody spends him */
    'game.handler.heroLock': { ask: { opt: 0 | 1; sid: string }; reply: object };
  }
}

const BAG_TAB = 4;
const COLUMNS = 5;
const ROWS_IN_VIEW = 4;
const SEEN_AT_ONCE = 30;
const ENHANCE_TAB = 0;

const BREAK_BUTTON = ['~', 'level.SceneStage', 'cpFoot', 'bottomMain', 'bnBreak'];

/** Everything that the player has, on four pages. */
export class PanelInventory extends panel('PanelInventoryNar', {
  scaleMode: ScaleMode.FULL_SCREEN,
  excludeKey: def.EXCLUDE_PANEL,
  bottom: BAG_TAB,
  title: 'inventory',
  sound: sounds.cityMusic,
}) {
  /**
   * Unset until the first call of open, which would otherwise take the start page for one already
   * shown and return.
   */
  private page?: InventoryPage;
  private cells: Cells = [];

  constructor(
    private readonly startPage = InventoryPage.item,
    private readonly startIndex = 0,
  ) {
    super();
  }

  override resize(): void {
    super.resize();
    spanScreen(this.gpContent);
  }

  /**
   * The order matters: the filter gets its callback before open, because the hero page is filled
   * through it, and the start cell is selected after open, which selects cell 0.
   */
  override onCreate(): void {
    sound.play(sounds.open);
    this.lsItem.itemRenderer = WidgetItemAll;
    this.lbEmpty.text = str('lbInventoryEmpty');
    this.setUpTabs();
    this.setUpDetail();
    itemTap(this.lsItem, ({ itemIndex }: ItemTap) => this.select(itemIndex));
    this.widgetFilter.setUpFliter(
      () => cellsOf(InventoryPage.hero),
      (heroes: Cells) => {
        this.fill(padded(heroes));
        this.select(0);
      },
    );
    this.followLists();
    this.open(this.startPage);
    // Cells up to index 30 are selected without scrolling.
    if (this.startIndex > SEEN_AT_ONCE) this.scrollTo(this.startIndex);
    this.select(this.startIndex);
  }

  /** What the tutorial points at. */
  findWidget(name: string): unknown {
    // For 'bnClose' the target is a button of the scene's foot, not one within this panel.
    return name === 'bnClose' ? director.findTargetByPath(BREAK_BUTTON) : undefined;
  }

  override onDestroy(): void {
    this.lsItem.data = [];
  }

  // Pages

  private get tabs(): readonly [InventoryPage, TabInventory, image: string, lock?: string][] {
    return [
      [InventoryPage.item, this.tabItem, 'BB-TPWR-DJ'],
      [InventoryPage.hero, this.tabHero, 'BB-TPWR-YX'],
      [InventoryPage.armor, this.tabArmor, 'BB-TPWR-ZB'],
      [InventoryPage.runic, this.tabRunic, 'BB-TPWR-DW', def.OpenKey.Runic],
    ];
  }

  private setUpTabs(): void {
    for (const [page, tab, image, lock] of this.tabs) {
      tab.setUp(image, lock);
      // The lock is checked at each tap, so a page that opens up meanwhile can be entered without
      // building the tabs again. A tab without a lock opens at once.
      tapAloud(tab, () => (!lock || checkIsOpen(lock, true)) && this.open(page));
    }
    this.bind(kuser.inventory.upProp, this.tabItem.imDot, 'visible', (count) => count !== 0);
  }

  /** Heroes stay as they were when their page was opened. */
  private followLists(): void {
    for (const page of [InventoryPage.item, InventoryPage.armor, InventoryPage.runic]) {
      this.bindWithFunc(sourceOf(page), () => this.rebuild(page), false);
    }
    this.bindWithFunc(kuser.inventory.flagNoShowWear, () => this.page && this.rebuild(this.page), false);
  }

  private open(page: InventoryPage): void {
    // A tap on the tab already open keeps the selection and the cells as they are.
    if (page === this.page) return;
    this.page = page;
    for (const [of, tab] of this.tabs) tab.select(of === page);
    this.currentState = page === InventoryPage.item ? '' : 'filtered';
    this.widgetDetail.setPage(page, hasWorn(page) ? kuser.inventory.flagNoShowWear : undefined);
    this.widgetFilter.visible = page === InventoryPage.hero;
    // The filter hands the heroes to the callback from onCreate, which pads and fills; the other
    // pages are filled directly.
    if (page === InventoryPage.hero) this.widgetFilter.updateFilter();
    else this.fill(cellsOf(page));
    this.select(0);
  }

  /**
   * The cells and the list's data are set together, because select looks up a tapped index in the
   * cells.
   */
  private fill(cells: Cells): void {
    this.cells = cells;
    this.lsItem.data = cells;
    // Padding stands behind the things, so an empty first cell means an empty page.
    const isEmpty = !cells[0];
    this.gpEmpty.visible = isEmpty;
    this.gpGrid.visible = !isEmpty;
    this.widgetDetail.imSlip.visible = !isEmpty;
    // whoever has hidden all there is needs the toggle to see it again
    const hidesWorn = hasWorn(this.page ?? this.startPage) && !!kuser.inventory.flagNoShowWear.value;
    this.widgetDetail.visible = !isEmpty || hidesWorn;
  }

  /** The bag has changed: the selected thing stays selected wherever it lies now. */
  private rebuild(page: InventoryPage): void {
    // A page out of sight needs no work: cellsOf reads its source anew when the page is opened.
    if (page !== this.page || page === InventoryPage.hero) return;
    const { selected, index } = this.widgetDetail;
    this.fill(cellsOf(page));
    // Cells of one stack share a sid, so the old index is tried first. With 99, 99 and 52 and the
    // third cell selected, using 50 leaves 99, 99 and 2, and the third stays selected, where
    // findCell would jump to the first. If the sid no longer lies there, findCell looks for it.
    this.select(this.cells[index]?.sid === selected?.sid ? index : this.findCell(selected?.sid));
  }

  // Cells

  private findCell(sid?: string): number {
    return Math.max(
      0,
      this.cells.findIndex((thing) => thing?.sid === sid),
    );
  }

  /**
   * An empty cell can be selected too; it clears the detail.
   */
  private select(index: number): void {
    const thing = this.cells[index];
    this.lsItem.selectedIndex = index;
    if (thing) this.widgetDetail.onSelect(index, thing);
    else this.widgetDetail.clear();
  }

  /** The row of the cell stands at the bottom. */
  private scrollTo(index: number): void {
    // Cell 42 lies in row 8, and 8 - 4 = 4, so the list is sent to cell 20, the first of row 4.
    // Rows 0 to 4 need no scrolling.
    const row = Math.floor(index / COLUMNS) - ROWS_IN_VIEW;
    if (row > 0) this.lsItem.scrollToRow(row * COLUMNS);
  }

  private selectThing(sid: string): void {
    const index = this.findCell(sid);
    this.select(index);
    this.scrollTo(index);
  }

  // What the buttons of the detail do

  private setUpDetail(): void {
    const { widgetDetail } = this;
    // The selection is read at the tap, not when the buttons are set up, and without one the tap
    // does nothing. Calling through act.call gives the methods their `this`.
    const withThing = (act: (this: this, thing: Thing) => unknown) => () => {
      const { selected } = widgetDetail;
      if (selected) act.call(this, selected);
    };
    tap(widgetDetail.btnTop, withThing(this.act));
    tap(widgetDetail.btnBottom, withThing(this.useMany));
    tap(widgetDetail.bnEnhance, withThing(this.train));
    tap(widgetDetail.bnLock, withThing(this.lock));
    tap(widgetDetail.gpShowWear, () => {
      const { flagNoShowWear } = kuser.inventory;
      flagNoShowWear.value = flagNoShowWear.value ? 0 : 1;
      widgetDetail.showToggle();
      // The thing selected before may be among those now hidden, so the selection starts over.
      this.select(0);
    });
  }

  /**
   * The class decides first: heroes and runes have panels of their own, and other things that are
   * not plain items go where they lead while the bag stays open. A plain item that waits for an
   * answer is left alone, a usable one is used once, and the rest lead elsewhere and close the
   * bag.
   */
  private act(thing: Thing): void {
    const { sid, cdata } = thing;
    if (cdata.class === ITEM_CLASS.Hero) this.openHero(sid);
    else if (cdata.class === ITEM_CLASS.Runic) this.raiseRune(sid);
    else if (cdata.class !== ITEM_CLASS.ITEM) this.goOrOpen(thing, false);
    else if (isWaiting(thing)) return;
    else if (cdata.isUses) useThing(thing, 1, () => this.leave(thing));
    else this.goOrOpen(thing, true);
  }

  private goOrOpen(thing: Thing, closes: boolean): void {
    const { forward } = thing.cdata;
    // A thing that leads nowhere is opened as a box. The answer may come after the bag has closed,
    // hence the check before selecting.
    if (!forward) openBox(thing, () => !this.destroyed && this.select(0));
    else {
      if (closes) this.close();
      doForward(forward);
    }
  }

  private useMany(thing: Thing): void {
    // Guards again what act sorts out by its branches, because this button goes straight to the
    // use of many.
    if (thing.cdata.class !== ITEM_CLASS.ITEM || !thing.cdata.isUses || isWaiting(thing)) return;
    useThing(thing, bulkOf(thing), () => this.leave(thing));
  }

  /** Nothing is left of it. By now the player may look at something else. */
  private leave({ sid }: Thing): void {
    if (!this.destroyed && this.widgetDetail.selected?.sid === sid) this.select(0);
  }

  private openHero(sid: string): void {
    // A hero with dsIsEmbattle on opens by OPEN_HERO; for the others, or one who is not found, the
    // detail is asked for.
    if (kuser.heroManage.heroes[sid]?.dsIsEmbattle.value) dispatchEvent(def.OPEN_HERO, sid);
    else dispatchEvent(def.OPEN_HERO_DETAIL, HeroDetailType.MyHero, sid);
  }

  private raiseRune(sid: string): void {
    // The check stands before createByName, so a locked feature builds no panel.
    if (!checkIsOpen(def.OpenKey.RunicGrow, true)) return;
    this.grow(createByName<View>('runic.PanelRunicGrow', sid), InventoryPage.runic, sid);
  }

  private train({ sid }: Thing): void {
    this.grow(createByName<View>('hero2.PanelArmorTrain', ENHANCE_TAB, sid), InventoryPage.armor, sid);
  }

  /** The panel answers whether the thing has changed, and with it the order of the page. */
  private grow(view: View, page: InventoryPage, sid: string): void {
    // The bag may have closed or turned to another page while the view was open, and then nothing
    // is redone. Otherwise the cells are sorted anew, and the thing is selected and scrolled to at
    // its new place.
    view.setRetCall((hasChanged: boolean) => {
      if (!hasChanged || this.destroyed || this.page !== page) return;
      this.fill(cellsOf(page));
      this.selectThing(sid);
    });
    director.scene.push(view);
  }

  private lock({ sid, isLock }: Thing): void {
    // A locked hero asks for opt 0, which frees him; an unlocked one asks for 1.
    requestOnce(route.heroLock, { opt: isLock ? 0 : 1, sid }, ({ code }) => {
      if (code) return;
      // Stands before the check of the page, because the hero list must follow the lock even when
      // the bag is closed or shows something else.
      kuser.heroManage.upQuality.updateHeroList();
      if (this.destroyed || this.page !== InventoryPage.hero) return;
      // followLists leaves heroes out, so their page is filled again here. The filter's callback
      // selects cell 0, which is why the hero is selected after it.
      this.widgetFilter.updateFilter();
      this.select(this.findCell(sid));
    });
  }
}
