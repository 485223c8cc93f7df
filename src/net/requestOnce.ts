/** @namespace kstd */
import { when } from '#framework/events';
import { evtd } from '#framework/evtd';
import { noop } from '#framework/helpers/shared';
import type { Ask, Route } from '#framework/protocol';
import { network } from './network.ts';
import type { Answer, ReplyTo } from './reply.ts';

const waiting = new Set<string>();

/**
 * The way to send what spends something. Until the server has answered, the same route takes no second request, so
 * that a double tap pays once. False: nothing was sent, and the callback will not hear. Where many share a route, `key`
 * says what must not be sent twice.
 */
export function requestOnce<R extends Route>(
  route: R,
  payload: Ask<R>,
  callback: Answer<ReplyTo<R>> = noop,
  self?: unknown,
  key: string = route,
): boolean {
  if (waiting.has(key)) return false;
  waiting.add(key);
  network.request(route, payload, (reply) => {
    waiting.delete(key);
    callback.call(self, reply);
  });
  return true;
}

/** The same for things of a list: each may be claimed while the answer to another is on its way. */
export function requestEachOnce<R extends Route>(
  route: R,
  payload: Ask<R>,
  callback?: Answer<ReplyTo<R>>,
  self?: unknown,
): boolean {
  return requestOnce(route, payload, callback, self, `${route} ${JSON.stringify(payload)}`);
}

// nobody answers what was asked before a logout
when(evtd.LOGOUT, () => waiting.clear());
