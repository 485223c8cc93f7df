import { kuser } from '#framework/kuser';
import type { Derived } from '#framework/values/derived';

/** Follows its sources for the whole login, whoever watches. */
export function lasting<D extends Derived<unknown>>(value: D): D {
  kuser.collector.addStopWatch(value.forever());
  return value;
}
