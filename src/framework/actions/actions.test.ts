/*
 * Drives actions by hand and checks how they end, what their callback hears and what becomes of
 * their children. `run` stands in for the engine's frames: one call starts the action, later ones
 * update it, and the last destroys it. The callback spies record the report of the ending, while
 * `result` also shows a cancel that came before the start. Only the first test goes through
 * `launch` and the clock.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { countLive, describeLive, watchLive } from '#engine/live';
import { type Action, ActionResult, updateAction } from './action.ts';
import { ActionFunc, ActionWrap, type Done } from './actionFunc.ts';
import { ActionParallel } from './actionParallel.ts';
import { ActionSequence } from './actionSequence.ts';
import { ActionView, pushView } from './actionView.ts';

const { SUCCESS, FAILED, CANCELLED_BEFORE_START, CANCELLED_BEFORE_FINISH } = ActionResult;

beforeEach(() => watchLive(true));
afterEach(() => {
  pushView.fill();
  watchLive(false);
});

/**
 * `done` is called inside `onStart`, so this action has already finished when `start` returns;
 * `endless` stays running until something else ends it.
 */
const instant = () => new ActionFunc((done) => done());
const endless = () => new ActionFunc(() => {});

/** Drives the action and answers how many frames it took. */
function run(action: Action): number {
  let frames = 1;
  // The condition drives the first frame before anything is counted, hence the 1 above. The limit
  // makes an action that never ends answer 20 instead of hanging the test.
  while (!updateAction(action) && frames < 20) frames++;
  return frames;
}

function sequenceOf(...children: Action[]) {
  const end = vi.fn();
  const sequence = new ActionSequence(end);
  for (const child of children) sequence.push(child);
  return { sequence, end };
}

test('a launched action ends in its first frame and gives its tick back in the second', () => {
  const end = vi.fn();
  new ActionFunc((done) => done(null, 'data'), end).launch();
  clock.advance();
  expect(end).toHaveBeenCalledExactlyOnceWith(SUCCESS, 'data');
  expect(countLive()).toEqual({ tick: 1 });
  clock.advance();
  expect(describeLive()).toEqual([]);
});

test('a sequence starts one child a frame', () => {
  const { sequence, end } = sequenceOf(instant(), instant(), instant());
  sequence.start();
  // Update 1 starts the first child, updates 2 and 3 each remove a finished child and start the
  // next. Only the fourth removes the last one and finds the list empty.
  for (let frame = 0; frame < 3; frame++) sequence.update();
  expect(end).not.toHaveBeenCalled();
  sequence.update();
  expect(end).toHaveBeenCalledExactlyOnceWith(SUCCESS, undefined);
  expect(run(sequenceOf().sequence)).toBe(3);
});

test('a failing child ends its sequence and keeps the next from starting', () => {
  const next = endless();
  const { sequence, end } = sequenceOf(new ActionFunc((done) => done('no')), next);
  run(sequence);
  expect(end).toHaveBeenCalledExactlyOnceWith(FAILED, 'no');
  // The next child is still listed when the sequence fails. Destroying the sequence in the last
  // frame drops it, and cancelling a pending action gives this result.
  expect(next.result).toBe(CANCELLED_BEFORE_START);
});

test('a cancelled child fails its sequence although it has no error', () => {
  const child = endless();
  const { sequence, end } = sequenceOf(child);
  updateAction(sequence);
  updateAction(sequence);
  child.cancel();
  run(sequence);
  expect(end).toHaveBeenCalledExactlyOnceWith(FAILED, undefined);
});

test('a failing child cancels the whole parallel', () => {
  const end = vi.fn();
  const other = endless();
  const parallel = new ActionParallel(end);
  parallel.push(new ActionFunc((done) => done('no')));
  parallel.push(other);
  run(parallel);
  expect(end).toHaveBeenCalledExactlyOnceWith(CANCELLED_BEFORE_FINISH, undefined);
  expect(other.result).toBe(CANCELLED_BEFORE_FINISH);
  expect(run(new ActionParallel())).toBe(3);
});

test.each(['start', 'update', 'end'])(
  'a parallel that a child cancels at its %s destroys the others once',
  (moment) => {
    const [started, destroyed] = [vi.fn(), vi.fn()];
    class Child extends ActionFunc {
      protected override onDestroy = destroyed;
    }
    class Canceller extends ActionWrap {
      /**
       * With 'end', the cancel destroys this child again, so the hook runs a second time and
       * cancels within a cancel. `dropAll` has emptied the list beforehand, so the inner call
       * finds no child to destroy twice.
       */
      protected override onDestroy = () => moment === 'end' && parallel.cancel();
    }
    const parallel = new ActionParallel();
    const cancel = () => parallel.cancel();
    const canceller = new Canceller(moment === 'end' ? { start: (done) => done() } : { [moment]: cancel });
    for (const child of [new Child(started), canceller, new Child(started)]) parallel.push(child);
    run(parallel);
    // At 'start' the third child is still pending when the cancel comes, so one child was started
    // but two are destroyed.
    expect([started, destroyed].map((spy) => spy.mock.calls.length)).toEqual([moment === 'start' ? 1 : 2, 2]);
  },
);

test('a child that comes too late is left out of its parallel', () => {
  const end = vi.fn();
  const parallel = new ActionParallel(end);
  parallel.push(instant());
  parallel.start();
  // `instant` would finish at once, but nobody starts this one: the update finds it pending, drops
  // it and does not count it as a failure.
  parallel.push(instant());
  run(parallel);
  expect(end).toHaveBeenCalledExactlyOnceWith(SUCCESS, undefined);
});

test('cancel before the start tells nobody, afterwards once', () => {
  const end = vi.fn();
  const [waiting, running] = [new ActionFunc(() => {}, end), new ActionFunc(() => {}, end)];
  waiting.cancel();
  expect(end).not.toHaveBeenCalled();
  running.start();
  running.cancel();
  running.finish('late');
  expect(end).toHaveBeenCalledExactlyOnceWith(CANCELLED_BEFORE_FINISH, undefined);
});

test('a wrapped object is driven by what it has', () => {
  let frames = 0;
  const target = {
    pause: vi.fn(),
    update(done: Done) {
      if (++frames === 2) done(undefined, frames);
    },
  };
  const action = new ActionWrap(target);
  expect([action.isUpdate, new ActionWrap({}).isUpdate]).toEqual([true, false]);
  action.pause();
  action.pause();
  // Frame 1 starts it, frames 2 and 3 call `update`, frame 4 destroys it. The pause only reached
  // the hook and held nothing back.
  expect(run(action)).toBe(4);
  expect(action.data).toBe(2);
  expect(target.pause).toHaveBeenCalledOnce();
});

test('a view ends its action when it is destroyed', () => {
  const shown = vi.fn();
  const destroy: (() => unknown)[] = [];
  const action = new ActionView({ byDestroy: (callback) => destroy.push(callback) });
  pushView.fill(shown);
  action.start();
  expect(shown).toHaveBeenCalledOnce();
  destroy[0]();
  expect(action.result).toBe(SUCCESS);
});
