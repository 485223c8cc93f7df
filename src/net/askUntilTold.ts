/** @namespace kstd */
import { code } from '#framework/code';
import { once } from '#framework/events';
import { evtd } from '#framework/evtd';
import type { Ask, Route } from '#framework/protocol';
import { network } from './network.ts';
import type { Answer, ReplyTo } from './reply.ts';

const LOST: readonly unknown[] = [code.BAD_NETWORK, code.NETWORK_CLOSED, code.UNAUTH_STATE];

/**
 * For what a manager has to know from the login on. An answer that the line took with it is asked for again as soon as the
 * player is back, until his logout; `callback` hears the one that comes. Only for questions: nothing may be spent by it.
 */
export function askUntilTold<R extends Route>(route: R, payload: Ask<R>, callback: Answer<ReplyTo<R>>): void {
  network.request(route, payload, (reply) => {
    if (!LOST.includes(reply.code)) return callback(reply);
    reply.code = code.OK; // nobody need hear of it
    once(evtd.RECONN_SUCCESS, () => askUntilTold(route, payload, callback));
  });
}
