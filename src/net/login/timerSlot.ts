import { steadyClock } from '#engine/clock';

/** One timer: what is set last takes the place of what waits. */
export class TimerSlot {
  private timer?: number;

  /** Without a delay it runs at once. */
  set(delay: number, call: () => unknown): void {
    this.clear();
    if (delay) this.timer = steadyClock.setTimeout(call, null, delay);
    else call();
  }

  clear(): void {
    steadyClock.clearTimer(this.timer);
    this.timer = undefined;
  }
}
