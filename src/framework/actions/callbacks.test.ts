/*
 * Checks the helpers that work with plain callbacks and need no frames: everything here runs
 * synchronously, inside the call that triggers it. Spies and arrays record who was called and with
 * what. The tests dwell on the edges: changes to a list during its own call, repeated reports and
 * empty input.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { appendToConsole, consoleCreated } from '../log.ts';
import { CallbackList } from './callbackList.ts';
import { Parallel, startParallel, startSequence } from './tasks.ts';
import { Wait } from './wait.ts';

afterEach(() => {
  consoleCreated.fill();
  appendToConsole.fill();
});

test('a callback list calls who is in it when its turn comes', () => {
  const calls: unknown[] = [];
  const list = new CallbackList();
  const gone = () => calls.push('gone');
  list.push(() => {
    list.remove(gone);
    list.push(() => calls.push('late'));
  });
  list.push(gone);
  list.push(
    function (this: string, ...args: unknown[]) {
      calls.push([String(this), ...args]);
    },
    undefined,
    'bound',
  );
  list.invoke(false, 'default', 'given');
  expect(calls).toEqual([['default', 'bound', 'given']]);
  // Still three: `gone` went and the late callback came. The late one was not in the copy that
  // `invoke` walks, so it has not run yet.
  expect(list.length).toBe(3);
  list.invoke();
  expect(list.length).toBe(0);
});

test('a join fires when everything it handed out was called, each once', () => {
  const fire = vi.fn();
  const wait = new Wait(fire, null, 'all');
  const [first, second] = [wait.add(), wait.add()];
  first();
  wait.start();
  // A second call of the same callback must not count, or the join would fire here with `second`
  // still outstanding.
  first();
  expect(fire).not.toHaveBeenCalled();
  second();
  expect(fire).toHaveBeenCalledExactlyOnceWith('all');
  const empty = vi.fn();
  new Wait(empty).start();
  expect(empty).toHaveBeenCalledOnce();
});

test('a sequence of tasks stops at the first error', () => {
  const finish = vi.fn();
  const never = vi.fn();
  startSequence([(done) => done(), (done) => done('no'), never], finish);
  expect(never).not.toHaveBeenCalled();
  expect(finish).toHaveBeenCalledExactlyOnceWith('no');
  // With no tasks the index 0 already equals the length, so `finish` is called at once, without an
  // error.
  startSequence([], finish);
  expect(finish).toHaveBeenCalledTimes(2);
});

test('parallel tasks report in their own order', () => {
  const finish = vi.fn();
  const reports: ((value?: unknown) => void)[] = [];
  startParallel([(done) => reports.push(done), (done) => done()], finish);
  expect(finish).not.toHaveBeenCalled();
  // The second task has already reported nothing, which is stored as null because undefined marks
  // a task still missing. This report completes the list, and the repeated one is ignored.
  reports[0]('first');
  reports[0]('again');
  expect(finish).toHaveBeenCalledExactlyOnceWith(['first', null]);
});

test('nothing to do in parallel is done at once; a second start is an error', () => {
  const lines: string[] = [];
  consoleCreated.fill(() => true);
  appendToConsole.fill((text) => lines.push(text));
  const finish = vi.fn();
  const parallel = new Parallel([], finish);
  parallel.start();
  // The empty result list of the first start is enough to mark it as started.
  parallel.start();
  expect(finish).toHaveBeenCalledExactlyOnceWith([]);
  expect(lines).toEqual(['[ERROR]Parallel: already started']);
});
