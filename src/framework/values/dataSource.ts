/**
 * Values that say when they change. Screens never poll: they watch.
 *
 * @namespace kval
 */
import { released, taken } from '#engine/live';
import { error } from '../log.ts';
import { Bind } from './bind.ts';
import { isAbsent, sameValue } from './equal.ts';

/** `initial` is true in the call that `addWatch` makes and false in those of `dispatch`; a write gives none. */
export type Watcher<T> = (value: T, initial?: boolean) => unknown;

interface Watch {
  watcher: Watcher<never>;
  removed: boolean;
}

/** A source that is made without a value holds none until it is written: give such a T an `undefined`. */
export class DataSource<T = unknown> {
  #held: T;
  #fallback?: T;
  /** replaced, never changed, when a watcher comes or goes: a pass walks the list that it began with */
  #watches: readonly Watch[] = [];
  #isSetting = false;
  #isDispatching = false;
  #isDirty = false;

  constructor(initial?: T) {
    this.#held = initial as T;
  }

  /** The held value, or the default while there is none. */
  get value(): T {
    if (Number.isNaN(this.#held)) return this.#fallback as T;
    return isAbsent(this.#held) && this.#fallback !== undefined ? this.#fallback : this.#held;
  }

  /** Tells the watchers when the value differs from the held one. */
  set value(value: T) {
    if (this.#isSetting) throw new Error('val.DataSource: 数据源循环触发更新！');
    if (sameValue(value, this.#held)) return;
    this.#isSetting = true;
    this.#held = value;
    this.#isDirty = false;
    try {
      for (const watch of this.#watches) call(watch, value);
    } finally {
      this.#isSetting = false;
    }
  }

  /** Changes the value and tells nobody; `dispatch` does later. */
  setValue(value: T): void {
    if (sameValue(value, this.#held)) return;
    this.#held = value;
    this.#isDirty = true;
  }

  /** Changed silently since the watchers last heard of it. */
  get dirty(): boolean {
    return this.#isDirty;
  }

  setDefault(value: T): void {
    this.#fallback = value;
  }

  /** The answer is the watcher itself, to remove it with. */
  addWatch<W extends Watcher<T>>(watcher: W, callNow = true): W {
    const watch = { watcher, removed: false };
    this.#watches = [...this.#watches, watch];
    taken('watcher', watch);
    if (callNow) watcher(this.value, true);
    return watcher;
  }

  removeWatch(watcher: Watcher<T>): void {
    const watch = this.#watches.find((watch) => watch.watcher === watcher);
    if (!watch) return;
    this.#watches = this.#watches.filter((other) => other !== watch);
    end(watch);
  }

  removeAllWatch(): void {
    const watches = this.#watches;
    this.#watches = [];
    watches.forEach(end);
  }

  get watchCount(): number {
    return this.#watches.length;
  }

  /** Tells every watcher the current value, changed or not; one that fails does not keep it from the others. */
  dispatch(): void {
    if (this.#isDispatching) throw new Error('val.DataSource: Dispatch循环触发！');
    this.#isDispatching = true;
    this.#isDirty = false;
    for (const watch of this.#watches) {
      try {
        call(watch, this.value, false);
      } catch (failure) {
        error(failure);
      }
    }
    this.#isDispatching = false;
  }

  /** Brings the watchers up to date at once; derived values compute anew. */
  validNow(): void {
    this.dispatch();
  }

  /** Ties a property of `target` to this value, the usual one of its kind when none is named. */
  bindWith<O extends object>(
    target: O,
    property?: (keyof O & string) | null,
    convert?: ((value: T) => unknown) | null,
  ): Bind {
    return new Bind(this, target, property, convert);
  }
}

/** Any source, whatever it holds. */
export type AnySource = DataSource<unknown>;

function call(watch: Watch, ...args: [value: unknown, initial?: boolean]): void {
  if (!watch.removed) watch.watcher(...(args as [never]));
}

function end(watch: Watch): void {
  watch.removed = true;
  released(watch);
}
