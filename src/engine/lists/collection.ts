/**
 * Items of a list that change while they are shown:
 *
 *     const mails = new Collection(kuser.mails);
 *     this.lsMail.data = mails;
 *     mail.read = true;
 *     mails.update(mail);
 *
 * @namespace ui
 */
import { EventEmitter } from 'pixi.js';

/** `removed` items from `index` on gave way to `added` others; as many others when they only changed. */
export type CollectionChange = [index: number, removed: number, added: number];

export class Collection<T = unknown> extends EventEmitter<{ change: CollectionChange }> {
  /** grows with every change, for who could not listen all the time */
  revision = 0;
  private list: T[];

  constructor(items: readonly T[] = []) {
    super();
    this.list = [...items];
  }

  /** Setting it replaces everything. */
  get items(): readonly T[] {
    return this.list;
  }
  set items(items: readonly T[]) {
    const { length } = this.list;
    this.list = [...items];
    this.changed(0, length, items.length);
  }

  get length(): number {
    return this.list.length;
  }

  add(item: T, index = this.list.length): void {
    this.list.splice(index, 0, item);
    this.changed(index, 0, 1);
  }

  remove(item: T): void {
    this.removeAt(this.list.indexOf(item));
  }

  removeAt(index: number): void {
    if (!(index in this.list)) return;
    this.list.splice(index, 1);
    this.changed(index, 1, 0);
  }

  replaceAt(index: number, item: T): void {
    if (!(index in this.list)) return;
    this.list[index] = item;
    this.changed(index, 1, 1);
  }

  /** The item itself has changed: its row is drawn anew. */
  update(item: T): void {
    const index = this.list.indexOf(item);
    if (index >= 0) this.changed(index, 1, 1);
  }

  /** All items may have changed. */
  refresh(): void {
    this.changed(0, this.list.length, this.list.length);
  }

  private changed(...change: CollectionChange): void {
    this.revision++;
    this.emit('change', ...change);
  }
}
