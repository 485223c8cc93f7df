/** What an edition's adapter offers. The SDK replaces what is left out by the answer that is told here. */
import type { Kex, KexAdapter } from '#framework/kex';

/** What the account service or a host has said: no field is sure to be there. */
// biome-ignore lint/suspicious/noExplicitAny: each reader knows the fields of its own message
export type Message = Record<string, any>;

/** What the channel tells of an account; all of it goes to the account service as `token`. */
export type Token = Record<string, unknown>;

export type CodeDone = (code: number) => unknown;
export type TokenDone = (code: number, token?: Token) => unknown;
export type Price = Parameters<Kex['pay']>[1];
export type PayDone = Parameters<Kex['pay']>[2];

/** Logs in again with another token. */
export type Relogin = (token: Token) => void;

export interface KexInterface extends KexAdapter {
  /** host and port of the account service */
  HOST: string;
  /** host and port that hear of start-up steps and have the notices; without it no steps are sent */
  HOST2?: string;

  /** `args`: those of the account service. The login goes on after code 0, and at once without it. */
  init?(args: Message | undefined, extra: unknown, done: CodeDone): void;
  login(done: TokenDone): void;
  /** Whether a stored login may be used again; it may without this. */
  check_resume_login?(token: Token, answer: (mayResume: boolean) => unknown): void;
  login_success?(args: Message): void;
  /** the account service has refused the token, or the session has ended */
  login_failure?(code: number, relogin: Relogin): void;
  changeAccount?(done: TokenDone): void;
  /** hears 0, or nothing, when the channel has done it */
  logout(done: (code?: number) => unknown): void;

  /** may give another body for the order, and another number for the bill in it */
  beforePay?(order: Message, done: (code: number, body?: Message) => unknown): void;
  /** may give another number for the bill */
  quickPay?(billNo: string, done: PayDone): string | undefined;
  /** `reply`: the account service's, to the order */
  pay(reply: Message, price: Price, done: PayDone): void;

  get_game_code?(): string | undefined;
  /** `answer`: the native shell's, when the SDK starts */
  set_game_code?(answer: Message): void;
  getClientType?(): unknown;
  gm_info?(done: (code: number, text?: string) => unknown): void;

  /** told after the account service's own report */
  onRegister?(role: Message): void;
  onLogin?(role: Message): void;
  onServerSelect?(realm: Message): void;
  preCreate?(realm: Message): void;
  preEnter?(realm: Message): void;
  onCustomEvent?(event: Message): void;
  onUpdate?(event: string, changed: Message): void;
  startRefreshLoop?(role: Message): void;
  stopRefreshLoop?(): void;
}
