/*
 * Checks that a collector releases what it holds exactly once, touches no foreign timers and
 * follows one display object at a time. Fake time drives the shared timer, which is advanced and
 * then updated by hand before the results are read.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { describeLive, watchLive } from '#engine/live';
import { awaitStageExit } from '../events.ts';
import { timer } from '../time/timer.ts';
import { DataSource } from '../values/dataSource.ts';
import { Translate } from '../values/translate.ts';
import { Collector } from './collector.ts';

beforeEach(() => {
  vi.useFakeTimers();
  timer.onUpdate();
  watchLive(true);
});

afterEach(() => {
  awaitStageExit.fill();
  timer.reset();
  watchLive(false);
  vi.useRealTimers();
});

test('a collector gives back everything once, and can be filled again', () => {
  const collector = new Collector();
  const source = new DataSource(1);
  const called = vi.fn();
  collector.setTimeout(called, null, 10);
  collector.setInterval(called, null, 10);
  collector.addRemoveWatch(
    source,
    source.addWatch(() => {}),
  );
  collector.addStopWatch(new Translate(source, String));
  collector.byDestroy(called);
  collector.destroy();
  // The first destroy has emptied the lists, so this one finds nothing to run.
  collector.destroy();
  vi.advanceTimersByTime(100);
  timer.onUpdate();
  // The one call comes from byDestroy; the timeout and the interval were cleared before their 10
  // ms were over.
  expect(called).toHaveBeenCalledOnce();
  expect(describeLive()).toEqual([]);
  collector.byDestroy(called);
  collector.destroy();
  expect(called).toHaveBeenCalledTimes(2);
});

test('a collector runs its timers and leaves those of others alone', () => {
  const collector = new Collector();
  const called = vi.fn();
  const foreign = timer.setTimeout(called, null, 10, 'foreign');
  collector.setTimeout(called, null, 10, 'own');
  // This key is not in the collector's own set, so the foreign timeout stays and still fires.
  collector.clearTimeout(foreign);
  vi.advanceTimersByTime(100);
  timer.onUpdate();
  expect(called.mock.calls).toEqual([['foreign'], ['own']]);
});

test('a collector goes with the one display object it is linked to', () => {
  const exits: (() => void)[] = [];
  const forgotten = vi.fn();
  // Keeps the exit callback, so that the test decides when the object leaves the stage.
  awaitStageExit.fill((_owner, left) => {
    exits.push(left);
    return forgotten;
  });
  const collector = new Collector();
  const released = vi.fn();
  collector.byDestroy(released);
  collector.linkDisplayObject({});
  // Refused while the first link stands, hence only one recorded exit.
  collector.linkDisplayObject({});
  expect(exits).toHaveLength(1);
  // Leaving ends the wait, clears the link and then destroys, which is why a third link is
  // accepted below.
  exits[0]();
  expect([released, forgotten].map((spy) => spy.mock.calls.length)).toEqual([1, 1]);
  collector.linkDisplayObject({});
  expect(exits).toHaveLength(2);
});
