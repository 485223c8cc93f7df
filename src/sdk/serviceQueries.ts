/*
 * Asks the account service for what lies around a login: proof of identity, the gm_info text,
 * other players and the login channel. Step counts and notices go to a second host, the adapter's
 * HOST2, by way of askReportHost. Answers that later calls need stay on the object: the age, the
 * gm_info text and serverGroup. The look-ups of players send SESSION along, so they belong after a
 * login.
 */
import { steadyClock } from '#engine/clock';
import { noop } from '#framework/helpers/shared';
import { Feature, PlatName } from '#framework/plat/editionNames';
import { platform } from '#framework/platform';
import { OneSecond } from '#framework/time/serverTime';
import { toastRaw } from '#framework/toasts';
import type { NoticeDocument } from '#player/login/notice';
import { getLoginChannel } from '#ui/device/channels';
import type { CodeDone, Message } from './adapter.ts';
import { callbackCode } from './callbackCode.ts';
import { SdkCode } from './codes.ts';
import { isIdNumber } from './idNumber.ts';
import { RoleReports } from './roleReports.ts';

/** Nobody has told the age. */
export const UNKNOWN_AGE = 1000;

/** What a build's page parameter holds until the edition's own page has filled it in. */
const CHANNEL_TO_COME = 'replaceByGameParam.gcp_channel';

/**
 * Zero with the data, or the code of a failure alone; query_user_platform_data hands over the
 * whole reply instead.
 */
type DataDone = (code: number, data?: unknown) => unknown;

/** What else the account service and the report host know. */
export class ServiceQueries extends RoleReports {
  /** the login channel that the account service names */
  serverGroup = '';
  protected age = UNKNOWN_AGE;
  /**
   * Goes along with each recorded step and stays the same for the object's whole life, so the
   * steps of one run share it.
   */
  private readonly createdAt = Date.now();
  private gmInfo?: string;

  /** -1 without a proven identity */
  get userAge(): number {
    return this.age;
  }

  is_available_IDCard(): boolean {
    // Until a login or a proof has told the age the answer is no, whatever the edition offers.
    return this.age !== UNKNOWN_AGE && this.is_available(Feature.Feature_NEED_IDCARD);
  }

  /** Proves who the player is. False when the input cannot be right: the player reads why. */
  sendIDCard(idCard: string, name: string, done: CodeDone): boolean {
    // The name is checked first, so a player who left both empty reads only about the name. After
    // false, `done` is not called.
    const fault = (!name && '请输入姓名') || (!isIdNumber(idCard) && '请输入正确的身份证号码');
    if (fault) {
      toastRaw(fault);
      return false;
    }
    const ids = { app_id: this.APP_ID, kec_id: this.KEC_ID, session: this.SESSION };
    this.ask('update_idcard', { ...ids, id_card: idCard, name }, (_, reply) => {
      if (reply.code) toastRaw('实名认证失败,请输入正确的身份信息');
      else {
        this.age = reply.age;
        toastRaw('实名认证成功');
      }
      done(reply.code ? -1 : 0);
    });
    return true;
  }

  /**
   * An adapter's own gm_info comes first. Otherwise the text is asked for once and kept; an empty
   * one is asked for again.
   */
  gm_info(done: (code: number, text?: string) => unknown): void {
    if (this.inst?.gm_info) this.inst.gm_info(done);
    else if (this.gmInfo) done(0, this.gmInfo);
    else {
      const ids = { app_id: this.APP_ID, kec_id: this.KEC_ID, session: this.SESSION };
      this.ask('gm_info', ids, (_, { code, gmInfo }) => {
        if (code) return this.error(code);
        this.gmInfo = gmInfo;
        done(0, gmInfo);
      });
    }
  }

  find_game_user(uid: string, done: DataDone): void {
    this.ask('find_game_user/', { app_id: this.APP_ID, uid, session: this.SESSION }, answerData(done));
  }

  get_friends(uid: string, done: DataDone): void {
    this.ask('get_friends/', { uid, session: this.SESSION, app_id: this.APP_ID }, answerData(done));
  }

  query_user_platform_data(done: DataDone): void {
    if (!this.SESSION) callbackCode(done, SdkCode.notLoggedIn);
    else this.ask('platform_info', { session: this.SESSION, app_id: this.APP_ID }, done);
  }

  /** `done` hears of failures too: logins wait for it. */
  queryChannel(gameCode: string | undefined, done: () => unknown): void {
    const body = { app_id: this.APP_ID, kec_id: this.KEC_ID, game_code: gameCode };
    this.ask('queryChannel/', body, (failure, { ch }) => {
      // After a failed request the name from init/ or from an earlier query stays.
      if (!failure) this.serverGroup = ch;
      done();
    });
  }

  /** Counts how far players come. */
  recordStep(step: number): void {
    if (!this.inst?.HOST2) return;
    const { origin, pathname } = globalThis.location ?? { origin: '', pathname: '' };
    const run = { channel: this.inst.name, ctype: platform.platType, time: this.createdAt, host: origin + pathname };
    this.askReportHost('/trap', { step, ...run, game_code: this.gameCode() }, noop);
  }

  async fetchNotice(language: string): Promise<NoticeDocument> {
    const channel = getLoginChannel();
    const isEarly = this.SDK_NAME === PlatName.tralla && !this.get_game_code();
    // Two things may still come: the page's channel, and on tralla the game code. Each round waits
    // a second and starts over, reading both anew, for as long as it takes.
    if (channel === CHANNEL_TO_COME || isEarly) {
      await new Promise<void>((resolve) => steadyClock.setTimeout(() => resolve(), null, OneSecond));
      return this.fetchNotice(language);
    }
    if (!this.is_available(Feature.FEATRUE_SUPPORT_NOTICE)) throw new Error('This edition has no notices');
    const body = { fileName: `${channel}.${language}.notice.json`, game_code: this.gameCode() };
    const { code, content } = await new Promise<Message>((resolve) => {
      this.askReportHost('/getNotice', body, (_, reply) => resolve(reply));
    });
    if (code) throw new Error(`getNotice: ${code}`);
    return JSON.parse(content);
  }

  private askReportHost(path: string, body: object, done: (code: number, reply: Message) => unknown): void {
    this.post(`${this.protocol}${this.inst?.HOST2}${path}`, body, done);
  }

  /** As requests name it. */
  protected gameCode(): string | null {
    return this.inst?.get_game_code?.() ?? null;
  }
}

/**
 * Turns a request's (failure, reply) into a DataDone call by the reply's own code. The constant
 * can stand below the class because the methods use it only after the module has loaded.
 */
const answerData =
  (done: DataDone) =>
  (_: number, { code, data }: Message) =>
    code ? done(code) : done(0, data);
