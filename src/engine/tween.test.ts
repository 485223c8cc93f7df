/*
 * Plays tweens on a faked `performance` clock, so that time passes only through `go`, which moves
 * it on and then runs one frame for each number given. The tests compare the target's values with
 * the milliseconds gone by, mostly with frames that do not end where steps do, as the time left
 * over has to flow into the next step. All tweens share one set and one clock, so each test must
 * leave both as it found them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from './clock.ts';
import { eases } from './ease.ts';
import { describeLive, watchLive } from './live.ts';
import { removeAllTweens, removeTweens, tween } from './tween.ts';

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['performance'] });
  watchLive(true);
});

afterEach(() => {
  // Stopping a tween is what releases it, so this comes before the count; endless and unfinished
  // ones would be left otherwise.
  removeAllTweens();
  const left = describeLive();
  watchLive(false);
  vi.useRealTimers();
  expect(left).toEqual([]);
});

const go = (...frames: number[]) => {
  for (const ms of frames) {
    vi.advanceTimersByTime(ms);
    clock.advance();
  }
};

test('steps follow each other to the millisecond, and each sets off from what it finds', () => {
  const box = { x: 0, y: 0, shown: false };
  const seen: string[] = [];
  tween(box)
    .to({ x: 100 }, 100)
    .call(() => seen.push(`first ${box.x} ${clock.now() - start}`))
    .wait(50)
    .to({ x: 0, shown: true }, 100);
  const start = clock.now();
  tween(box).to({ y: 10 }, 100);
  go(50);
  expect(box).toEqual({ x: 50, y: 5, shown: false });
  go(70);
  expect([seen, box.y]).toEqual([['first 100 120'], 10]);
  // Changed during the wait, which ends at 150. The last step then sets off from 40, not 100, and
  // at 200 is half way, at 20; `shown` waits for its end.
  box.x = 40;
  go(80);
  expect(box).toEqual({ x: 20, y: 10, shown: false });
  go(50);
  expect(box).toEqual({ x: 0, y: 10, shown: true });
});

test('a loop begins every round where the first one began, and calls each step of every round', () => {
  const wheel = { angle: 0 };
  const seen: string[] = [];
  tween(wheel)
    .call(() => seen.push('a'))
    .to({ angle: 360 }, 100)
    .call(() => seen.push('b'))
    .loop(3);
  // Round two is half over. It starts from the remembered 0, so the angle is 180; read afresh, it
  // would start from 360 and stand still.
  go(150);
  expect([wheel.angle, seen.join('')]).toEqual([180, 'aba']);
  go(500);
  expect([wheel.angle, seen.join('')]).toEqual([360, 'ababab']);
});

test('an endless loop without any duration turns once a frame', () => {
  const seen: number[] = [];
  tween({})
    .call(() => seen.push(1))
    .loop();
  // With no step to use up time, a round ends the frame's work; otherwise the first frame would
  // never finish.
  go(10, 10);
  expect(seen.length).toBe(2);
});

test('removing ends all tweens of one object, also from their own steps and while they are paused', () => {
  const gone = { x: 0, y: 0 };
  const other = { x: 0 };
  const seen: string[] = [];
  tween(gone)
    .wait(10)
    .call(removeTweens, undefined, gone)
    .call(() => seen.push('too late'));
  tween(gone).to({ x: 100 }, 100);
  tween(gone).to({ y: 100 }, 100).pause();
  tween(other).to({ x: 100 }, 100);
  // The first tween stops all three at 10, itself included, before the second has had its turn in
  // this frame, so `x` is still 0.
  go(20, 30);
  expect([seen, gone, other]).toEqual([[], { x: 0, y: 0 }, { x: 50 }]);
});

test('pause holds the time, skip runs ahead, and the speed of the clock counts', () => {
  const box = { x: 0 };
  const moving = tween(box).set({ x: 10 }).to({ x: 110 }, 100);
  expect(box.x).toBe(10);
  moving.skip(20);
  expect(box.x).toBe(30);
  go(10);
  moving.pause();
  go(1000);
  expect(box.x).toBe(40);
  // The clock is read anew here, so the 1000 ms of the pause are not caught up. At double speed
  // the next 10 ms count as 20: from 40 to 60.
  moving.resume();
  clock.speed = 2;
  go(10);
  clock.speed = 1;
  expect(box.x).toBe(60);
});

test('whoever watches hears every value before the next step runs', () => {
  const bar = { w: 0 };
  const seen: (number | string)[] = [];
  tween(bar)
    .onChange(() => seen.push(bar.w))
    .to({ w: 4 }, 40)
    .call(() => seen.push('full'));
  go(10, 20, 20);
  expect(seen).toEqual([1, 3, 4, 'full']);
});

test('a step that fails is not run again, and the others go on', () => {
  const box = { x: 0 };
  tween({}).call(() => {
    throw new Error('game code');
  });
  tween(box).to({ x: 10 }, 10);
  // The error leaves the frame before the second tween has its turn. That one keeps its old time
  // and gets all 10 ms in the next frame.
  expect(() => go(1)).toThrow('game code');
  go(9);
  expect(box.x).toBe(10);
});

test('every ease runs from 0 to 1, and "out" is "in" turned round', () => {
  for (const [name, ease] of eases) {
    expect([name, ease(0), ease(1)]).toEqual([name, expect.closeTo(0), expect.closeTo(1)]);
    if (name.endsWith('InOut')) expect([name, ease(0.5)]).toEqual([name, expect.closeTo(0.5)]);
  }
  const at = (name: string, t: number) => eases.get(name)?.(t);
  expect(at('quadOut', 0.5)).toBe(0.75);
  // Between the ends a curve may leave the range, below 0 here and above 1 for `elasticOut`, so
  // targets can overshoot.
  expect(at('backIn', 0.5)).toBeCloseTo(-0.0877);
  expect(at('backInOut', 0.25)).toBeCloseTo(-0.0997);
  expect(at('bounceOut', 0.5)).toBeCloseTo(0.7656);
  expect(at('elasticOut', 0.1)).toBeCloseTo(1.25);
  expect(at('circIn', 0.6)).toBeCloseTo(0.2);
});
