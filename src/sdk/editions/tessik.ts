/** @namespace kexSDK */
import { type FeatureKey, PlatName } from '#framework/plat/editionNames';
import { editionSettings } from '#framework/plat/editionSettings';
import { sendToNative } from '#framework/plat/native';
import { getLoginAgent } from '#net/loginAgent';
import { logout } from '#player/logout';
import type { TokenDone } from '../adapter.ts';
import { followBackKey } from './backKey.ts';
import { EarlyLoginPlatform } from './earlyLogin.ts';

declare module '#framework/plat/editionSettings' {
  interface EditionSettings {
    /** invitation to the players' chat */
    chatGroup?: string;
  }
}

/**
 * `tessikIOS` inherits everything but the name and the way of sharing; the name is typed as a
 * string to allow that.
 */
export class KexPlatformTessikAnd extends EarlyLoginPlatform {
  override name: string = PlatName.tessikAnd;
  protected readonly orderFields: readonly string[] = [
    ...['cpOrderNo', 'subject', 'count', 'amount', 'pid', 'pidName', 'rate'],
  ];

  constructor() {
    super();
    followBackKey('quitGame');
  }

  protected override features(): FeatureKey[] {
    return [...super.features(), 'support_fb_share', 'support_account', 'support_assess'];
  }

  /**
   * Without a configured invitation the chat button has nothing to open, so it is not offered.
   */
  support_chat_group(): boolean {
    return Boolean(editionSettings().chatGroup);
  }

  /** The new account is for `done`; without a function, for the login screen that comes back. */
  changeAccount(done: unknown): void {
    // The order matters: the channel's logout comes first, then the game's, and only then a new
    // login. When `done` is no function, `start` asks the channel with nobody waiting; the token
    // is kept, and the first to join gets it at once.
    getLoginAgent().logoutSdk(() => {
      logout();
      if (typeof done === 'function') this.login(done as TokenDone);
      else this.sharedLogin.start();
    });
  }

  fb_share(): void {
    this.openUrl({ url: 'fbPage' });
  }

  openChatGroup(): void {
    this.openUrl({ url: editionSettings().chatGroup });
  }
}

export class KexPlatformTessikIOS extends KexPlatformTessikAnd {
  override name = PlatName.tessikIOS;

  /**
   * Here the native share replaces the page that the android edition opens.
   */
  override fb_share(): void {
    sendToNative('sdkShare');
  }
}
