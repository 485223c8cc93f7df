/**
 * What whoever asks the server hears: success and every failure alike.
 *
 * @namespace kstd
 */
export interface Reply {
  /** 0 for success */
  code: number;
  /** what went wrong: a text, a record or a list, depending on the code */
  detail?: unknown;
  reason?: unknown;
  /** shown beside some messages */
  subCode?: unknown;
  /** what changed in the player's document: path to new value */
  remote?: unknown;
  [field: string]: unknown;
}

export type Answer<R = Reply> = (reply: R) => unknown;

/** A failure that this client finds by itself. */
export function replyError(code: number, detail?: unknown): Reply {
  return { code, detail };
}
