/*
 * Pins the delivery rules of the event bus: the order of the kinds of handler, changes made during
 * a delivery, nested events, logout and receivers that leave the stage. The handlers live in the
 * module and outlast a test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { countLive, describeLive, watchLive } from '#engine/live';
import {
  addEventListener,
  awaitStageExit,
  clearEventListener,
  countEventListener,
  dispatchEvent,
  doEvent,
  once,
  removeEventListener,
  when,
} from './events.ts';
import { appendToConsole, consoleCreated } from './log.ts';

afterEach(() => {
  // Permanent handlers survive this, so each test uses event names of its own.
  clearEventListener();
  awaitStageExit.fill();
  consoleCreated.fill();
  appendToConsole.fill();
  watchLive(false);
});

test('delivers to one-shot handlers, then listeners, then permanent handlers', () => {
  const calls: string[] = [];
  // Registered in the reverse of the delivery order, to show that the kind decides and not the
  // time of registration.
  when('order', () => calls.push('when'));
  addEventListener('order', () => calls.push('event'));
  once('order', (what: string) => {
    calls.push(`once ${what}`);
    once('order', () => calls.push('added meanwhile'));
  });
  dispatchEvent('order', 'a');
  dispatchEvent('order', 'b');
  // The one-shot list is emptied after its turn, including what was added during it, so b reaches
  // only the listener and the permanent handler.
  expect(calls).toEqual(['once a', 'event', 'when', 'event', 'when']);
});

test('a listener removed during a delivery is called once more, with its receiver', () => {
  const owner = { name: 'view' };
  const heard: unknown[] = [];
  function second(this: { name: string }) {
    heard.push(this.name);
  }
  // Removal needs the same function and the same receiver. The running delivery walks a copy, so
  // second is still called this once.
  addEventListener('remove', () => removeEventListener('remove', second, owner));
  addEventListener('remove', second, owner);
  dispatchEvent('remove');
  dispatchEvent('remove');
  expect(heard).toEqual(['view']);
});

test('refuses an event that is being delivered, and accepts it again after a failure', () => {
  const lines: string[] = [];
  consoleCreated.fill(() => true);
  appendToConsole.fill((text) => lines.push(text));
  const inner = vi.fn();
  addEventListener('loop', () => dispatchEvent('inner'));
  addEventListener('inner', () => {
    inner();
    // The name loop is still active two levels up, so this is logged and returns without
    // delivering.
    dispatchEvent('loop');
    throw new Error('broken handler');
  });
  expect(() => dispatchEvent('loop')).toThrow('broken handler');
  // Gets through because the active names are released even when a handler throws; otherwise it
  // would be refused outright.
  expect(() => dispatchEvent('loop')).toThrow('broken handler');
  expect(inner).toHaveBeenCalledTimes(2);
  expect(lines).toEqual(['[ERROR]循环事件!loop', '[ERROR]循环事件!loop']);
});

test('doEvent delivers inside its own delivery', () => {
  const heard: number[] = [];
  addEventListener('nested', (depth: number) => {
    heard.push(depth);
    // Nothing refuses the nested delivery, so the handler must end it itself: depths 0, 1 and 2.
    if (depth < 2) doEvent('nested', depth + 1);
  });
  doEvent('nested', 0);
  expect(heard).toEqual([0, 1, 2]);
});

test('logout keeps permanent handlers only', () => {
  watchLive(true);
  const [kept, dropped] = [vi.fn(), vi.fn()];
  when('logout test', kept);
  once('logout test', dropped);
  addEventListener('logout test', dropped);
  // Only addEventListener registers with the live count; the permanent and the one-shot handler do
  // not show up.
  expect(countLive()).toEqual({ listener: 1 });
  clearEventListener();
  dispatchEvent('logout test');
  expect(kept).toHaveBeenCalledOnce();
  expect(dropped).not.toHaveBeenCalled();
  // The emptied lists remain, so their kinds are reported as 0 and not left out.
  expect(countEventListener('logout test')).toEqual({ when: 1, once: 0, event: 0 });
  expect(describeLive()).toEqual([]);
});

test('a receiver that leaves the stage hears nothing more', () => {
  const exits: (() => void)[] = [];
  const stopped = vi.fn();
  awaitStageExit.fill((_owner, left) => {
    exits.push(left);
    return stopped;
  });
  const listener = vi.fn();
  addEventListener('stage', listener, {});
  // Plays the receiver leaving the stage, which drops the listener and ends the wait through
  // stopped.
  exits[0]();
  dispatchEvent('stage');
  expect(listener).not.toHaveBeenCalled();
  expect(stopped).toHaveBeenCalledOnce();
});
