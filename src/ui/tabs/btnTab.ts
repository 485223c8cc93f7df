/** @namespace misc */
import type { Box } from '#engine/display/box';
import { Button } from '#engine/display/button';

/** A tab that stands alone in a panel. Its skin shows the states "normal", "selected" and "achieve". */
export class BtnTab extends Button {
  declare imDot?: Box;

  constructor(skin?: string) {
    super(skin);
    this.currentState = 'normal';
  }

  select(): void {
    this.currentState = 'selected';
  }

  unSelect(): void {
    this.currentState = 'normal';
  }

  /** There is something to claim. */
  achieve(): void {
    this.currentState = 'achieve';
  }

  showDot(on: boolean): void {
    if (this.imDot) this.imDot.visible = on;
  }
}
