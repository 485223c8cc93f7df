/** @namespace kexSDK */
import { type FeatureKey, PlatName } from '#framework/plat/editionNames';
import { editionSettings } from '#framework/plat/editionSettings';
import { sendToNative } from '#framework/plat/native';
import type { Message } from '../adapter.ts';
import { AdvertPlatform } from './advertPlatform.ts';
import { PROFILE, roleData } from './roleData.ts';
import { INVITATION } from './storePlatform.ts';

export class KexPlatformBrel extends AdvertPlatform {
  override name = PlatName.Brel;

  protected override alwaysSecure(): boolean {
    return true;
  }

  protected override features(): FeatureKey[] {
    return ['support_set_clipboard', 'support_adv', 'support_notice'];
  }

  support_active_share(): boolean {
    return !this.is_aduit();
  }

  support_invite(): boolean {
    return !this.is_aduit();
  }

  protected override roleData(): Message {
    return roleData([...PROFILE, 'levelTime']);
  }

  override onLogin(): void {
    this.onRoleEvent('sdkLogin');
    super.onLogin();
  }

  override onRegister(): void {}

  override share(): void {
    sendToNative('sdkShare', this.invitation());
  }

  open_invite(): void {
    sendToNative('sdkInvite', this.invitation());
  }

  private invitation(): Message {
    return { link: editionSettings().shareLink, quote: INVITATION };
  }

  override open_suggest(): void {
    sendToNative('sdkSugguest', { link: editionSettings().socialLink });
  }
}
