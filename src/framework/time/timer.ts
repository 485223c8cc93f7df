/**
 * Timeouts and intervals that count down on the server's clock. The director drives them, first thing in each frame.
 *
 * @namespace kstd
 */
import { released, taken } from '#engine/live';
import { getServerTime } from './serverTime.ts';

type Callback = (...args: never[]) => unknown;

interface Entry {
  delay: number;
  left: number;
  run(): void;
}

/** Entries by key, in the order in which they were set. Keys are never used again. */
class Countdown {
  private entries = new Map<number, Entry>();
  private nextKey = 0;

  constructor(
    private readonly kind: string,
    private readonly repeats: boolean,
  ) {}

  add(delay: number, run: () => void): number {
    const entry = { delay, left: delay, run };
    taken(this.kind, entry);
    this.entries.set(this.nextKey, entry);
    return this.nextKey++;
  }

  remove(key: number | undefined): void {
    const entry = key === undefined ? undefined : this.entries.get(key);
    if (!entry) return;
    this.entries.delete(key as number);
    released(entry);
  }

  clear(): void {
    for (const entry of this.entries.values()) released(entry);
    this.entries.clear();
  }

  /** Counts all entries down and gives the keys of those that are due. */
  count(elapsed: number): number[] {
    const due: number[] = [];
    for (const [key, entry] of this.entries) {
      entry.left -= elapsed;
      if (entry.left < 0) due.push(key);
    }
    return due;
  }

  /** Runs the due entries, but for those that are removed before their turn. */
  run(due: number[]): void {
    for (const key of due) {
      const entry = this.entries.get(key);
      if (!entry) continue;
      // before the call: one that fails does not run again in each frame
      if (this.repeats) entry.left = entry.delay;
      else this.remove(key);
      entry.run();
    }
  }
}

export class Timer {
  private timeouts = new Countdown('server timeout', false);
  private intervals = new Countdown('server interval', true);
  private lastTime = getServerTime();

  /** Runs in the first frame in which more than `delay` milliseconds have passed. */
  setTimeout<F extends Callback>(call: F, self: unknown, delay: number, ...args: Parameters<F>): number {
    return this.timeouts.add(delay, () => call.apply(self as never, args));
  }

  clearTimeout(key: number | undefined): void {
    this.timeouts.remove(key);
  }

  /** Runs at most once a frame; the time by which a frame was late is not made up. */
  setInterval<F extends Callback>(call: F, self: unknown, period: number, ...args: Parameters<F>): number {
    return this.intervals.add(period, () => call.apply(self as never, args));
  }

  clearInterval(key: number | undefined): void {
    this.intervals.remove(key);
  }

  clearAllTimeout(): void {
    this.timeouts.clear();
  }

  clearAllInterval(): void {
    this.intervals.clear();
  }

  reset(): void {
    this.clearAllInterval();
    this.clearAllTimeout();
  }

  /** One frame. However long it was, and however the server's clock was set meanwhile, all of it counts. */
  onUpdate(): void {
    const now = getServerTime();
    const elapsed = now - this.lastTime;
    this.lastTime = now;
    // both are counted before anything runs: what a callback adds waits for the next frame
    const [timeouts, intervals] = [this.timeouts.count(elapsed), this.intervals.count(elapsed)];
    this.timeouts.run(timeouts);
    this.intervals.run(intervals);
  }
}

export const timer = new Timer();
