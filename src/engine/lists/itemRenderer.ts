/**
 * A row of a list: a component that shows one item.
 *
 *     export class IrMail extends row<Mail>()('IrMail') {
 *       override dataChanged(): void {
 *         this.lbTitle.text = this.data.title;
 *       }
 *     }
 *
 * A list uses its rows again for other items, and takes those that are out of view off the stage. `dataChanged` comes
 * first, when the row already has its parents; then the row enters the stage. It also comes when the item has changed,
 * and for each row when the list returns to the stage.
 *
 * @namespace ui
 */
import { Component } from '../display/component.ts';
import type { SkinNode } from '../skins/format.ts';

export class ItemRenderer<T = unknown> extends Component {
  /** the place of the item in the list's data */
  itemIndex = -1;

  private item: T | undefined;
  private marked = false;
  /** the state that follows from `selected` */
  private look = 'up';

  constructor(skin?: string | SkinNode) {
    super();
    // before the skin, which may say otherwise
    this.touchEnabled = true;
    this.currentState = this.look;
    if (skin) this.skin = skin;
  }

  /** The item. Setting it draws the row, also when it is the same one as before. */
  get data(): T {
    return this.item as T;
  }
  set data(item: T) {
    this.item = item;
    this.dataChanged();
  }

  /** Shows the item. */
  dataChanged(): void {}

  /** Whether the list has this row selected. Its skin is then in the state "selected", else in "up". */
  get selected(): boolean {
    return this.marked;
  }
  set selected(selected: boolean) {
    if (selected === this.marked) return;
    this.marked = selected;
    // a row that has given itself another state keeps it
    if (this.currentState !== this.look) return;
    this.look = selected ? 'selected' : 'up';
    this.currentState = this.look;
  }
}
