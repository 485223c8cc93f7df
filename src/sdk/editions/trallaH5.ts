/** @namespace kexSDK */
import { noop } from '#framework/helpers/shared';
import { error } from '#framework/log';
import { type FeatureKey, PlatName } from '#framework/plat/editionNames';
import { editionSettings } from '#framework/plat/editionSettings';
import { sendToNative } from '#framework/plat/native';
import { query } from '#framework/query';
import { OneSecond } from '#framework/time/serverTime';
import type { CodeDone, KexInterface, Message, PayDone, Price, TokenDone } from '../adapter.ts';
import { KexCode } from '../codes.ts';
import { facade } from '../kexPlatform.ts';
import { EditionPlatform } from './editionPlatform.ts';
import { loadPublisher } from './publisherScript.ts';
import { held } from './roleData.ts';

declare module '#framework/plat/editionSettings' {
  interface EditionSettings {
    /** the publisher's script for all channels but the public one */
    testScript?: string;
    /** address of the picture that friends see */
    sharePicture?: string;
  }
}

/**
 * The publisher's answer to a call; `data` is read on success and `msg` is logged when `Init`
 * fails.
 */
interface Result {
  code: number;
  data?: Message;
  msg?: string;
}

type Done = (result: Result) => unknown;

/** What we call on the publisher's object. */
export interface TrallaSdk extends Record<'Init' | 'Login' | Favour, (done: Done) => unknown> {
  Pay(order: object, done: Done): unknown;
  ShareGame(card: object, done: Done): unknown;
  RoleUpInfo(role: object, done: Done): unknown;
}

type Favour = 'SwitchAccount' | 'RefreshGame' | 'AttentionGame' | 'SaveDesktop' | 'DownloadClient';

const NAME = 'TrallaH5Sdk';

/**
 * Looked up at each call, because the object exists only after the publisher's script has run.
 */
const sdk = (): TrallaSdk => (globalThis as unknown as { [NAME]: TrallaSdk })[NAME];

/**
 * The publisher says 1 where the game's own code for success is 0, so codes must be translated and
 * not passed on.
 */
const SUCCESS = 1;

const PUBLIC_CHANNEL = '106';

/** Of what the publisher's platform offers: there is none of it, or the player has done it. */
const Flag = { none: 0, offered: 1, done: 2 } as const;

/**
 * Fields of the login's data, each holding one of the `Flag` values.
 */
type FlagName = 'isShareGame' | 'isSwitchAccount' | 'isAttentionGame' | 'isSaveDesktop' | 'isDownloadClient';

const TITLE = '砚海星图';

/**
 * From the game's events to the publisher's names for them; an event that is missing here is not
 * reported.
 */
const REPORTS = new Map([
  ['sdkRegister', 'createRole'],
  ['sdkLogin', 'enterGame'],
  ['sdkEventLevel', 'roleUpgrade'],
]);

/**
 * The publisher counts in seconds: 1700000000999 becomes 1700000000, and an undefined time becomes
 * 0.
 */
const inSeconds = (time = 0): number => Math.floor(time / OneSecond);

/** On the publisher's web platform, whose script has the SDK. */
export class KexPlatformTrallaH5 extends EditionPlatform implements KexInterface {
  override name = PlatName.trallaH5;
  /**
   * Set only when the publisher's `Init` succeeds, so that a failed start can be tried again.
   */
  private _isInit = false;
  private game_code?: string;
  private gcp_code?: string;
  /** of the last login */
  private data?: Message;

  constructor() {
    super();
    document.title = TITLE;
  }

  protected features(): FeatureKey[] {
    return ['support_notice', 'need_IDCard', 'need_answer'];
  }

  /**
   * Loads the script, then has the publisher's object start. `done` hears INIT_FAIL both when the
   * script does not come and when `Init` refuses; in either case the next call begins anew.
   */
  async init(_args: unknown, _extra: unknown, done: (code: number, result?: object) => unknown): Promise<void> {
    const succeed = () => done(KexCode.OK, { code: 0 });
    // A second call after success answers at once, without loading the script or calling `Init`
    // again.
    if (this._isInit) return succeed() as undefined;
    const { script, testScript } = editionSettings();
    const found = await loadPublisher<TrallaSdk>(query.kec_id === PUBLIC_CHANNEL ? script : testScript, NAME);
    if (!found) return done(KexCode.INIT_FAIL) as undefined;
    found.Init(({ code, data, msg }) => {
      if (code !== SUCCESS) {
        error('sdk init fail:', msg);
        done(KexCode.INIT_FAIL);
        return;
      }
      this._isInit = true;
      this.game_code = data?.game_code;
      this.gcp_code = data?.gcp_code || undefined;
      // Nobody waits for this answer: the start succeeds whatever the query brings.
      facade().queryChannel(this.gcp_code, noop);
      succeed();
    });
  }

  /**
   * The publisher's `gcp_code` is what the game calls its game code, the same exchange as in
   * `login`.
   */
  get_game_code(): string | undefined {
    return this.gcp_code;
  }

  /** The account service knows the two codes by each other's names. */
  login(done: TokenDone): void {
    sdk().Login(({ code, data }) => {
      // A refusal with code 0 would look like success to the game, hence the fallback to
      // LOGIN_ERROR.
      if (code !== SUCCESS) return done(code || KexCode.LOGIN_ERROR);
      // Both codes come from `init`, which must have succeeded before. They are written after the
      // spread so that they win over fields of the same name in `data`. The object is kept because
      // the `support_` methods read its flags.
      this.data = { ...data, gcp_code: this.game_code, game_code: this.gcp_code };
      return done(KexCode.OK, this.data);
    });
  }

  /** Who does not pay hears that from the publisher. */
  pay(reply: Message, _price: Price, done: PayDone): void {
    // The order joins the role as the facade knows it with the service's reply. The sign and time
    // of the reply go through untouched, and the price argument is not used.
    const { game_user_info: role, KEC_ID: ext } = facade();
    const { cp_order_id, order_name, money, product_id, cp_pay_sign, cp_pay_time } = reply;
    const order = {
      ...{ cp_order_id, order_name, money, product_id },
      ...{ server_id: role.serverId, server_name: role.serverName, role_ctime: inSeconds(role.createTime) },
      ...{ role_id: role.userId, role_level: role.level, role_name: role.name || '' },
      ...{ cp_pay_sign, cp_pay_time, ext },
    };
    // Only success is passed on; on any other code `done` is not called, so a caller must not
    // count on hearing of a refusal.
    sdk().Pay(order, ({ code }) => {
      if (code === SUCCESS) done({ code: 0 });
    });
  }

  logout(done: CodeDone): void {
    // The publisher has no plain logout here; switching the account takes its place.
    sdk().SwitchAccount(({ code }) => done(code === SUCCESS ? KexCode.OK : KexCode.FAIL));
  }

  reloadGame(): void {
    sdk().RefreshGame(noop);
  }

  onLogin(): void {
    this.onRoleEvent('sdkLogin');
  }

  onRegister(): void {
    this.onRoleEvent('sdkRegister');
  }

  onRoleUpgrade(): void {
    this.onRoleEvent('sdkEventLevel');
  }

  /**
   * All three reports about the role come through here and differ only in `report_role_type`.
   */
  private onRoleEvent(event: string): void {
    const report_role_type = REPORTS.get(event);
    if (!report_role_type) return;
    const { balance, userId, serverId, serverName, name, level, createTime, vip } = facade().game_user_info;
    // A missing server is sent as null and a missing name as an empty text, so the fields are
    // there in any case. The publisher's answer is ignored.
    const role = {
      ...{ role_gold: balance, role_id: userId, report_role_type },
      ...{ server_id: serverId || null, server_name: serverName || null },
      ...{ role_name: name || '', role_level: level, role_ctime: inSeconds(createTime), vip_level: vip },
      ...{ role_power: held('mainPower', 0), role_charge: held('stat.rexp', 0) },
    };
    sdk().RoleUpInfo(role, noop);
  }

  // What the publisher's platform offers, which differs from player to player

  private has(flag: FlagName): boolean {
    // True for `offered` and for `done`, so a button stays after the favour was done. Before the
    // first login there is no data and nothing is offered.
    return !!this.data && this.data[flag] !== Flag.none;
  }

  /**
   * Stricter than `has`: sharing and switching accounts are offered only while the flag is exactly
   * `offered`.
   */
  support_active_share(): boolean {
    return this.data?.isShareGame === Flag.offered;
  }

  support_active_logout(): boolean {
    return this.data?.isSwitchAccount === Flag.offered;
  }

  support_follow(): boolean {
    return this.has('isAttentionGame');
  }

  support_send_to_desktop(): boolean {
    return this.has('isSaveDesktop');
  }

  support_download_app(): boolean {
    return this.has('isDownloadClient');
  }

  /**
   * The card is the same for each occasion; kind and query are not looked at.
   */
  share(_kind: unknown, _query: unknown, done: CodeDone): void {
    const card = {
      title: TITLE,
      'share-image': editionSettings().sharePicture,
      keywords: '卡牌,挂机',
      description: '快一起加入吧!',
    };
    sdk().ShareGame(card, ({ code }) => done(code === SUCCESS ? KexCode.OK : KexCode.FAIL));
  }

  follow(done: CodeDone): void {
    this.ask('AttentionGame', 'isAttentionGame', done, KexCode.FAIL);
  }

  /**
   * Answers at once from the kept data, without asking the publisher.
   */
  is_followed(done: (isFollowed: number) => unknown): void {
    done(this.has_followed());
  }

  has_followed(): number {
    return Number(this.data?.isAttentionGame === Flag.done);
  }

  /**
   * A refusal is 1 here and in `download_app`, but FAIL in `follow`.
   */
  send_to_desktop(done: CodeDone): void {
    this.ask('SaveDesktop', 'isSaveDesktop', done, 1);
  }

  download_app(done: CodeDone): void {
    this.ask('DownloadClient', 'isDownloadClient', done, 1);
  }

  /** What he has done is known at once, without another login. */
  private ask(favour: Favour, flag: FlagName, done: CodeDone, refused: number): void {
    // The flag is changed in the data of the last login, so after a successful `follow` the next
    // `has_followed` gives 1. Without a login there is nothing to note, but `done` still hears the
    // result.
    sdk()[favour](({ code }) => {
      if (code === SUCCESS && this.data) this.data[flag] = Flag.done;
      done(code === SUCCESS ? KexCode.OK : refused);
    });
  }

  /**
   * The message is sent without a listener, so the caller does not learn whether the text was
   * copied.
   */
  set_clipboard(text: string): void {
    sendToNative('shortCut', { text });
  }
}
