import { steadyClock } from '#engine/clock';

/** Milliseconds between two requests: the server refuses clients that ask more often. */
const SPACING = 100;

/** Lets calls through in their order, each some time after the one before, however late the frames are. */
export class Spacing {
  private nextTime = Number.NEGATIVE_INFINITY;
  private waiting: (() => void)[] = [];
  private timer?: number;

  run(call: () => void): void {
    if (this.timer === undefined && steadyClock.now() >= this.nextTime) {
      this.nextTime = steadyClock.now() + SPACING;
      call();
    } else {
      this.waiting.push(call);
      this.timer ??= steadyClock.setTimeout(this.runNext, this, this.nextTime - steadyClock.now());
    }
  }

  /** Forgets who waits, and when the last one went. */
  clear(): void {
    this.nextTime = Number.NEGATIVE_INFINITY;
    steadyClock.clearTimer(this.timer);
    this.timer = undefined;
    this.waiting = [];
  }

  private runNext(): void {
    const call = this.waiting.shift();
    this.nextTime = steadyClock.now() + SPACING;
    this.timer = this.waiting.length ? steadyClock.setTimeout(this.runNext, this, SPACING) : undefined;
    call?.();
  }
}
