/**
 * What whoever asks the server hears: success and every failure alike.
 *
 * @namespace kstd
 */
import type { Requests, Route } from '#framework/protocol';

type Outcome = {
  /** 0 for success */
  code: number;
  /** what went wrong: a text, a record or a list, depending on the code */
  detail?: unknown;
  reason?: unknown;
  /** shown beside some messages */
  subCode?: unknown;
  /** what changed in the player's document: path to new value */
  remote?: unknown;
};

/** Any reply, for code that serves all routes. */
export interface Reply extends Outcome {
  [field: string]: unknown;
}

/** What the server answers to a route. */
export type ReplyTo<R extends Route> = Outcome & Requests[R]['reply'];

export type Answer<R = Reply> = (reply: R) => unknown;

/** A failure that this client finds by itself. */
export function replyError(code: number, detail?: unknown): Reply {
  return { code, detail };
}
