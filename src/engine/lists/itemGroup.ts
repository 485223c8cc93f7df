/**
 * A group that has a row for each item of its data. The rows are made when they are needed for the layout or asked for,
 * so that data, renderer and flow can be set in any order.
 */
import type { DestroyOptions } from 'pixi.js';
import type { Size } from '../display/box.ts';
import { Group } from '../display/group.ts';
import { layoutOptions } from '../display/layoutOptions.ts';
import { released, taken } from '../live.ts';
import { Collection, type CollectionChange } from './collection.ts';
import { ItemRenderer } from './itemRenderer.ts';
import { type RendererClass, type RowKind, RowStock } from './rowStock.ts';

export type ListData = readonly unknown[] | Collection;

export interface ItemGroup {
  /** the class of the rows, or its registered name */
  itemRenderer: RendererClass | string;
  /** the skin of the rows, for a class that does not give itself one */
  itemSkin: string | undefined;
  /** chooses the class for each item; instead of `itemRenderer` */
  rendererOf: ((item: never, index: number) => RendererClass) | undefined;
}

export class ItemGroup extends Group {
  protected readonly stock = new RowStock();

  private source: ListData = [];
  private seenRevision = 0;
  private wasAway = false;
  /** rows come and go */
  protected filling = false;
  /** rows whose item has changed */
  private readonly changed = new Set<ItemRenderer>();

  get data(): ListData {
    return this.source;
  }
  set data(data: ListData) {
    const { length } = this.items;
    this.listen(false);
    this.source = data;
    if (data instanceof Collection) this.seenRevision = data.revision;
    this.itemsMoved(0, length, this.items.length);
    if (this.onStage) this.listen(true);
    this.refresh();
  }

  get items(): readonly unknown[] {
    return this.source instanceof Collection ? this.source.items : this.source;
  }

  /** The rows that exist, in the order of their items. */
  get rows(): ItemRenderer[] {
    return this.children.filter((child): child is ItemRenderer => child instanceof ItemRenderer);
  }

  /** The row of the item at that place; undefined when there is none, or when it is out of view in a scroller. */
  rendererAt(index: number): ItemRenderer | undefined {
    this.fill();
    const { rows } = this;
    return rows[index - (rows[0]?.itemIndex ?? 0)];
  }

  /** Any item may have changed: all rows are drawn anew before the next frame. */
  refresh(): void {
    for (const row of this.rows) this.changed.add(row);
    this.invalidate();
  }

  /** The first item that has to have a row, and the one after the last. */
  protected rowsWanted(): [number, number] {
    return [0, this.items.length];
  }

  /** `removed` items from `index` on gave way to `added` others. */
  protected itemsMoved(_index: number, _removed: number, _added: number): void {}

  /** A row gets its item next. */
  protected dress(_row: ItemRenderer): void {}

  protected kindAt(index: number): RowKind {
    const renderer = this.rendererOf?.(this.items[index] as never, index) ?? this.itemRenderer;
    return this.stock.kind(renderer, this.itemSkin);
  }

  private fill(): void {
    // a row may ask for its neighbour while it is drawn, and a late reply for a row of a closed panel
    if (this.filling || this.destroyed) return;
    this.filling = true;
    const changed = new Set(this.changed);
    this.changed.clear();
    try {
      const [from, to] = this.rowsWanted();
      const rows = this.recycle(from, to);
      for (let index = from; index < to; index++) {
        const row = rows[index - from];
        if (row?.itemIndex !== index) rows.splice(index - from, 0, this.addRow(index, index - from));
        else if (changed.has(row) || row.data !== this.items[index]) this.draw(row, index);
      }
    } finally {
      this.filling = false;
    }
  }

  /** Takes away the rows that are not wanted, and gives the others. */
  private recycle(from: number, to: number): ItemRenderer[] {
    return this.rows.filter((row) => {
      const { itemIndex } = row;
      if (itemIndex >= from && itemIndex < to && this.stock.kindOf(row) === this.kindAt(itemIndex)) return true;
      this.removeChild(row);
      this.stock.giveBack(row);
      return false;
    });
  }

  private addRow(index: number, place: number): ItemRenderer {
    const row = this.stock.take(this.kindAt(index));
    // between getting its parent and entering the stage
    row.once('added', () => this.draw(row, index));
    return this.addChildAt(row, place);
  }

  private draw(row: ItemRenderer, index: number): void {
    row.itemIndex = index;
    this.dress(row);
    try {
      row.data = this.items[index];
    } catch (error) {
      // one bad row must not take the layout of the whole screen with it
      queueMicrotask(() => {
        throw error;
      });
    }
  }

  protected override measure(): Size {
    this.fill();
    return super.measure();
  }

  override layOut(): void {
    this.fill();
    super.layOut();
  }

  override destroy(options?: DestroyOptions): void {
    super.destroy(options);
    this.stock.destroy();
  }

  // A collection may outlive the list, which therefore listens to it only on the stage

  protected override enterStage(): void {
    this.listen(true);
    const missed = this.source instanceof Collection && this.source.revision !== this.seenRevision;
    // what rows take for their time on the stage has gone with it: they need their data again
    if (this.wasAway || missed) this.refresh();
  }

  protected override leaveStage(): void {
    this.listen(false);
    this.wasAway = true;
  }

  private listen(on: boolean): void {
    const { source } = this;
    if (!(source instanceof Collection)) return;
    source.off('change', this.onChange, this);
    released(this);
    if (!on) return;
    source.on('change', this.onChange, this);
    taken('list listening to its collection', this);
  }

  private onChange(...[index, removed, added]: CollectionChange): void {
    this.itemsMoved(index, removed, added);
    for (const row of this.rows) if (row.itemIndex >= index && row.itemIndex < index + added) this.changed.add(row);
    this.invalidate();
  }

  static {
    layoutOptions<ItemGroup>(ItemGroup, { itemRenderer: ItemRenderer, itemSkin: undefined, rendererOf: undefined });
  }
}
