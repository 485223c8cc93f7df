/**
 * Rows that can be tapped and selected, one for each item:
 *
 *     <list id="lsMail" flow="column" gap={8} itemRenderer="mail.IrMail" />
 *
 *     this.lsMail.data = kuser.mails;
 *     this.lsMail.on('itemTap', ({ item }: ItemTap<Mail>) => openMail(item));
 *
 * Directly inside a scroller only the rows in view exist, and are used again for others.
 *
 * A tap selects its row, then `itemTap` is raised: whoever refuses sets the selection back, at once or later.
 *
 * @namespace ui
 */
import type { Container } from 'pixi.js';
import { TOUCH, type Touch } from '../touch.ts';
import type { ItemRenderer } from './itemRenderer.ts';
import { VirtualGroup } from './virtualGroup.ts';

export interface ItemTap<T = unknown> {
  item: T;
  itemIndex: number;
  itemRenderer: ItemRenderer<T>;
}

export class List extends VirtualGroup {
  /** several rows can be selected: a tap selects a row, the next one on it takes that back */
  multiple = false;

  private marks: readonly number[] = [];

  constructor() {
    super();
    this.flow = 'column';
    this.eventMode = 'static'; // hears the taps of its rows, without taking touches between them
    this.on(TOUCH.tap, this.onTap, this);
  }

  /** The selected item's place; -1 when none is selected. */
  get selectedIndex(): number {
    return this.marks[0] ?? -1;
  }
  set selectedIndex(index: number) {
    this.selectedIndices = [index];
  }

  get selectedItem(): unknown {
    return this.items[this.selectedIndex];
  }

  /** All selected places, in the order in which they were selected. */
  get selectedIndices(): readonly number[] {
    return this.marks;
  }
  set selectedIndices(indices: readonly number[]) {
    this.marks = indices.filter((index) => index >= 0);
    for (const row of this.rows) this.dress(row);
  }

  /** Does what a tap on that item's row does. */
  tapItem(index: number): void {
    const itemRenderer = this.rendererAt(index);
    const { marks } = this;
    if (!this.multiple) this.selectedIndex = index;
    else this.selectedIndices = marks.includes(index) ? marks.filter((mark) => mark !== index) : [...marks, index];
    this.emit('itemTap', { item: this.items[index], itemIndex: index, itemRenderer });
  }

  protected override dress(row: ItemRenderer): void {
    row.selected = this.marks.includes(row.itemIndex);
  }

  /** The selection goes with its items; where they are replaced, it stays at its place. */
  protected override itemsMoved(index: number, removed: number, added: number): void {
    super.itemsMoved(index, removed, added);
    this.marks = this.marks
      .filter((mark) => mark < index + added || mark >= index + removed)
      .map((mark) => (mark >= index + removed ? mark + added - removed : mark));
  }

  private onTap(touch: Touch): void {
    for (let box: Container | null = touch.target; box && box !== this; box = box.parent) {
      if (box instanceof List && box.listenerCount('itemTap')) return; // the tap was for a list inside the row
      if (box.parent !== this) continue;
      const { itemIndex } = box as ItemRenderer;
      if (itemIndex < this.items.length) this.tapItem(itemIndex); // the row of an item that is gone stands until the next frame
    }
  }
}
