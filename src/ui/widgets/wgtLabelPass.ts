/** @namespace misc */
import type { DestroyOptions } from 'pixi.js';
import { clock } from '#engine/clock';
import { widget } from '#engine/skins/skinned';
import { noop } from '#framework/helpers/shared';
import { str } from '#framework/strings';
import { OneSecond } from '#framework/time/serverTime';

/** Counts down the seconds after which something happens by itself. */
export class WgtLabelPass extends widget('WgtLabelPass') {
  time = 0;
  private timer?: number;
  private done: () => unknown = noop;

  /**
   * A second call replaces the countdown that runs, whose callback is then never called. With 0
   * seconds, `done` is called before this returns.
   */
  setTime(seconds: number, done: () => unknown = noop): void {
    this.cancel();
    this.time = seconds;
    this.done = done;
    this.timer = clock.setInterval(this.tick, this, OneSecond);
    this.show();
  }

  /** Nothing will happen. */
  cancel(): void {
    clock.clearTimer(this.timer);
    this.done = noop;
  }

  /**
   * The timer would otherwise go on writing to a destroyed label.
   */
  override destroy(options?: DestroyOptions): void {
    this.cancel();
    super.destroy(options);
  }

  private tick(): void {
    this.time--;
    this.show();
  }

  private show(): void {
    this.lb.text = str('lbUniversalPass', this.time);
    if (this.time > 0) return;
    const { done } = this;
    // Goes before `done`, which may start a new countdown that must not be cleared. The callback
    // is kept first, since cancelling forgets it.
    this.cancel();
    done();
  }
}
