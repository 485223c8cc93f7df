/**
 * The tabs of a panel and their pages, which are made when their tab is first selected:
 *
 *     const tabs = new TabPageManager(this.tabBar, this.viewStack);
 *     tabs.addTabPage({ name: getCStr('lbLevel') }, TabHeroLevel);
 *     tabs.addTabPage({ name: getCStr('lbStar'), open: def.OpenKey.HeroStar }, TabHeroStar);
 *     tabs.validNow();
 *     tabs.onSelectTab(0);
 *
 * Tabs are counted in two ways: an index counts all of them, in the order of adding, a position only those that are
 * not hidden.
 *
 * @namespace misc
 */
import type { Box } from '#engine/display/box';
import { Collection } from '#engine/lists/collection';
import type { ItemTap, List } from '#engine/lists/list';
import type { ViewStack } from '#engine/lists/viewStack';
import { emptyBox } from '../emptyBox.ts';
import { checkIsOpen, setViewStateData } from '../locks.ts';
import { findAncestor } from '../placing.ts';
import { itemTap } from '../tap.ts';
import { View } from '../view.ts';
import type { TabViewBase } from './tabViewBase.ts';

/** What the tab's button shows. A feature that its member `open` names has to be open before the tab can be selected. */
export type TabData = object;

export type TabPage = Box & TabViewBase;

/** Gets the members of `initData`, or null alone when there are none. */
// biome-ignore lint/suspicious/noExplicitAny: each page has constructor arguments of its own
export type TabClass = new (...args: any[]) => TabPage;

export interface Tab {
  data: TabData;
  tabClass: TabClass;
  /** the page has been made */
  init: boolean;
  hide: boolean;
  index: number;
  /** false refuses the selection; it says itself why */
  beforeSelect?: (() => unknown) | null;
  initData?: unknown;
  onSelect?: ((page: TabPage, data: never) => unknown) | null;
}

const NONE = -1;

export class TabPageManager {
  private readonly tabs: Tab[] = [];
  private visible: readonly Tab[] = [];
  private readonly shownData = new Collection<TabData>();
  private selected = NONE;
  /** the next validation selects it */
  private wanted: Tab | undefined;
  private tabBar: List | undefined;
  private viewStack: ViewStack | undefined;
  /** pages that are as large as the view stack was when they were sized */
  private readonly fitted = new Map<TabPage, readonly [width: number, height: number]>();

  constructor(tabBar: List, viewStack: ViewStack) {
    this.tabBar = tabBar;
    this.viewStack = viewStack;
    tabBar.data = this.shownData;
    viewStack.removeChildren();
    viewStack.selectedIndex = NONE;
    viewStack.on('resize', this.fitPages, this);
    itemTap(tabBar, ({ itemIndex }: ItemTap) => this.onSelect(itemIndex));
  }

  /** Nothing shows before `validNow`. */
  addTabPage(
    data: TabData,
    tabClass: TabClass,
    selectNow = false,
    beforeSelect?: Tab['beforeSelect'],
    initData?: unknown,
    onSelect?: Tab['onSelect'],
  ): void {
    const tab = { data, tabClass, init: false, hide: false, index: this.tabs.length, beforeSelect, initData, onSelect };
    this.tabs.push(tab);
    this.viewStack?.addPage(() => this.makePage(tab));
    if (selectNow) this.wanted = tab;
  }

  private makePage(tab: Tab): TabPage {
    const { tabClass: Page, initData } = tab;
    const { width = 0, height = 0 } = this.viewStack ?? {};
    tab.init = true;
    const page = new Page(...(Array.isArray(initData) ? initData : [initData ?? null]));
    if (width && height) this.fitPage(page);
    // the first page is made before the panel has been laid out
    else if (page.explicitHeight === undefined) Object.assign(page, { left: 0, right: 0, top: 0, bottom: 0 });
    return page;
  }

  private fitPage(page: TabPage): void {
    const { width, height } = this.viewStack as ViewStack;
    page.setSize(width, height);
    this.fitted.set(page, [width, height]);
  }

  /** The window of a phone grows and shrinks. Pages that have given themselves another size keep it. */
  private fitPages(): void {
    for (const [page, [width, height]] of this.fitted) {
      if (page.width === width && page.height === height) this.fitPage(page);
    }
  }

  /**
   * Shows the tabs as they are now and selects again: the position that was selected, whichever tab is there, or the
   * first one when there is none any more.
   */
  validNow(): void {
    this.showVisible();
    const wanted = this.takeWanted();
    const position = wanted === NONE ? this.selected : wanted;
    this.selected = NONE;
    this.onSelect(position < this.visible.length ? position : 0);
  }

  /**
   * Shows these tabs and no others, at once, so that no page is made on the way. The selected tab stays selected; when it
   * is gone, the first one follows it.
   */
  showTabs(isShown: (data: TabData) => boolean): void {
    const selected = this.getSelectedCfg();
    for (const tab of this.tabs) tab.hide = !isShown(tab.data);
    this.showVisible();
    const wanted = this.takeWanted();
    this.selected = selected ? this.visible.indexOf(selected) : NONE;
    if (wanted !== NONE || this.selected === NONE) this.onSelect(Math.max(wanted, 0));
    else if (this.tabBar) this.tabBar.selectedIndex = this.selected;
  }

  private showVisible(): void {
    this.visible = this.tabs.filter(({ hide }) => !hide);
    this.shownData.items = this.visible.map(({ data }) => data);
  }

  private takeWanted(): number {
    const position = this.wanted ? this.visible.indexOf(this.wanted) : NONE;
    this.wanted = undefined;
    return position;
  }

  // Selection

  /** Selects the tab at a position. */
  onSelect(position: number): void {
    const { tabBar, viewStack } = this;
    const tab = this.visible[position];
    if (!tab || !tabBar || !viewStack) return;
    const { open } = tab.data as { open?: string };
    const isOpen = !open || checkIsOpen(open, true);
    if (isOpen && position === this.selected) return;
    const isRefused = isOpen && tab.beforeSelect?.() === false;
    if (isRefused && this.selected === NONE && position) {
      this.onSelect(0);
    } else if (!isOpen || isRefused) {
      tabBar.selectedIndex = this.selected;
    } else {
      this.selected = position;
      this.show(tab, tabBar, viewStack);
    }
  }

  private show(tab: Tab, tabBar: List, viewStack: ViewStack): void {
    const view = findAncestor(viewStack, View);
    if (view) setViewStateData(view, this.selected);
    tabBar.selectedIndex = this.selected;
    (viewStack.contentOf(viewStack.selectedIndex) as TabPage | undefined)?.unSelect?.();
    const page = this.getTabView(tab.index, true) as TabPage;
    viewStack.selectedIndex = tab.index;
    page.onSelect?.();
    tab.onSelect?.(page, tab.data as never);
  }

  /** Selects the tab with an index, unless it is hidden. */
  onSelectTab(index: number): void {
    this.onSelect(this.getIndexOfTab(index));
  }

  /** A position; -1 before the first selection. */
  get selectedIndex(): number {
    return this.selected;
  }

  get selectedData(): TabData | undefined {
    return this.getSelectedCfg()?.data;
  }

  getSelectedCfg(): Tab | undefined {
    return this.visible[this.selected];
  }

  getSelectView(create = false): TabPage | null {
    return this.getTabView(this.getSelectedCfg()?.index ?? NONE, create);
  }

  // Tabs by their index

  /** Null when there is no such tab, or no page yet that could be given without making it. */
  getTabView(index: number, create = false): TabPage | null {
    const tab = this.tabs[index];
    if (!tab || !this.viewStack) return null;
    const isNew = !tab.init;
    const page = this.viewStack.contentOf(index, create) as TabPage | undefined;
    if (page && isNew) page.onResize?.();
    return page ?? null;
  }

  hideTabView(index: number): void {
    this.setHidden(index, true);
  }

  showTabView(index: number): void {
    this.setHidden(index, false);
  }

  private setHidden(index: number, hide: boolean): void {
    const tab = this.tabs[index];
    if (!tab || tab.hide === hide) return;
    tab.hide = hide;
    this.validNow();
  }

  dataOf(index: number): TabData | undefined {
    return this.tabs[index]?.data;
  }

  getViewIsHide(index: number): boolean {
    return !!this.tabs[index]?.hide;
  }

  /** Shows the tab differently and selects nothing anew. */
  modifyTabData(data: TabData, index: number): void {
    const tab = this.tabs[index];
    if (!tab) return;
    tab.data = data;
    this.shownData.items = this.visible.map(({ data }) => data);
  }

  /** The position of a tab; -1 when it is hidden. */
  getIndexOfTab(index: number): number {
    return this.visible.findIndex((tab) => tab.index === index);
  }

  get length(): number {
    return this.tabs.length;
  }

  getDataListLength(): number {
    return this.visible.length;
  }

  /** Forgets all tabs. Of those that are added next, validation selects the first one. */
  clear(): void {
    if (this.viewStack) emptyBox(this.viewStack);
    this.tabs.length = 0;
    this.visible = [];
    this.wanted = undefined;
    this.selected = 0;
  }

  /** Lets go of the panel's parts; taps on the bar do nothing any more. */
  destroy(): void {
    this.viewStack?.off('resize', this.fitPages, this);
    this.fitted.clear();
    this.tabBar = undefined;
    this.viewStack = undefined;
    this.tabs.length = 0;
    this.visible = [];
  }
}
