/** @namespace kexSDK */
import { resources } from '#engine/resources/resources';
import { log } from '#framework/log';
import { type FeatureKey, PlatName } from '#framework/plat/editionNames';
import { editionSettings, secureAddress } from '#framework/plat/editionSettings';
import { sendToNative } from '#framework/plat/native';
import type { CodeDone, KexInterface, Message, TokenDone } from '../adapter.ts';
import { KexCode } from '../codes.ts';
import { hostNamed, isGameHost, MiniGamePlatform } from './miniGamePlatform.ts';
import { ROLE, roleData } from './roleData.ts';

/**
 * Adds the field to the settings' type by declaration merging. It has no effect when the program
 * runs, and the value itself comes with the edition's settings.
 */
declare module '#framework/plat/editionSettings' {
  interface EditionSettings {
    /** what players share: a JSON file of the page's own folder, or a whole address */
    shareList?: string;
  }
}

/**
 * The permission's name at the host. It is both the key looked up among the settings and the scope
 * asked for, so the two have to agree.
 */
const COLOR_SIGN = 'scope.recentColorSign';

export class KexPlatFormQQGame extends MiniGamePlatform implements KexInterface {
  override name = PlatName.qqGame;

  static hasHost(): boolean {
    return isGameHost(hostNamed('qq'));
  }

  constructor() {
    super(hostNamed('qq'));
  }

  protected features(): FeatureKey[] {
    return [
      ...(['support_color_sign', 'support_set_clipboard', 'support_active_share', 'support_active_logout'] as const),
      ...(['support_notice', 'need_IDCard', 'support_send_to_desktop'] as const),
    ];
  }

  init(_args: Message | undefined, _extra: unknown, done: (code: number, answer?: object) => unknown): void {
    // The list comes first because onShare needs its text. The game is told OK in either case,
    // since loadShareList catches a failed load itself and the list then stays unset.
    void this.loadShareList().then(() => {
      this.onShare(1);
      done(KexCode.OK, { code: KexCode.OK });
    });
  }

  private async loadShareList(): Promise<void> {
    const { shareList } = editionSettings();
    if (!shareList) return;
    try {
      this.shareList = await resources.getByUrl(secureAddress(shareList), 'json');
    } catch (failure) {
      log('shareList:', String(failure));
    }
  }

  login(done: TokenDone): void {
    this.host.login({
      // A success without a code counts as a failure, because the code is the token that the game
      // goes on with.
      success: ({ code }) => (code ? done(KexCode.OK, { token: code }) : done(KexCode.FAIL)),
      fail: () => done(KexCode.FAIL),
    });
  }

  /** The host tells nobody how it ended: the goods come from the game server. */
  pay({ pid, amt }: Message): void {
    this.host.requestMidasPayment({ prepayId: pid, starCurrency: amt, setEnv: 0 });
  }

  /**
   * The event goes to the native side twice, as event and as type, with the full role beside it.
   */
  protected onRoleEvent(event: string): void {
    sendToNative('sdkUpload', { roleData: roleData(ROLE), event, type: event });
  }

  /** Puts the game among those that the player has marked. */
  follow(done: CodeDone): void {
    const { host } = this;
    // Listens to complete and not to success, so done hears OK however the host's marking ended.
    const mark = () => host.addRecentColorSign({ complete: () => done(KexCode.OK) });
    // A permission given earlier leads straight to the mark. Otherwise the player is asked, and
    // the mark follows only if he agrees. If he refuses, or the settings cannot be read, done
    // hears nothing.
    host.getSetting({
      success({ authSetting }) {
        if (authSetting[COLOR_SIGN]) mark();
        else host.authorize({ scope: COLOR_SIGN, success: mark });
      },
    });
  }

  send_to_desktop(done: CodeDone): void {
    // Answers with plain 0 and 1, not with KexCode, whose FAIL is another number. Callers have to
    // test for 1 or for anything but zero.
    this.host.saveAppToDesktop({ success: () => done(0), fail: () => done(1) });
  }
}
