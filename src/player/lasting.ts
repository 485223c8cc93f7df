/** What follows the player's document for the whole login, and ends with it. */
import { kuser } from '#framework/kuser';
import type { DataSource, Watcher } from '#framework/values/dataSource';
import type { Derived } from '#framework/values/derived';

/** Follows its sources, whoever watches. */
export function lasting<D extends Derived<unknown>>(value: D): D {
  kuser.collector.addStopWatch(value.forever());
  return value;
}

/** Hears the value now, unless `callNow` is false, and each time it changes. */
export function lastingWatch<T>(source: DataSource<T>, watcher: Watcher<T>, callNow = true): void {
  kuser.collector.addRemoveWatch(source, source.addWatch(watcher, callNow));
}
