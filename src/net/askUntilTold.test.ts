/*
 * Checks that a question whose answer was lost is sent again at each reconnection, and no more
 * once a real answer has reached the callback.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { code } from '#framework/code';
import { clearEventListener, dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { askUntilTold } from './askUntilTold.ts';
import { network } from './network.ts';
import type { Reply } from './reply.ts';
import { route } from './route.ts';

afterEach(() => {
  clearEventListener();
  vi.restoreAllMocks();
});

test('what the line took is asked for again, until there is an answer', () => {
  const request = vi.spyOn(network, 'request').mockImplementation(() => {});
  const answer = (result: number) => request.mock.lastCall?.[2]?.({ code: result } as never);
  const heard: unknown[] = [];
  askUntilTold(route.messageList, {}, (reply: Reply) => heard.push(reply.code));
  answer(code.NETWORK_CLOSED);
  dispatchEvent(evtd.RECONN_SUCCESS);
  answer(code.BAD_NETWORK);
  dispatchEvent(evtd.RECONN_SUCCESS);
  answer(code.FAIL);
  dispatchEvent(evtd.RECONN_SUCCESS);
  // The first request and two repeats make three. FAIL is an answer too, so the last reconnection
  // asks nothing.
  expect([request.mock.calls.length, heard]).toEqual([3, [code.FAIL]]);
});
