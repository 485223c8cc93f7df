/*
 * Covers the object pools first: order of reuse, expiry and misuse, with error lines caught in
 * `lines`. The last tests turn to the values kept for a player on the device or for a login in
 * memory. `describeLive()` is expected to be empty once nothing waits in a pool.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Clock, clock } from '#engine/clock';
import { describeLive, watchLive } from '#engine/live';
import { appendToConsole, consoleCreated } from '../log.ts';
import { LocalData, TempData } from '../storage/localData.ts';
import { readDevice, writeDevice } from '../storage.ts';
import { Cache } from './cache.ts';

class Arrow {
  constructor(readonly row: string) {}
  onCacheReset = vi.fn();
}

const lines: string[] = [];

beforeEach(() => {
  lines.length = 0;
  consoleCreated.fill(() => true);
  appendToConsole.fill((text) => lines.push(text));
  watchLive(true);
});

afterEach(() => {
  consoleCreated.fill();
  appendToConsole.fill();
  clock.reset();
  vi.restoreAllMocks();
  watchLive(false);
});

function arrows() {
  const cache = new Cache();
  const reset = vi.fn();
  cache.register(Arrow, (row) => new Arrow(row), reset);
  const fetch = (row: number) => cache.fetch(Arrow, row) as Arrow;
  return { cache, reset, fetch };
}

test('the object that came back last is used first, after its reset', () => {
  const { cache, reset, fetch } = arrows();
  const [a, b, other] = [fetch(7), fetch(7), fetch(8)];
  expect([a.row, other.row]).toEqual(['7', '8']);
  // Key 7 now holds a, then b, and the pool is taken from its end, so b comes out first. Resets
  // run on reuse, not on return.
  for (const arrow of [a, other, b]) cache.recycle(arrow);
  expect(reset).not.toHaveBeenCalled();
  expect([fetch(7), fetch(7)]).toEqual([b, a]);
  expect(reset.mock.calls).toEqual([[b], [a]]);
  expect(a.onCacheReset).toHaveBeenCalledOnce();
  expect([a, b]).not.toContain(fetch(7));
  cache.clear();
  expect(fetch(8)).not.toBe(other);
  expect(describeLive()).toEqual([]);
});

test('an object waits for twenty seconds', () => {
  let now = 100_000;
  vi.spyOn(clock, 'now').mockImplementation(() => now);
  const pass = (ms: number) => {
    now += ms;
    clock.advance();
  };
  const { cache, fetch } = arrows();
  const [early, late] = [fetch(1), fetch(1)];
  cache.recycle(early);
  pass(500);
  cache.recycle(late);
  // The time is now 120 000. `early` came back at 100 000 and has waited the full 20 000, which is
  // already too long; `late` came back at 100 500 and stays with 19 500.
  pass(19_500);
  expect(fetch(1)).toBe(late);
  expect(fetch(1)).not.toBe(early);
  cache.recycle(late);
  pass(20_000);
  expect(describeLive()).toEqual([]);
});

test('misuse is logged and changes nothing', () => {
  const { cache, fetch } = arrows();
  cache.register(Arrow, () => new Arrow('second'));
  expect(fetch(1).row).toBe('1');
  expect(cache.fetch(Clock)).toBeUndefined();
  cache.recycle(new Arrow('own'));
  // The key set by hand passes the first check, so the object is turned away only because its
  // class has no pools.
  cache.recycle(Object.assign(new Clock(), { __poolKey__: 'inst' }));
  expect(lines).toEqual([
    '[ERROR]Cache.register: 重复注册缓存类Arrow',
    '[ERROR]Cache.fetch: 没有注册缓存的类(Clock)',
    '[ERROR]Cache.recycle: 不能回收外部创建的对象',
    '[ERROR]Cache.recycle: 不能回收没注册的类(%s)Clock',
  ]);
});

test('values of a player stay on the device', () => {
  const data = new LocalData('u1');
  data.set('battleSpeed', 0);
  data.set('__proto__', 2);
  data.set('gone', null);
  // A second instance for the same player has to read what the first one wrote.
  const later = new LocalData('u1');
  expect([later.get('battleSpeed', 1), later.get('gone', 1), later.get('toString', 1)]).toEqual([0, 1, 1]);
  expect(later.get('__proto__')).toBe(2);
  expect(new LocalData('u2').get('battleSpeed')).toBeUndefined();
  writeDevice('local_u1', '');
});

// Valid JSON that is no record must be turned down too. Key "0" shows it for "[1]", which as an
// accepted array would give 1.
test.each(['{"a":', '[1]', '5', 'null'])('a broken record %s counts as none', (text) => {
  writeDevice('local_u3', text);
  const data = new LocalData('u3');
  expect(data.get('0', 'none')).toBe('none');
  data.set('a', 1);
  expect(readDevice('local_u3')).toBe('{"a":1}');
});

test('values of a login stay in memory', () => {
  const data = new TempData();
  data.set('a', 1);
  expect([data.get('a', 2), data.get('b', 2)]).toEqual([1, 2]);
});
