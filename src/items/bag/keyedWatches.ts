/*
 * Keeps a separate list of callbacks for each key and calls those whose keys are named, in the
 * order given.
 */
import { CallbackList } from '#framework/actions/callbackList';
import { attempt } from '#net/attempt';

type Watch<T> = (this: T) => unknown;

/** Who wants to hear of changes, by what has changed. */
export class KeyedWatches<Key> {
  private readonly lists = new Map<Key, CallbackList>();

  add<T>(key: Key, fn: Watch<T>, self?: T): void {
    const list = this.lists.get(key) ?? new CallbackList();
    this.lists.set(key, list);
    list.push(fn, self);
  }

  /** Whether it was there. */
  remove<T>(key: Key, fn: Watch<T>, self?: T): boolean {
    const list = this.lists.get(key);
    const before = list?.length ?? 0;
    list?.remove(fn, self);
    return before > (list?.length ?? 0);
  }

  call(keys: Iterable<Key>): void {
    // Each key has its own attempt, so a failure under one does not silence the next; a key nobody
    // watches is passed over.
    for (const key of keys) attempt(() => this.lists.get(key)?.invoke(false));
  }
}
