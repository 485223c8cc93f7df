/** How the server misbehaves, for tests and on request only. */
import { join } from '#net/wire/byteArray';
import type { Package } from '#net/wire/package';
import { type Checked, flag, number, oneOf, optional, text } from './checks.ts';

type Damage = (message: Uint8Array, packages: Package) => Uint8Array;

/** Flag and id of a response. */
const headOf = (message: Uint8Array) => message.subarray(0, message.findIndex((byte, i) => i > 0 && byte < 128) + 1);

const damages = {
  /** the body is no JSON */
  text: (message, packages) => packages.packData(join(headOf(message), [65])),
  /** there is no body */
  empty: (message, packages) => packages.packData(headOf(message)),
  /** the message breaks off before its id ends */
  broken: (_message, packages) => packages.packData(new Uint8Array([4, 255])),
  /** the rest of the package never comes */
  cut: (message, packages) => packages.packData(message).subarray(0, 6),
} satisfies Record<string, Damage>;

type Kind = keyof typeof damages;

export const wishes = {
  /** milliseconds before everything that the server sends, until it is set again */
  delay: optional(number),
  refuseReconnect: optional(flag),
  /** spoils the next response */
  damageNext: optional(oneOf(...(Object.keys(damages) as Kind[]))),
  /** ends all connections without a word */
  drop: optional(flag),
  /** the same, and lets no new one in until it is set to false */
  offline: optional(flag),
  /** kicks everybody, for this reason */
  kick: optional(text),
  /** ends the connection when this route is asked the next time, before the server has heard it */
  loseRequest: optional(text),
  /** the same when the server has done what is asked, before its reply leaves */
  loseReply: optional(text),
  /** the same when the reply has left, and before what follows it */
  loseRest: optional(text),
  /** the three wait for a request that says this, where many share a route and some are asked by themselves */
  saying: optional(text),
};

export type Misbehaviour = Partial<Checked<typeof wishes>>;

/** When the line is cut. */
export type Moment = 'loseRequest' | 'loseReply' | 'loseRest';

export class Faults {
  delay = 0;
  refuseReconnect = false;
  offline = false;
  private next?: Kind;
  private readonly lost: Pick<Misbehaviour, Moment> = {};
  private saying = '';

  set({ damageNext = this.next, loseRequest, loseReply, loseRest, saying = '', ...wish }: Misbehaviour): void {
    const { delay = this.delay, refuseReconnect = this.refuseReconnect, offline = this.offline } = wish;
    this.delay = delay;
    this.offline = offline;
    this.refuseReconnect = refuseReconnect;
    this.next = damageNext;
    if (loseRequest) this.lost.loseRequest = loseRequest;
    if (loseReply) this.lost.loseReply = loseReply;
    if (loseRest) this.lost.loseRest = loseRest;
    if (loseRequest || loseReply || loseRest) this.saying = saying;
  }

  /** Whether the connection is to end at this moment of a request. */
  loses(moment: Moment, route: string, payload: unknown): boolean {
    if (this.lost[moment] !== route || !JSON.stringify(payload ?? '').includes(this.saying)) return false;
    delete this.lost[moment];
    return true;
  }

  /** The package of a response, spoilt when that was asked for. */
  pack(message: Uint8Array, packages: Package): Uint8Array {
    const damage: Damage | undefined = this.next && damages[this.next];
    this.next = undefined;
    return damage ? damage(message, packages) : packages.packData(message);
  }
}
