/*
 * Runs `Clock` on a wall time that the tests move by hand, so every due time is exact. `go` adds
 * to the wall time and then advances one frame; whatever falls due in between runs in that frame.
 */
import { expect, test } from 'vitest';
import { Clock } from './clock.ts';
import { countLive, watchLive } from './live.ts';

function clockAt(): { clock: Clock; go: (ms: number) => void } {
  let wall = 0;
  const clock = new Clock(() => wall);
  return {
    clock,
    go(ms) {
      wall += ms;
      clock.advance();
    },
  };
}

test('a change of speed never makes the time jump, and timers follow the speed', () => {
  const { clock, go } = clockAt();
  const fired: number[] = [];
  clock.setInterval(() => fired.push(clock.now()), null, 100);
  go(100);
  clock.speed = 2;
  expect(clock.now()).toBe(100);
  go(50);
  go(50);
  // At double speed 50 ms of wall time are 100 ms of engine time, hence 200 and 300.
  expect(fired).toEqual([100, 200, 300]);
});

test('due timers run in the order of their time; a late interval runs once; a cleared one not at all', () => {
  const { clock, go } = clockAt();
  const seen: string[] = [];
  clock.setTimeout(() => seen.push('late'), null, 30);
  const dropped = clock.setTimeout(() => seen.push('dropped'), null, 20);
  clock.setTimeout(() => clock.clearTimer(dropped), null, 10);
  clock.setInterval(() => seen.push('every'), null, 15);
  go(100);
  // The timeout due at 10 clears the one due at 20 before its turn. The interval, due at 15, runs
  // once and skips ahead to 105, which the next 5 ms reach.
  expect(seen).toEqual(['every', 'late']);
  go(5);
  expect(seen).toEqual(['every', 'late', 'every']);
});

test('what is called for later runs after the ticks, and what it queues waits for the next frame', () => {
  const { clock, go } = clockAt();
  const seen: string[] = [];
  clock.startTick(() => seen.push('tick'));
  clock.callLater(() => {
    seen.push('first');
    clock.callLater(() => seen.push('second'));
  });
  go(1);
  expect(seen).toEqual(['tick', 'first']);
  go(1);
  expect(seen).toEqual(['tick', 'first', 'tick', 'second']);
});

test('a timer from before the count may arm itself anew; one that comes new is counted', () => {
  let wall = 0;
  const clock = new Clock(() => wall);
  const again = () => clock.setTimeout(again, null, 10);
  again();
  watchLive(true);
  for (wall = 20; wall < 100; wall += 20) clock.advance();
  // Each run arms its successor while an older timer is running, so none is counted.
  expect(countLive()).toEqual({});
  clock.setTimeout(() => clock.setTimeout(() => {}, null, 10), null, 10);
  wall += 20;
  clock.advance();
  // The outer timeout was armed during the count, so the inner one is counted too; the outer is
  // released when it fires.
  expect(countLive()).toEqual({ timeout: 1 });
  watchLive(false);
});
