import { error, log } from '#framework/log';
import { isMiniGame, useHttps } from '#framework/plat/environment';
import { isNative } from '#framework/platform';
import { query } from '#framework/query';
import type { Message } from './adapter.ts';
import { AdapterCalls } from './adapterCalls.ts';
import { CODE_DICT, SdkCode } from './codes.ts';

/** The page that the game runs in, where it has one of its own. */
export const pageAddress = (): string | null => (isNative() || isMiniGame() ? null : location.href);

/** The maker's account service of the edition: JSON over HTTP. */
export class AccountService extends AdapterCalls {
  APP_ID = query.app_id;
  KEC_ID = query.kec_id;
  readonly SDK_NAME = query.sdk ?? '';
  protected readonly protocol = useHttps() ? 'https://' : 'http://';
  /** host and port, then "/sdk/" */
  SDK_URL = '';
  /** of the last login; an account that has logged out has none */
  SESSION: string | null = null;

  get REQURL_BASE(): string {
    return this.protocol + this.SDK_URL;
  }

  get_app_id(): string | undefined {
    return this.APP_ID;
  }

  get_channel_id(): string | undefined {
    return this.KEC_ID;
  }

  check_login(): boolean {
    return this.SESSION !== null;
  }

  /** An answer that is no record of JSON has failed, as one that never came. `reply` then holds the code alone. */
  post(address: string, body: object, done: (code: number, reply: Message) => unknown): void {
    void ask(address, body).then((reply) => {
      if (reply) done(0, reply);
      else done(SdkCode.requestFailed, { code: SdkCode.requestFailed });
    });
  }

  /** One of the service's own paths. */
  protected ask(path: string, body: object, done: (code: number, reply: Message) => unknown): void {
    this.post(this.REQURL_BASE + path, body, done);
  }

  get_error(code: number): string {
    return CODE_DICT[code] ?? '未知的错误';
  }

  error(code: number): void {
    error('kex:', code, this.get_error(code));
  }
}

async function ask(address: string, body: object): Promise<Message | undefined> {
  try {
    const headers = { 'Content-Type': 'application/json' };
    const answer = await fetch(address, { method: 'POST', headers, body: JSON.stringify(body) });
    const reply: unknown = answer.ok ? await answer.json() : undefined;
    return typeof reply === 'object' && reply ? reply : undefined;
  } catch (failure) {
    log('kex.post:', address, String(failure));
    return undefined;
  }
}
