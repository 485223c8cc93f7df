/**
 * A player's document: a plain object that the client mirrors. Handlers read and change it through a recorder, which
 * writes the patch for the client, so that nobody writes one by hand.
 */
import { deepCopy } from '#framework/helpers/records';

/** Path to new value; null removes it. */
export type Patch = Record<string, unknown>;

export interface Recorder<T> {
  /** Reads like the document and changes it; what is stored there is a copy. */
  document: T;
  /** What has changed, or nothing. */
  patch(): Patch | undefined;
}

/** Keys that a path cannot name; a change of theirs is written as a change of the record that holds them. */
const UNNAMEABLE = /^$|[.[\]'"]/;
/** The path of the whole document. */
export const ROOT = '/';
const pathOf = (keys: string[]): string => keys.join('.') || ROOT;

export function record<T extends object>(document: T): Recorder<T> {
  const changed = new Map<string, string[]>();
  const views = new WeakMap<object, object>();

  /** `whole`: the value at `keys` is a list or lies in one; lists are always sent whole. */
  function view(target: object, keys: string[], whole: boolean): object {
    const known = views.get(target);
    if (known) return known;
    const keysOf = (key: string) => (whole || UNNAMEABLE.test(key) ? keys : [...keys, key]);
    const touch = (key: string) => changed.set(pathOf(keysOf(key)), keysOf(key));
    const remove = (key: string | symbol) => {
      if (Reflect.has(target, key)) touch(String(key));
      return Reflect.deleteProperty(target, key);
    };
    const made = new Proxy(target, {
      get(_, key) {
        const member: unknown = Reflect.get(target, key);
        if (typeof member !== 'object' || member === null || typeof key === 'symbol') return member;
        return view(member, keysOf(key), whole || UNNAMEABLE.test(key) || Array.isArray(member));
      },
      set(_, key, value) {
        if ((value ?? null) === null && !Array.isArray(target)) return remove(key);
        if (Reflect.get(target, key) !== value) touch(String(key));
        return Reflect.set(target, key, deepCopy(value));
      },
      deleteProperty: (_, key) => remove(key),
    });
    views.set(target, made);
    return made;
  }

  function valueAt(keys: string[]): unknown {
    return (
      keys.reduce<unknown>((value, key) => (value as Record<string, unknown> | undefined)?.[key], document) ?? null
    );
  }

  function patch(): Patch | undefined {
    const covered = (keys: string[]) => keys.some((_, depth) => changed.has(pathOf(keys.slice(0, depth))));
    const rows = [...changed].filter(([, keys]) => !covered(keys));
    return rows.length ? Object.fromEntries(rows.map(([path, keys]) => [path, valueAt(keys)])) : undefined;
  }

  return { document: view(document, [], false) as T, patch };
}
