/** @namespace kstd */
import { gameCache } from '../pools/gameCache.ts';

interface Entry {
  fn: (this: never, ...args: never) => unknown;
  self: unknown;
  bound: unknown[];
  removed: boolean;
}

/** Callbacks that run together, such as those of a view that closes. */
export class CallbackList {
  private entries: Entry[] = [];

  get length(): number {
    return this.entries.length;
  }

  /** `bound` comes before what `invoke` gives. */
  push<A extends unknown[], T>(fn: (this: T, ...args: A) => unknown, self?: T, ...bound: unknown[]): void {
    this.entries.push({ fn, self, bound, removed: false });
  }

  /** Takes out every entry of the function with this receiver. */
  remove<A extends unknown[], T>(fn: (this: T, ...args: A) => unknown, self?: T): void {
    this.drop((entry) => entry.fn === fn && entry.self === self);
  }

  clear(): void {
    this.drop(() => true);
  }

  /**
   * Calls who is in the list now, in order, on its own receiver or else on `self`. What is removed meanwhile and had
   * not its turn is left out; what is added meanwhile waits for the next call, which finds it only without `clearAfter`.
   */
  invoke(clearAfter = true, self?: unknown, ...args: unknown[]): void {
    for (const entry of this.entries.slice()) {
      if (!entry.removed) entry.fn.apply((entry.self ?? self) as never, [...entry.bound, ...args] as never);
    }
    if (clearAfter) this.clear();
  }

  private drop(leaves: (entry: Entry) => boolean): void {
    for (const entry of this.entries) entry.removed ||= leaves(entry);
    this.entries = this.entries.filter((entry) => !entry.removed);
  }
}

gameCache.register(
  CallbackList,
  () => new CallbackList(),
  (list) => list.clear(),
);
