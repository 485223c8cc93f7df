/** @namespace main */
import type { ItemTap } from '#engine/lists/list';
import { removeTweens } from '#engine/tween';
import { isAnswered } from '#framework/answered';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent, removeEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { sounds } from '#framework/sound/sounds';
import { str_t } from '#framework/strings';
import { type Rows, table } from '#framework/table';
import type { EntryRow } from '#ui/entries/entryRow';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { spanWidth } from '#ui/placing';
import { itemTap, tap } from '#ui/tap';
import type { View } from '#ui/view';
import { ruleOf } from '../tower/towerRow.ts';
import { checkIsOpen } from '../unlock/checkIsOpen.ts';
import { BarModes } from './barModes.ts';
import { bob } from './bob.ts';
import { WidgetMainButton } from './widgetMainButton.ts';

/**
 * The event of the bag's tab, by which its place among the rows is found.
 */
const BAG = 'openInventory';
/** More things to use than this make the bag's bubble move. */
const MANY = 20;

/** The tabs of the main screens; over other screens the way back, or nothing. */
export class WidgetMainBottom extends panel('WidgetMainBottom', {
  zOrder: Z.FLOAT,
  permanent: true,
  mask: false,
  scaleMode: 0,
}) {
  private readonly rows: readonly EntryRow[];
  private readonly modes = new BarModes();
  /**
   * Index into `rows` of the last tab that the player was allowed to select. It survives while the
   * bar shows the way back or nothing.
   */
  private lastIndex = 0;
  private readonly bubbleY: number;

  constructor(group: string) {
    super();
    this.verticalCenter = undefined;
    this.bottom = 0;
    // Has to be read before `bob` first writes to `y`. The loot bubble uses the same height.
    this.bubbleY = this.gpItemTips.y;
    const rows = Object.values(table.getGroup<Rows<EntryRow>>('entry', group) ?? {});
    // Rows with the same `order` are put in order of `id`, so their sequence does not depend on
    // the table. An unknown group gives no tabs.
    this.rows = rows.sort((a, b) => a.order - b.order || a.id - b.id);
  }

  override resize(): void {
    spanWidth(this);
  }

  override onCreate(): void {
    const { tabbars, bnClose } = this;
    tabbars.itemRenderer = WidgetMainButton;
    tabbars.data = this.rows;
    itemTap(tabbars, ({ itemIndex }: ItemTap) => this.onTap(itemIndex));
    tap(this.gpAdvTips, () => this.onTap(this.indexOf(def.OPEN_ADVENTURE)));
    tap(this.gpItemTips, () => this.onTap(this.indexOf(BAG)));
    bnClose.sound = sounds.close;
    tap(bnClose, () => director.scene.topView?.close());
    addEventListener(def.TOP_FULL_VIEW_CHANGE, this.onFullView, this);
    addEventListener(def.TOP_VIEW_CHANGE, this.onTopView, this);
    // The view that is already there sets the first mode, without waiting for the next change.
    this.onFullView(director.scene.baseView);
    this.bindWithFunc(kuser.inventory.upProp, (count) => this.showBag(count));
    this.bindWithFunc(kuser.stageManager.advFull, (full) => this.showLoot(full));
  }

  // Modes

  private onFullView(view?: View): void {
    const mode = this.modes.onFullView(view?.config);
    if (mode !== undefined) this.apply(mode);
  }

  private onTopView(): void {
    this.apply(this.modes.onTopView(director.scene.topView?.config));
  }

  /**
   * Mode 3 shows the tabs and selects index 2, mode 0 hides both groups, and -1 shows only the way
   * back.
   */
  private apply(mode: number): void {
    this.gpMain.visible = mode > 0;
    this.gpBack.visible = mode === -1;
    this.touchEnabled = mode > 0; // the view below has buttons there, also above the way back
    // The view chose this tab, not the player, so a locked one is passed over without a toast and
    // the former one stays selected.
    if (mode > 0) this.onSelect(mode - 1, false);
    // The bubbles depend on the selected tab and on the room as well as on their own values, so
    // they are worked out again after both may have changed.
    this.showBag(kuser.inventory.upProp.value);
    this.showLoot(kuser.stageManager.advFull.value);
  }

  // Tabs

  private onTap(index: number): void {
    const { event, args } = this.rows[index];
    // The event goes out only for a tab that may be used; a row without an event is merely
    // selected.
    if (this.onSelect(index, true) && event) dispatchEvent(event, args);
  }

  /** Selects the tab if the player may use it, and answers whether he may. */
  onSelect(index: number, toast: boolean): boolean {
    const row = this.rows[index];
    // The rule found by `ruleOf` goes before the row's own `open`. With neither of them the tab is
    // free to all.
    const key = row && (ruleOf(row) ?? row.open);
    const isAllowed = !!row && (!key || checkIsOpen(key, toast));
    if (isAllowed) this.lastIndex = index;
    // Also written after a refusal, which puts the list back on the last tab that was allowed.
    this.tabbars.selectedIndex = this.lastIndex;
    return isAllowed;
  }

  // Tags on the rim of the bar, each above its tab

  private indexOf(event: string): number {
    return this.rows.findIndex((row) => row.event === event);
  }

  private isAt(event: string): boolean {
    return this.rows[this.lastIndex]?.event === event;
  }

  /** They would lie over the lower edge of a pop-up. */
  private get haveRoom(): boolean {
    // Reads what `apply` has just set, so `gpMain.visible` must be up to date before the bubbles
    // are shown.
    return this.gpMain.visible && !director.scene.topView?.config.mask;
  }

  private showBag(count: number): void {
    const { gpItemTips, lbItemTips } = this;
    gpItemTips.visible = count > 0 && !this.isAt(BAG) && this.haveRoom;
    if (count > 0) str_t(lbItemTips, 'lbEntryHover3');
    // At 20 things the bubble stands still, from 21 on it moves. The call is made for a hidden
    // bubble too, which replaces a movement that was still running.
    bob(gpItemTips, this.bubbleY, count > MANY);
  }

  private showLoot(isFull: boolean): void {
    const { gpAdvTips, lbAdvTips } = this;
    // what lies in the bag is described where the bubble would hang
    const isHidden = this.isAt(def.OPEN_ADVENTURE) || this.isAt(BAG);
    // Loot is announced only if something answers the event that a tap on the bubble leads to.
    const full = isFull && !isHidden && this.haveRoom && isAnswered(def.OPEN_ADVENTURE);
    gpAdvTips.visible = full;
    if (full) str_t(lbAdvTips, 'lbAdvFullTips');
    bob(gpAdvTips, this.bubbleY, full);
  }

  /** Where rewards fly into the bag, in the coordinates of the scene. */
  getBagFlyPos(): { x: number; y: number } {
    const { x, y, height } = this.gpItemTips;
    // The bar stands on the lower edge, so its top is at the scene's height less its own. With a
    // scene of 1280, a bar of 100, and a bubble 50 high at -40, unscaled, y is 1280 + (-40 + 50 -
    // 100) = 1190, the bubble's lower edge.
    return { x: x * this.scaleX, y: director.height + (y + height - this.height) * this.scaleY };
  }

  override onDestroy(): void {
    removeEventListener(def.TOP_FULL_VIEW_CHANGE, this.onFullView, this);
    removeEventListener(def.TOP_VIEW_CHANGE, this.onTopView, this);
    // The movements that `bob` starts are endless and have to be stopped by hand.
    removeTweens(this.gpItemTips);
    removeTweens(this.gpAdvTips);
  }
}
