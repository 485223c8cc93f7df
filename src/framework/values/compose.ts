/**
 * A value computed from a map or list of sources.
 *
 * @namespace kval
 */
import { assert } from '../log.ts';
import { type AnySource, DataSource, type Watcher } from './dataSource.ts';
import { Derived } from './derived.ts';

/** What the compute function reads: the source map with each source replaced by its value. */
export type ValuesOf<M> = {
  [K in keyof M]: M[K] extends DataSource<infer V> ? V : M[K] extends Plain ? ValuesOf<M[K]> : M[K];
};

type Plain = readonly unknown[] | Record<string, unknown>;
type Cache = Record<string, unknown>;

export class Compose<T, M extends object = object> extends Derived<T> {
  private evaluate?: () => T;
  private watched: [AnySource, Watcher<unknown>][] = [];

  /** Members of `sources` that are no sources, maps or lists are constants. */
  constructor(sources: M, evaluate: (values: ValuesOf<M>) => T) {
    super();
    this.setUpSourceMap(sources, evaluate);
  }

  /** Follows other sources from now on. */
  setUpSourceMap(sources: M, evaluate: (values: ValuesOf<M>) => T): void {
    this.stopWatch();
    assert(isPlain(sources), 'Compose: srcMap must be object(or array).');
    const values = this.follow(sources) as ValuesOf<M>;
    this.evaluate = () => evaluate(values);
    this.compute();
  }

  override stopWatch(): void {
    const watched = this.watched;
    this.watched = [];
    this.evaluate = undefined;
    for (const [source, watcher] of watched) source.removeWatch(watcher);
  }

  protected override compute(): void {
    if (this.evaluate) this.value = this.evaluate();
  }

  private follow(sources: object): Cache {
    const cache: Cache = Array.isArray(sources) ? ([] as unknown as Cache) : Object.create(null);
    for (const [key, member] of Object.entries(sources)) {
      if (member instanceof DataSource) this.followSource(member, cache, key);
      else cache[key] = isPlain(member) ? this.follow(member) : member;
    }
    return cache;
  }

  private followSource(source: AnySource, cache: Cache, key: string): void {
    cache[key] = source.value;
    const watcher = source.addWatch(() => {
      cache[key] = source.value; // what has gone reads as its default
      this.compute();
    }, false);
    this.watched.push([source, watcher]);
  }
}

function isPlain(value: unknown): value is Plain {
  if (typeof value !== 'object' || value === null) return false;
  const prototype = Object.getPrototypeOf(value);
  return Array.isArray(value) || prototype === Object.prototype || prototype === null;
}
