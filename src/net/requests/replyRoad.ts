/**
 * The road that replies and pushes take. One and the same object travels it, and callbacks change it on purpose: who
 * shows a reward himself takes it out, so that the general pop-up stays shut.
 */
import { type CallbackPair, callArray } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import type { RemoteObject } from '#framework/remote';
import { attempt } from '../attempt.ts';
import { recordOf } from '../wire/body.ts';
import type { Payload } from '../wire/client.ts';

export type FieldHandlers = Map<string, CallbackPair<[never]>>;

export class ReplyRoad {
  /** by the name of a field; they hear the whole reply, before the player's document changes */
  readonly _preHandlerList: FieldHandlers = new Map();
  /** by the name of a field, whose value they get */
  readonly _postHandlerList: FieldHandlers = new Map();
  /** changes that came before the player's document was there */
  private early: object[] = [];

  constructor(private readonly isInGame: () => boolean) {}

  /** The player's document has the changes before `answer` runs. The road ends where that says false: so the result. */
  travel(reply: Payload, answer = () => true): boolean {
    call([...this._preHandlerList].filter(([field]) => reply[field]).map(([, handler]) => [handler, reply]));
    const patch = recordOf(reply.remote);
    if (patch) this.change(patch);
    if (!answer()) return false;
    call(
      Object.entries(reply).flatMap(([field, value]) => {
        const handler = this._postHandlerList.get(field);
        return handler ? [[handler, value]] : [];
      }),
    );
    return true;
  }

  private change(patch: object): void {
    if (kuser?.remote) kuser.remote.receive(patch);
    else if (this.isInGame()) this.early.push(patch);
  }

  catchUp(document: RemoteObject): void {
    for (const patch of this.early.splice(0)) document.receive(patch);
  }

  clear(): void {
    this.early = [];
    this._preHandlerList.clear();
    this._postHandlerList.clear();
  }
}

/** Handlers that come or go meanwhile count from the next reply on. */
function call(calls: [handler: CallbackPair<[never]>, value: unknown][]): void {
  for (const [handler, value] of calls) attempt(() => callArray(handler, value as never));
}
