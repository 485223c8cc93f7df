/** @namespace misc */
import { Image } from '#engine/display/image';
import { removeTweens, tween } from '#engine/tween';

const WIDE = 1.1;
const CLOSE_MS = 140;

/** What marks a chosen cell: it closes round it from outside. */
export class Brackets extends Image {
  constructor() {
    super();
    this.source = 'selected_png';
    this.on('visibleChanged', this.embrace, this);
  }

  private embrace(): void {
    removeTweens(this);
    this.pressed = 1;
    if (this.visible && this.onStage)
      tween<Brackets>(this).set({ pressed: WIDE }).to({ pressed: 1 }, CLOSE_MS, 'backOut');
  }

  protected override leaveStage(): void {
    super.leaveStage();
    removeTweens(this);
    this.pressed = 1;
  }
}
