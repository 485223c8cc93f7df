/*
 * Carries an account from init through login to logout. init fetches the settings and fixes the
 * key of the device record; login then resumes the recorded session, or gets a token from the
 * adapter and exchanges it at login/. Both ways end in begin, which sets SESSION, starts the
 * refresh timer and writes the record. A refresh that finds the session ended goes to
 * handle_common_error, while logout stops the timers and removes the record. LAST_LOGIN_REGISTRY
 * mirrors the record in memory; null there tells a late refresh that the player has logged out.
 */
import { steadyClock } from '#engine/clock';
import { isRecord } from '#framework/helpers/records';
import { log, warn } from '#framework/log';
import { isMiniGame } from '#framework/plat/environment';
import { isNative, platform } from '#framework/platform';
import { query } from '#framework/query';
import { readDevice, removeDevice, writeDevice } from '#framework/storage';
import { OneHour, OneMinute } from '#framework/time/serverTime';
import { type LoginCallback, RecordStep } from '#net/channelSdk';
import { pageAddress } from './accountService.ts';
import type { CodeDone, Message, Relogin, Token } from './adapter.ts';
import { callbackCode } from './callbackCode.ts';
import { SdkCode } from './codes.ts';
import { sdkReady } from './initEvents.ts';
import { ServiceQueries, UNKNOWN_AGE } from './serviceQueries.ts';

/**
 * Well within the hour that login allows a record: each good refresh renews its time, so the hour
 * counts from the last one.
 */
const REFRESH = 10 * OneMinute;

/** The last login on this device. */
interface LoginRegistry {
  href?: string | null;
  time?: number;
  /**
   * Session and token are left out when the adapter refuses to resume them.
   */
  session?: string;
  token?: Token;
}

/** Logs the channel's account in with the account service, and keeps its session alive. */
export class Session extends ServiceQueries {
  REFRESH_TOKEN: Token = {};
  RELOAD_URL: string | null = null;
  LOGIN_INFO_KEY = 'kex_login_registry';
  LAST_LOGIN_REGISTRY: LoginRegistry | null = null;
  needCheckPolicy = false;
  /** the build that a store reviews */
  aduitVersion = '';
  /** the player's address, as the account service sees it */
  ip?: string;
  readonly client = 'Android';
  readonly wechat = false;
  sdkHasLogined = false;
  /** what the channel has told of the account */
  protected loginData: Token = {};
  protected initResult: Message = {};
  private refreshTimer?: number;

  init(appId: string | undefined, extra: unknown, done: CodeDone): void {
    sdkReady(() => this.startWith(appId, extra, done));
  }

  private startWith(appId: string | undefined, extra: unknown, done: CodeDone): void {
    if (!this.inst) {
      callbackCode(done, SdkCode.noAdapter);
      return;
    }
    this.APP_ID = appId;
    this.KEC_ID = query.kec_id;
    // With kec_id 7 the key becomes kex_login_registry:7. The colon marks it as done, so a second
    // init adds nothing. This has to come before the registry is read.
    if (!this.LOGIN_INFO_KEY.includes(':')) this.LOGIN_INFO_KEY += `:${this.KEC_ID}`;
    this.LAST_LOGIN_REGISTRY = this.readRegistry();
    this.loginData = {};
    const { client, wechat } = this;
    const body = {
      app_id: appId,
      kec_id: this.KEC_ID,
      client,
      wechat,
      href: pageAddress(),
      game_code: this.gameCode(),
    };
    this.ask('init/', body, (_, reply) => {
      this.initResult = reply;
      if (reply.code) {
        this.error(reply.code);
        return done(reply.code);
      }
      this.takeSettings(reply);
      if (this.inst?.init) this.inst.init(reply.args, extra, (code) => callbackCode(done, code));
      else callbackCode(done, 0);
    });
  }

  private takeSettings({ serverGroup = '', reload_url, args }: Message): void {
    this.serverGroup = serverGroup;
    // An address or ip from before stays if this answer has none; serverGroup falls back to empty.
    if (reload_url) this.RELOAD_URL = reload_url;
    const { needCheckPolicy, version, ip } = args?.public ?? {};
    this.needCheckPolicy = Boolean(needCheckPolicy);
    this.aduitVersion = version;
    this.ip = ip ?? this.ip;
  }

  login(done: LoginCallback): void {
    if (!this.inst) {
      this.error(SdkCode.noAdapter);
      callbackCode(done, SdkCode.noAdapter);
      return;
    }
    this.game_user_info = {};
    const { session, time = 0, token = {} } = this.readRegistry();
    // A record without a time counts as far too old. One last refreshed at 12:00 still goes to the
    // adapter's check at 12:59, but at 13:00 the login starts afresh.
    if (!session || Date.now() - time >= OneHour) this.loginAfresh(done);
    else this.mayResume(token, (may) => (may ? this.resume(session, token, done) : this.loginAfresh(done)));
  }

  /**
   * Asked at both ends: begin writes credentials only with this consent, and login asks again
   * before it uses them. An adapter without a check consents.
   */
  private mayResume(token: Token, answer: (mayResume: boolean) => unknown): void {
    if (this.inst?.check_resume_login) this.inst.check_resume_login(token, answer);
    else answer(true);
  }

  private loginAfresh(done: LoginCallback): void {
    let isFirst = true;
    this.recordStep(RecordStep.sdkLogin);
    // Should the adapter call back again, only its first token counts as a first try. Each token
    // is merged into loginData, which keeps what earlier ones told.
    this.inst?.login((code, token) => {
      if (code) return callbackCode(done, code);
      this.sdkHasLogined = true;
      Object.assign(this.loginData, token);
      this.request_login(this.loginData, isFirst, done);
      isFirst = false;
    });
  }

  private resume(session: string, token: Token, done: LoginCallback): void {
    this.ask('refresh/', { app_id: this.APP_ID, session, token }, (failure, { code }) => {
      // When the request itself fails, the record stays for another try. Only a session that the
      // service rejects leads on to a fresh login.
      if (failure) done(failure);
      else if (code) {
        this.SESSION = null;
        this.loginAfresh(done);
      } else {
        this.begin(session, token);
        done(0, session);
      }
    });
  }

  request_login(token: Token, isFirst: boolean, done: LoginCallback): void {
    const body = { app_id: this.APP_ID, kec_id: this.KEC_ID, token, plat: platform.platName };
    this.ask('login/', body, (_, reply) => {
      const { code, session, args, cinfo, white } = reply;
      if (code) {
        this.error(code);
        // The adapter gets one chance to bring a better token: relogin passes isFirst as false, so
        // a second refusal ends at `done`. A failed request says nothing against the token and
        // gets no such chance.
        const mayTryAgain = isFirst && code !== SdkCode.requestFailed && this.inst?.login_failure;
        if (mayTryAgain) this.inst?.login_failure?.(code, this.relogin(done));
        else done(code);
        return;
      }
      this.age = reply.age ?? UNKNOWN_AGE;
      this.ip = reply.ip;
      this.recordStep(RecordStep.sdkLoginComplete);
      // Comes before login_success and `done`, so both already find SESSION set.
      this.begin(session, token);
      if (this.inst?.login_success) this.inst.login_success(args);
      else if (args) warn('kex: nobody takes the args of the login');
      done(0, session, cinfo, white);
    });
  }

  private relogin(done: LoginCallback): Relogin {
    return (token) => this.request_login(token, false, done);
  }

  private begin(session: string, token: Token): void {
    this.SESSION = session;
    this.REFRESH_TOKEN = token;
    // Otherwise a second login would leave the old timer running beside the new one.
    this.stopRefresh();
    this.refreshTimer = steadyClock.setInterval(() => this.refresh_session(), null, REFRESH);
    const login = { href: pageAddress(), time: Date.now() };
    // credentials stay on the device only if they are good for another login
    this.mayResume(token, (mayResume) => this.writeRegistry(mayResume ? { ...login, session, token } : login));
  }

  private stopRefresh(): void {
    steadyClock.clearTimer(this.refreshTimer);
    this.refreshTimer = undefined;
  }

  refresh_session(): void {
    if (!this.SESSION) return;
    const body = { app_id: this.APP_ID, session: this.SESSION, token: this.REFRESH_TOKEN };
    this.ask('refresh/', body, (failure, reply) => {
      if (!this.LAST_LOGIN_REGISTRY) return; // logged out meanwhile
      if (!reply.code) return this.writeRegistry({ ...this.LAST_LOGIN_REGISTRY, time: Date.now() });
      this.error(reply.code);
      if (!failure) this.handle_common_error(reply);
    });
  }

  /** A session that has ended begins anew through the adapter, or with the page. */
  handle_common_error(reply: Message): void {
    log('kex.handle_common_error:', reply);
    const { code } = reply ?? {};
    if (code !== SdkCode.sessionExpired && code !== SdkCode.sessionInvalid) return;
    if (this.inst?.login_failure)
      this.inst.login_failure(
        code,
        this.relogin(() => {}),
      );
    else if (isNative() || isMiniGame()) return;
    else if (/^https?:/i.test(this.RELOAD_URL ?? '')) location.replace(this.RELOAD_URL as string);
    else location.reload();
  }

  changeAccount(done: LoginCallback): void {
    if (!this.inst) return;
    this.recordStep(RecordStep.sdkLogin);
    this.inst.changeAccount?.((code, token = {}) => {
      if (code) return;
      // Replaced, not merged as in loginAfresh, so that no field of the former account stays in
      // the new token.
      this.loginData = { ...token };
      this.request_login(this.loginData, false, done);
    });
  }

  /** Ends the session here at once, whatever the channel says to it. */
  logout(done: CodeDone): void {
    this.sdkHasLogined = false;
    this.invoke_inst('logout', done);
    this.loginData = {};
    this.LAST_LOGIN_REGISTRY = null;
    removeDevice(this.LOGIN_INFO_KEY);
    this.stopRefresh();
    this.stopRefreshLoop();
  }

  /**
   * Missing or broken content, or content that is no record, gives an empty one, so callers can
   * take it apart without checks and login starts afresh.
   */
  private readRegistry(): LoginRegistry {
    try {
      const record: unknown = JSON.parse(readDevice(this.LOGIN_INFO_KEY) || '{}');
      return isRecord(record) ? record : {};
    } catch {
      return {};
    }
  }

  private writeRegistry(record: LoginRegistry): void {
    this.LAST_LOGIN_REGISTRY = record;
    writeDevice(this.LOGIN_INFO_KEY, JSON.stringify(record));
  }
}
