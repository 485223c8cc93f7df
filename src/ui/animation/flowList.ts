/**
 * A carousel: the items of a ring stand in slots around the selected one, are dragged along, and settle on the nearest.
 * Raises `change` each time it has settled.
 *
 *     const tiers = new FlowList([
 *       { viewPos: -1, ox: -188, oy: 0, prop: { scaleX: 0.75, scaleY: 0.75 } },
 *       { viewPos: 0, ox: 0, oy: 0, prop: { scaleX: 1, scaleY: 1 } },
 *       { viewPos: 1, ox: 188, oy: 0, prop: { scaleX: 0.75, scaleY: 0.75 } },
 *     ]);
 *     tiers.itemRenderer = WidgetLevelShopTab;
 *     tiers.dataProvider = new Collection(rows);
 *
 * @namespace kui
 */
import type { Container, DestroyOptions } from 'pixi.js';
import { clock } from '#engine/clock';
import { Group } from '#engine/display/group';
import { Collection, type CollectionChange } from '#engine/lists/collection';
import { ItemRenderer } from '#engine/lists/itemRenderer';
import { type RendererClass, RowStock } from '#engine/lists/rowStock';
import { released, taken } from '#engine/live';
import { TOUCH, type Touch } from '#engine/touch';
import { director } from '#framework/director';
import { vec2 } from '#framework/geometry/vec2';
import { sortChildrenByFunc } from '../sortChildren.ts';
import { itemsBetween, lookAt, nearestWay, type Slot } from './carousel.ts';

/** places per second */
const SNAP_RATE = 1;

interface Ordered {
  zOrder?: number;
}

const depthOf = ({ zOrder = 0 }: Container & Ordered): number => zOrder;

export class FlowList extends Group {
  itemRenderer: RendererClass = ItemRenderer;

  private readonly slots: ReadonlyMap<number, Slot>;
  private readonly lowest: number;
  private readonly highest: number;
  /** from one slot to the next, in pixels */
  private readonly stride: vec2;

  private items = new Collection();
  private selected = 0;
  /** where the selected item stands: between two slots while it moves */
  private shift = 0;
  private snapping = false;
  private moving = false;
  private drag: { from: vec2; shift: number } | undefined;
  private readonly stock = new RowStock();
  /** by item index */
  private readonly shown = new Map<number, ItemRenderer & Ordered>();

  /** At least two slots, in the order of their places. */
  constructor(slots: readonly Slot[]) {
    super();
    this.slots = new Map(slots.map((slot) => [slot.viewPos, slot]));
    this.lowest = slots[0].viewPos;
    this.highest = slots[slots.length - 1].viewPos;
    this.stride = new vec2(slots[1].ox - slots[0].ox, slots[1].oy - slots[0].oy);
    this.touchEnabled = true;
    this.on(TOUCH.begin, this.onPress, this);
    this.on(TOUCH.move, this.onMove, this);
    for (const end of [TOUCH.end, TOUCH.cancel, TOUCH.outside]) this.on(end, this.onLift, this);
  }

  get dataProvider(): Collection {
    return this.items;
  }
  set dataProvider(items: Collection) {
    this.listen(false);
    this.items = items;
    if (this.onStage) this.listen(true);
    this.dropRows();
    this.moveItems();
  }

  get selectedIndex(): number {
    return this.selected;
  }
  set selectedIndex(index: number) {
    if (index === this.selected) return;
    this.selected = index;
    this.snapping = true;
    this.moveItems();
  }

  /** How many places the selected item stands beside the middle. */
  get offset(): number {
    return this.shift;
  }
  set offset(places: number) {
    if (places === this.shift) return;
    this.shift = places;
    this.moveItems();
  }

  // Items

  /** The items are placed anew before the next frame, or when the carousel comes to the stage. */
  private moveItems(): void {
    this.moving = true;
    this.invalidate();
  }

  override layOut(): void {
    if (this.moving && this.onStage) this.placeItems();
    super.layOut();
  }

  private placeItems(): void {
    this.moving = false;
    const { selected, shift, shown, items } = this;
    const middle = selected - shift;
    const wanted = itemsBetween(this.lowest + middle, this.highest + middle, items.length);
    for (const index of shown.keys()) if (!wanted.has(index)) this.dropRow(index);
    for (const index of wanted) {
      const row = shown.get(index) ?? this.addRow(index);
      const place = this.placeOf(index);
      const look = lookAt(this.slots, place);
      row.zOrder = Math.abs(place);
      if (look) Object.assign(row, { horizontalCenter: look.ox, verticalCenter: look.oy }, look.prop);
    }
    // the nearest one is drawn on top
    sortChildrenByFunc(this, (a, b) => depthOf(b) - depthOf(a));
  }

  private placeOf(index: number): number {
    return nearestWay(index - this.selected + this.shift, this.items.length);
  }

  private addRow(index: number): ItemRenderer & Ordered {
    const row = this.stock.take(this.stock.kind(this.itemRenderer, undefined));
    this.shown.set(index, row);
    row.once('added', () => this.fill(row, index)); // as in lists: between getting its parent and entering the stage
    return this.addChild(row);
  }

  private fill(row: ItemRenderer, index: number): void {
    row.itemIndex = index;
    row.data = this.items.items[index];
  }

  private dropRow(index: number): void {
    const row = this.shown.get(index) as ItemRenderer;
    this.shown.delete(index);
    this.removeChild(row);
    this.stock.giveBack(row);
  }

  private dropRows(): void {
    for (const index of this.shown.keys()) this.dropRow(index);
  }

  private listen(on: boolean): void {
    this.items.off('change', this.onChange, this);
    released(this);
    if (!on) return;
    this.items.on('change', this.onChange, this);
    taken('carousel listening to its collection', this);
  }

  private onChange(...[from, removed, added]: CollectionChange): void {
    const { length } = this.items;
    const end = removed === added ? from + added : length; // the others have moved
    for (const [index, row] of this.shown) if (index >= from && index < end) this.fill(row, index);
    this.moveItems();
  }

  // Life

  /** A collection may outlive the carousel, and what rows take for their time on the stage goes with it. */
  protected override enterStage(): void {
    this.listen(true);
    clock.startTick(this.onUpdate, this);
    this.moveItems();
  }

  protected override leaveStage(): void {
    this.listen(false);
    clock.stopTick(this.onUpdate, this);
    this.drag = undefined;
    this.dropRows();
  }

  override destroy(options?: DestroyOptions): void {
    super.destroy(options);
    this.stock.destroy();
  }

  private onUpdate(): void {
    if (!this.snapping) return;
    const step = director.tickSec * SNAP_RATE;
    this.snapping = Math.abs(this.shift) > step;
    this.offset = this.snapping ? this.shift - Math.sign(this.shift) * step : 0;
    if (!this.snapping) this.emit('change');
  }

  // Touch

  private onPress({ global }: Touch): void {
    this.drag = { from: vec2.fromObject(global), shift: this.shift };
    this.snapping = false;
  }

  /** One stride of the finger moves everything by one place. */
  private onMove({ global }: Touch): void {
    if (!this.drag) return;
    const way = vec2.sub(global, this.drag.from);
    this.offset = this.drag.shift + vec2.dot(way, this.stride) / vec2.lenSq(this.stride);
  }

  /** What is nearest to the middle is selected; it stays where it is and glides the rest of the way. */
  private onLift(): void {
    if (!this.drag) return;
    this.drag = undefined;
    const { length } = this.items;
    if (!length) return;
    const places = Array.from({ length }, (_, index) => this.placeOf(index));
    const nearest = Math.min(...places.map(Math.abs));
    this.selected = places.findIndex((place) => Math.abs(place) === nearest);
    this.shift = places[this.selected];
    this.snapping = true;
    this.moveItems();
  }
}
