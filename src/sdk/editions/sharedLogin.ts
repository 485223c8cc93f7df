import { CallbackList } from '#framework/actions/callbackList';
import type { Token, TokenDone } from '../adapter.ts';
import { KexCode } from '../codes.ts';

/**
 * One login with the channel for all who want its token. It may begin before anybody asks; the token then waits for the
 * first one.
 */
export class SharedLogin {
  /** the channel has been asked, or is about to be */
  isLogining = false;
  private token?: Token;
  private loginCallBack = new CallbackList();
  /** what still comes for a former account is not heard */
  private round = 0;

  /** `ask` has the channel log in. */
  constructor(private readonly ask: (done: TokenDone) => unknown) {}

  /** `done` hears of the login that is there, under way, or begins now. Who is not the first gets no token with it. */
  join(done: TokenDone): void {
    this.loginCallBack.push((code: number) => {
      const { token } = this;
      this.token = undefined;
      done(code, token);
    });
    if (this.token) this.answer(KexCode.OK);
    else if (!this.isLogining) this.start();
  }

  start(): void {
    const { round } = this;
    this.isLogining = true;
    this.ask((code, token) => {
      if (round !== this.round) return;
      this.isLogining = false;
      this.token = code ? undefined : token;
      if (this.loginCallBack.length) this.answer(code);
    });
  }

  /** The account has logged out: nobody gets its token, and who waits for it hears that. */
  forget(): void {
    this.round++;
    this.isLogining = false;
    this.token = undefined;
    this.answer(KexCode.LOGIN_CANCEL);
  }

  /** Who asks again when he hears it waits for the next login. */
  private answer(code: number): void {
    const waiting = this.loginCallBack;
    this.loginCallBack = new CallbackList();
    waiting.invoke(true, undefined, code);
  }
}
