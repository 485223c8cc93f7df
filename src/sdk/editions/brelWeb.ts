/** @namespace kexSDK */
import { config } from '#framework/config';
import { log } from '#framework/log';
import { type FeatureKey, PlatName } from '#framework/plat/editionNames';
import { editionSettings } from '#framework/plat/editionSettings';
import type { KexInterface, Message, TokenDone } from '../adapter.ts';
import { KexCode } from '../codes.ts';
import { JSONParser } from '../httpParams.ts';
import { facade } from '../kexPlatform.ts';
import { BrelPage } from './brelPage.ts';
import { loadPublisher } from './publisherScript.ts';

/** What the publisher's script has to know; its own names. */
interface ScriptSettings {
  GameSdkGameId?: string;
  GameSdkChannel?: string;
  GameSdkGamePackageName?: string;
  GameSdkPublicKey?: string;
  /** Every player can read the settings of a build: signing belongs on a server, and these three stay empty. */
  GameSdkPrivateKey?: string;
  GameSdkGoogleClientKey?: string;
  GameSdkPaypalSecret?: string;
  GameSdkFacebookAppId?: string;
  GameSdkGoogleClientId?: string;
  GamesdkPaypalClientId?: string;
}

declare module '#framework/plat/editionSettings' {
  interface EditionSettings {
    /** what the publisher's script is started with */
    scriptSettings?: ScriptSettings;
  }
}

type Answer = (text: string) => unknown;

/** What the script leaves on the page. It answers in JSON texts. */
interface Publisher {
  init(settings: object, done: Answer): void;
  login(text: string, done: Answer): void;
  pay(order: object, done: Answer): void;
  logout(done: Answer): void;
}

/** In the order that the script wants. */
const scriptSettings = (): object => ({
  GameSdkSandBox: true,
  GameSdkGameId: '',
  GameSdkChannel: '',
  GameSdkGameVersion: config.version,
  GameSdkGamePackageName: '',
  GameSdkPublicKey: '',
  GameSdkPrivateKey: '',
  GameSdkFacebookAppId: '',
  GameSdkGoogleClientId: '',
  GameSdkGoogleClientKey: '',
  GamesdkPaypalClientId: '',
  GameSdkPaypalSecret: '',
  ...editionSettings().scriptSettings,
});

const read = (text: string): Message => (JSONParser(text) ?? { errCode: KexCode.FAIL }) as Message;

/** The publisher's account and payment by a script of his. It never tells how a payment went: the goods do. */
export class KexPlatformBrelWeb extends BrelPage implements KexInterface {
  override name = PlatName.BrelWeb;
  private publisher!: Publisher;
  private _isInit = false;

  protected override features(): FeatureKey[] {
    return ['support_notice'];
  }

  async init(_args: unknown, _share: unknown, done: (code: number, answer?: Message) => unknown): Promise<void> {
    if (this._isInit) {
      done(KexCode.OK, { code: KexCode.OK });
      return;
    }
    const { script } = editionSettings();
    const fresh = script && `${script}?v=${Math.random()}`;
    const publisher = await loadPublisher<Publisher>(fresh, 'GameSdkCoreEn');
    if (!publisher) {
      done(KexCode.INIT_FAIL);
      return;
    }
    this.publisher = publisher;
    publisher.init(scriptSettings(), (text) => {
      this._isInit = true;
      done(KexCode.OK, { code: KexCode.OK });
      log('游戏收到-初始化：', text);
    });
  }

  login(done: TokenDone): void {
    this.publisher.login('login', (text) => {
      const { errCode, data } = read(text);
      if (errCode === KexCode.OK) done(KexCode.OK, data);
      else done(errCode || KexCode.LOGIN_ERROR);
    });
  }

  pay(reply: Message): void {
    const { productName, productId, extra, rechargeAmount } = reply;
    const { userId: roleId, serverId: gameServerId, level: userLevel, vip: vipLevel, name } = facade().game_user_info;
    const playerInfo = { gameServerId, userLevel, vipLevel, roleName: name || '', roleId };
    const order = { productName, productId, roleId, extra, rechargeAmount, playerInfo, gameVersion: config.version };
    this.publisher.pay(order, () => {});
  }

  logout(done: () => unknown): void {
    this.publisher.logout((text) => {
      if (read(text).errCode === KexCode.OK) done();
    });
  }

  override open_suggest(): void {}
}
