/*
 * Runs followChannel against a network whose request and post-handler calls are replaced by
 * recorders, so nothing is sent. `asked` collects joins (1) and leaves (0) in order, and
 * `handlers` keeps one handler per field, which a test calls to play a push. Removing a view from
 * `stage` ends its following; dispatching RECONN_SUCCESS plays a line that is back.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Box } from '#engine/display/box';
import { clearEventListener, dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { followChannel } from './followChannel.ts';
import { network } from './network.ts';

const stage = Object.assign(new Box(), { onStage: true });
let asked: [channel: string, to: number][];
let handlers: Map<string, (value: unknown) => unknown>;

beforeEach(() => {
  asked = [];
  handlers = new Map();
  vi.spyOn(network, 'request').mockImplementation((_route, payload) => {
    const { channel, switch: to } = payload as { channel: string; switch: number };
    asked.push([channel, to]);
  });
  vi.spyOn(network, 'setPostHandler').mockImplementation((field, handler) => {
    handlers.set(field, handler as () => unknown);
  });
  vi.spyOn(network, 'removePostHandler').mockImplementation((field) => {
    handlers.delete(field);
  });
});
afterEach(() => {
  stage.removeChildren();
  clearEventListener();
  vi.restoreAllMocks();
});

test('a view hears its channel, joins it anew after a lost line, and leaves it', () => {
  const heard: unknown[] = [];
  const view = stage.addChild(new Box());
  followChannel(view, 'boss2@7', { boss: (hp: number) => heard.push(hp) }, () => heard.push('ask anew'));
  handlers.get('boss')?.(90);
  dispatchEvent(evtd.RECONN_SUCCESS);
  expect(heard).toEqual([90, 'ask anew']);
  stage.removeChild(view);
  dispatchEvent(evtd.RECONN_SUCCESS);
  // Joined on opening and again on the first RECONN_SUCCESS. The second one comes after the view
  // has left, so the leave stays last.
  expect(asked).toEqual([
    ['boss2@7', 1],
    ['boss2@7', 1],
    ['boss2@7', 0],
  ]);
  expect([heard.length, handlers.size]).toEqual([2, 0]);
});

test('a view that opens before the last of its kind has closed goes on hearing', () => {
  const heard: unknown[] = [];
  const [before, after] = [stage.addChild(new Box()), stage.addChild(new Box())];
  followChannel(before, 'sales', { sales: () => heard.push('before') });
  followChannel(after, 'sales', { sales: () => heard.push('after') });
  stage.removeChild(before);
  handlers.get('sales')?.({});
  // `after` finds the channel already followed and sends no second join; when `before` goes,
  // channel and handler stay.
  expect([heard, asked]).toEqual([['after'], [['sales', 1]]]);
});
