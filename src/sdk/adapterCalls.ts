import { noop } from '#framework/helpers/shared';
import { log } from '#framework/log';
import type { FeatureKey } from '#framework/plat/editionNames';
import type { KexInterface } from './adapter.ts';
import { callbackCode } from './callbackCode.ts';
import { SdkCode } from './codes.ts';

type Operation = (...args: unknown[]) => unknown;

/** The edition's adapter, and how the game calls it by the names of its operations. */
export class AdapterCalls {
  /** null in an edition that has no adapter, and until `connectCore` */
  inst: KexInterface | null = null;

  /** The last argument hears the answer, if it is a function; also that there is none to be had. */
  invoke_inst(operation: string, ...args: unknown[]): void {
    log('kex.invoke_inst:', operation);
    const call = this.find(operation);
    if (call) {
      call.apply(this.inst, args);
      return;
    }
    const last = args.at(-1);
    const done = typeof last === 'function' ? (last as Operation) : noop;
    callbackCode(done, this.inst ? SdkCode.noOperation : SdkCode.noAdapter);
  }

  /** What the operation gives back; null without it. */
  invoke_inst_method(operation: string, ...args: unknown[]): unknown {
    return this.find(operation)?.apply(this.inst, args) ?? null;
  }

  is_available(feature: FeatureKey): boolean {
    return Boolean(this.invoke_inst_method(feature));
  }

  private find(operation: string): Operation | undefined {
    const found = (this.inst as unknown as Record<string, unknown> | null)?.[operation];
    return typeof found === 'function' ? (found as Operation) : undefined;
  }

  get_game_code(): string {
    return this.inst?.get_game_code?.() ?? '';
  }

  support_send_message(): boolean {
    return Boolean(this.invoke_inst_method('support_send_message'));
  }

  support_friends(): boolean {
    return Boolean(this.invoke_inst_method('support_friends'));
  }

  share(kind: unknown, query: unknown, done: Operation): void {
    this.invoke_inst('share', kind, query, done);
  }

  follow(done: Operation): void {
    this.invoke_inst('follow', done);
  }

  open_forum(): void {
    this.invoke_inst('open_forum');
  }

  open_gift(): void {
    this.invoke_inst('open_gift');
  }

  send_to_desktop(done: Operation): void {
    this.invoke_inst('send_to_desktop', done);
  }

  download_app(done: Operation): void {
    this.invoke_inst('download_app', done);
  }

  set_clipboard(text: string, done: (code: number) => unknown): void {
    this.invoke_inst('set_clipboard', text, done);
  }

  is_followed(done: (isFollowed: boolean) => unknown): void {
    this.askAdapter('is_followed', done, false);
  }

  get_gift(done: (gift: unknown) => unknown): void {
    this.askAdapter('get_gift', done, {});
  }

  support_verify(done: (code: number, answer: { support: number; isVerified: number }) => unknown): void {
    this.askAdapter('support_verify', done, 0, { support: 0, isVerified: 0 });
  }

  verify(done: (code: number) => unknown): void {
    this.askAdapter('verify', done, 0);
  }

  /** Without the operation `done` hears the facade's own answer. */
  private askAdapter<A extends unknown[]>(operation: string, done: (...args: A) => unknown, ...answer: A): void {
    const call = this.find(operation);
    if (call) call.call(this.inst, done);
    else callbackCode(done, ...answer);
  }
}
