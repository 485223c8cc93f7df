import { code } from '#framework/code';
import { config } from '#framework/config';
import { getLocalUserId } from '#framework/debug/localUser';
import { OK } from '#framework/helpers/shared';
import { Secret } from '#framework/log/secret';
import { query } from '#framework/query';
import { writeDevice } from '#framework/storage';
import { channelSdk } from '../channelSdk.ts';
import { askAccount, askIdCard } from '../ports.ts';
import { type Answer, replyError } from '../reply.ts';
import { idData, type LoginData, sdkData } from './loginData.ts';

/**
 * Who the player is: the channel SDK says it. Builds without one are for development: there the account id that the
 * player types is the whole login.
 */
export class Account {
  /** what the server is told of it; none until it is known */
  data?: LoginData;
  /** the channel has logged it out, and names no other one yet */
  isLoggedOut = false;
  /** of the first login of the session */
  private _loginTs = 0;
  private typed?: { id: string; password?: Secret };

  /** Finds out who the player is, unless that is known. */
  login(done: Answer): void {
    if (this.data) done(OK);
    else if (this.isLoggedOut) done(replyError(code.SDK_LOGGED_OUT));
    else if (config.useSdk) this.loginBySdk(done);
    else if (this.takeId()) done(OK);
    else {
      askAccount(() => {
        this.takeId();
        done(OK);
      });
    }
  }

  private loginBySdk(done: Answer): void {
    const sdk = channelSdk();
    sdk.login((failure, session, cinfo, white) => {
      if (failure || session === undefined) return done(replyError(code.SDK_LOGIN_FAIL, failure));
      this._loginTs ||= Date.now();
      this.data = { ...sdkData(session, cinfo, white, this._loginTs), ip: sdk.ip };
      if (sdk.is_available_IDCard() && sdk.userAge === -1) askIdCard(() => done(OK));
      else done(OK);
    });
  }

  private takeId(): boolean {
    const id = query.user || getLocalUserId(false);
    if (!id) return false;
    this.data = idData(id, this.typed?.id === id ? this.typed.password : undefined);
    return true;
  }

  /** The player has typed this. The device keeps the id; the password is kept here only, and not after this run. */
  useAccount(id: string, password?: string): void {
    writeDevice('local-user-id', id);
    this.typed = { id, password: password ? new Secret(password) : undefined };
    this.data = undefined;
  }

  /** With the SDK nobody is called back: the channel ends the session itself. */
  change(done: Answer): void {
    if (config.useSdk) {
      channelSdk().changeAccount((failure, session, cinfo, white) => {
        if (failure || session === undefined) return;
        this._loginTs ||= Date.now();
        this.data = sdkData(session, cinfo, white, this._loginTs);
      });
    } else {
      askAccount(() => {
        if (this.takeId()) done(OK);
      });
    }
  }

  logout(done: Answer): void {
    if (!config.useSdk) done(OK);
    else channelSdk().logout((failure) => done(failure ? replyError(code.SDK_LOGOUT_FAIL, failure) : OK));
  }

  /** The session is over: the next login asks anew. */
  forget(): void {
    this.data = undefined;
    this._loginTs = 0;
  }
}
