/** @namespace kexSDK */
import { type FeatureKey, PlatName } from '#framework/plat/editionNames';
import { editionSettings } from '#framework/plat/editionSettings';
import { setNativeListener } from '#framework/plat/native';
import { leaveAccount } from '#player/logout';
import type { CodeDone, KexInterface, Message, PayDone, Price, TokenDone } from '../adapter.ts';
import { KexCode } from '../codes.ts';
import { facade } from '../kexPlatform.ts';
import { type Callbacks, cbNoop, funcMap, gameName, type ReportMethod } from './caddoReports.ts';
import { EditionPlatform } from './editionPlatform.ts';
import { GuildMembership } from './milestones.ts';
import { loadPublisher } from './publisherScript.ts';
import { SharedLogin } from './sharedLogin.ts';

type Values = readonly unknown[];

/** What we call on the publisher's object. */
export interface CaddoSdk extends Record<ReportMethod, (...args: [...Values, Callbacks]) => unknown> {
  init(config: unknown): unknown;
  login(callbacks: Callbacks): unknown;
  payInApp(...args: [...Values, Callbacks]): unknown;
  FloatingBall(...args: Values): unknown;
  FloatingService(...args: Values): unknown;
  openLins(url: unknown): unknown;
}

const NAME = 'CaddoGameSDK';

interface CaddoScript {
  getInstance(): CaddoSdk;
}

const sdk = (): CaddoSdk => (globalThis as unknown as { [NAME]: CaddoScript })[NAME].getInstance();

const CURRENCY = 'USD';

/** On a page of the publisher's, whose script has the SDK. */
export class KexPlatformCaddoH5 extends EditionPlatform implements KexInterface {
  override name = PlatName.caddoH5;
  private readonly sharedLogin = new SharedLogin((done) => this.askToken(done));
  private readonly guild = new GuildMembership();
  /** the publisher's floating ball has been asked for */
  private isFlotInit = false;

  constructor() {
    super();
    setNativeListener('sdkLogout', ({ code }) => {
      if (code === KexCode.OK) leaveAccount();
    });
  }

  protected features(): FeatureKey[] {
    return ['support_set_clipboard', 'support_active_logout', 'support_notice', 'need_IDCard'];
  }

  async init(args: Message | undefined, _extra: unknown, done: CodeDone): Promise<void> {
    const script = await loadPublisher<CaddoScript>(editionSettings().script, NAME);
    script?.getInstance().init(args?.public?.initConfig);
    done(script ? KexCode.OK : KexCode.INIT_FAIL);
  }

  login(done: TokenDone): void {
    this.sharedLogin.join(done);
  }

  private askToken(done: TokenDone): void {
    sdk().login({
      onSuccess: (token) => done(KexCode.OK, { token }),
      onCanel: () => done(KexCode.LOGIN_CANCEL),
      onError: () => done(KexCode.LOGIN_ERROR),
    });
  }

  pay(reply: Message, _price: Price, done: PayDone): void {
    const { serverId, serverName, userId, name, level } = facade().game_user_info;
    const { amount, goodsId, subject, pid, pidName, cpOrderNo } = reply;
    sdk().payInApp(
      ...[amount, CURRENCY, gameName],
      ...[serverId, serverName, userId, name || '', level],
      ...[goodsId, subject, subject, pid, pidName, cpOrderNo, 'web'],
      {
        onSuccess: () => done({ code: 0 }),
        onCanel: () => done({ code: -1 }),
        onError: () => done({ code: -2 }),
      },
    );
  }

  onRegister(): void {
    this.onRoleEvent('sdkRegister');
  }

  onLogin(): void {
    this.onRoleEvent('sdkLogin');
  }

  onRoleUpgrade(): void {
    this.onRoleEvent('sdkEventLevel');
  }

  on_corps_change(guildId: unknown): void {
    if (this.guild.joins(guildId)) this.onRoleEvent('sdkEventJoinGuid');
  }

  private onRoleEvent(event: string): void {
    const { serverId, serverName, userId, name, level } = facade().game_user_info;
    for (const report of funcMap[event] ?? []) {
      sdk()[report](gameName, serverId, serverName, userId, name || '', level, cbNoop);
    }
    if (!this.isFlotInit) this.showBall();
  }

  /** Once, whether it comes or not. The service knows which account of the publisher's this role belongs to. */
  private showBall(): void {
    this.isFlotInit = true;
    const { serverId, serverName, userId, name, uid } = facade().game_user_info;
    facade().find_game_user(uid, (code, found) => {
      if (code || !Array.isArray(found)) return;
      for (const entry of found) {
        const isHis = entry?._id && String(entry._id).includes(String(userId));
        if (isHis) sdk().FloatingBall(entry.channelUserId, serverName, serverId, name || '', userId);
      }
    });
  }

  logout(done: () => unknown): void {
    this.sharedLogin.forget();
    this.onRoleEvent('sdkExit');
    done();
  }

  override open_suggest(): void {
    const { uid, serverName, serverId, name, userId } = facade().game_user_info;
    sdk().FloatingService(uid, serverName, serverId, name || '', userId);
  }

  open_customer(): void {
    this.open_suggest();
  }

  new_suggest(done: (hasNews: boolean) => unknown): void {
    done(false);
  }

  product_info(done: (code: number, prices: object) => unknown): void {
    done(KexCode.OK, {});
  }

  openUrl({ url }: { url?: string }): void {
    sdk().openLins(url);
  }

  /** The script cannot: the player is shown the text. */
  set_clipboard(_text: string, done: CodeDone): void {
    done(KexCode.FAIL);
  }
}
