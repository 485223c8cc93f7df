/** @namespace misc */
import { widget } from '#engine/skins/skinned';
import type { Touch } from '#engine/touch';
import { exact } from '#framework/helpers/numbers';
import { table } from '#framework/table';
import { getIcon } from '../icons.ts';
import { tap } from '../tap.ts';
import { ViewAgent } from '../viewAgent.ts';
import { followNeed } from './need.ts';

/** A button below its price, which is red while the player cannot pay it. */
export class BtnUpgrade extends widget('BtnUpgrade') {
  /** the main act of its screen */
  yellow = false;
  /**
   * Listens for this button entering and leaving the stage, and calls `onCreate` at each entry.
   */
  readonly agent = new ViewAgent(this);
  /**
   * Kept beyond a visit, so that the next one can follow the same need again.
   */
  private price?: [itemId: number, need: number];

  protected override skinned(): void {
    this.btn.skin = this.yellow ? 'BtnYellowL' : 'BtnBlue';
  }

  get text(): string {
    return this.btn.text;
  }
  set text(text: string) {
    this.btn.text = text;
  }

  get icon(): string {
    return `${this.iconDisplay.source ?? ''}`;
  }
  set icon(icon: string) {
    this.iconDisplay.source = icon;
  }

  /**
   * Listens on the inner button, not on the whole widget with its price.
   */
  onTap<T>(handler: (this: T, touch: Touch) => unknown, self?: T): void {
    tap(this.btn, handler, self);
  }

  setItemNeed(itemId: number, need: number): void {
    this.icon = getIcon(table.get('item', itemId).mIcon);
    this.lbNum.text = `${exact(need)}`;
    this.price = [itemId, need];
    // The price must be stored first, since `onCreate` reads it. Off the stage this step is left
    // to the next entry.
    if (this.onStage) this.onCreate();
  }

  onCreate(): void {
    if (this.price) followNeed(this.agent, this.lbNum, ...this.price);
  }
}
