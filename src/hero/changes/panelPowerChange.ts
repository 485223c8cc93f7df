/** @namespace global */
import { MClip } from '#ui/animation/mclip';
import { emptyBox } from '#ui/emptyBox';
import { ScaleMode, Z } from '#ui/layers';
import { panel } from '#ui/panel';

const STAYS = 800;

/** What the formation has gained or lost in power, for a moment. */
export class PanelPowerChange extends panel('PanelPowerChange', {
  zOrder: Z.POP,
  scaleMode: ScaleMode.FULL_SCREEN,
  permanent: true,
  mask: false,
}) {
  /**
   * Set as soon as closing begins, so that a panel on its way out is not taken for one that can
   * still show a new number.
   */
  closed = false;
  private timer?: number;
  private effect?: MClip;

  constructor() {
    super();
    this.touchEnabled = false;
    this.touchChildren = false;
    this.blAdd.visible = false;
  }

  setValue(change: number): void {
    this.blAdd.text = `${change < 0 ? '-' : '+'}${Math.abs(change)}`;
    // Before the panel has finished opening there is no timer, and `onOpenFinish` starts it;
    // afterwards a new number gets its full time again.
    if (this.timer !== undefined) this.closeSoon();
  }

  override onOpenFinish(): void {
    this.blAdd.visible = true;
    this.effect = new MClip('effect_powerup_fresh', undefined, 1);
    this.gpMc.addChild(this.effect);
    this.closeSoon();
  }

  private closeSoon(): void {
    // The earlier timer has to go first, or it would close the panel too soon for the newer
    // number.
    this.clearTimeout(this.timer);
    this.timer = this.setTimeout(this.close, this, STAYS);
  }

  override close(): void {
    this.closed = true;
    super.close();
  }

  override onDestroy(): void {
    emptyBox(this.gpMc);
  }
}
