/** @namespace kstd */

import { awaitStageExit } from '../events.ts';
import { error } from '../log.ts';
import { timer } from '../time/timer.ts';
import type { DataSource, Watcher } from '../values/dataSource.ts';
import type { Entity } from './entity.ts';

type Callback = (...args: never[]) => unknown;

/** Things that are given back together: timers on the server's clock, watchers, derived values, callbacks. */
export class Collector {
  private timeouts = new Set<number>();
  private intervals = new Set<number>();
  private watches: (() => void)[] = [];
  private derived: { stopWatch(): void }[] = [];
  private callbacks: (() => unknown)[] = [];
  private forgetLink?: () => void;

  setTimeout<F extends Callback>(call: F, self: unknown, delay: number, ...args: Parameters<F>): number {
    const run = () => {
      this.timeouts.delete(key);
      call.apply(self as never, args);
    };
    const key = timer.setTimeout(run, null, delay);
    this.timeouts.add(key);
    return key;
  }

  /** Keys of others are ignored. */
  clearTimeout(key: number): void {
    if (this.timeouts.delete(key)) timer.clearTimeout(key);
  }

  setInterval<F extends Callback>(call: F, self: unknown, period: number, ...args: Parameters<F>): number {
    const key = timer.setInterval(call, self, period, ...args);
    this.intervals.add(key);
    return key;
  }

  clearInterval(key: number): void {
    if (this.intervals.delete(key)) timer.clearInterval(key);
  }

  /** Takes the watcher off its source in the end. */
  addRemoveWatch<T>(source: DataSource<T>, watcher: Watcher<T>): void {
    this.watches.push(() => source.removeWatch(watcher));
  }

  /** Stops the derived value in the end. */
  addStopWatch(derived: { stopWatch(): void }): void {
    this.derived.push(derived);
  }

  byDestroy(callback: () => unknown): void {
    this.callbacks.push(callback);
  }

  /** Gives everything back when the entity is destroyed. */
  linkEntity(entity: Entity): void {
    entity.byDestroy(() => this.destroy());
  }

  /** Gives everything back when the object leaves the stage; one object at a time. */
  linkDisplayObject(display: object): void {
    if (this.forgetLink) {
      error('linkDisplayObject: already linked a display object');
      return;
    }
    this.forgetLink = awaitStageExit(display, () => {
      this.forgetLink?.();
      this.forgetLink = undefined;
      this.destroy();
    });
  }

  /** Gives everything back. The collector can be filled again. */
  destroy(): void {
    for (const key of this.timeouts) this.clearTimeout(key);
    for (const key of this.intervals) this.clearInterval(key);
    for (const remove of this.watches.splice(0)) remove();
    for (const value of this.derived.splice(0)) value.stopWatch();
    for (const callback of this.callbacks.splice(0)) callback();
  }
}
