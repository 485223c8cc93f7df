/**
 * Pools of objects that come and go many times a second, by class and key.
 *
 * @namespace kstd
 */
import { clock } from '#engine/clock';
import { type AnyClass, nameOfClass } from '#engine/registry';
import { error } from '../log.ts';

/** What a pooled object carries. */
interface Pooled {
  __poolKey__?: string;
  __recycleTime__?: number;
  /** called before the resetter when the object is used again */
  onCacheReset?(): void;
}

interface Entry {
  build(key: string, ...args: unknown[]): Pooled;
  reset?(item: Pooled): void;
  /** by key; the last of a pool was recycled last */
  pools: Map<string, Pooled[]>;
}

/** How long an object waits to be used again. */
const EXPIRY = 20_000;
const CHECK_INTERVAL = 1000;

export class Cache {
  private entries = new Map<AnyClass, Entry>();
  private lastCheck = 0;

  /** `build` gets the key and what else `fetch` was given. */
  register<T extends object, A extends unknown[]>(
    cls: abstract new (...args: never) => T,
    build: (key: string, ...args: A) => T,
    reset?: (item: T) => void,
  ): void {
    if (this.entries.has(cls)) error('Cache.register: 重复注册缓存类', nameOfClass(cls));
    else this.entries.set(cls, { build, reset, pools: new Map() } as unknown as Entry);
  }

  /** The object that was recycled last under the key, or a new one. Undefined for a class without pools. */
  fetch<T extends object>(
    cls: abstract new (...args: never) => T,
    key: string | number = 'inst',
    ...args: unknown[]
  ): T | undefined {
    const entry = this.entries.get(cls);
    if (!entry) {
      error(`Cache.fetch: 没有注册缓存的类(${nameOfClass(cls)})`);
      return undefined;
    }
    const poolKey = String(key);
    let item = entry.pools.get(poolKey)?.pop();
    if (item && entry.reset) {
      item.onCacheReset?.();
      entry.reset(item);
    } else if (!item) {
      item = entry.build(poolKey, ...args);
      item.__poolKey__ = poolKey;
    }
    return item as T;
  }

  /** Gives an object back that `fetch` gave. Whoever recycles it must not use it any more. */
  recycle(item: object): void {
    const { __poolKey__: key } = item as Pooled;
    if (key === undefined) {
      error('Cache.recycle: 不能回收外部创建的对象');
      return;
    }
    const cls = item.constructor as AnyClass;
    const pools = this.entries.get(cls)?.pools;
    if (!pools) {
      error('Cache.recycle: 不能回收没注册的类(%s)', nameOfClass(cls));
      return;
    }
    (item as Pooled).__recycleTime__ = clock.now();
    const pool = pools.get(key);
    if (pool) pool.push(item);
    else pools.set(key, [item]);
    clock.startTick(this.dropExpired, this);
  }

  /** Empties all pools. */
  clear(): void {
    for (const { pools } of this.entries.values()) pools.clear();
    clock.stopTick(this.dropExpired, this);
  }

  /** In each frame while something waits; it looks once a second. */
  private dropExpired(now: number): void {
    if (now - this.lastCheck < CHECK_INTERVAL) return;
    this.lastCheck = now;
    let waiting = 0;
    for (const { pools } of this.entries.values()) {
      for (const pool of pools.values()) waiting += dropExpired(pool, now);
    }
    if (!waiting) clock.stopTick(this.dropExpired, this);
  }
}

/** In place, as this runs during battles. The answer is how many are left. */
function dropExpired(pool: Pooled[], now: number): number {
  let kept = 0;
  for (const item of pool) if (now - (item.__recycleTime__ ?? 0) < EXPIRY) pool[kept++] = item;
  pool.length = kept;
  return kept;
}
