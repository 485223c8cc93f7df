/** @namespace kexSDK */
import { kex } from '#framework/kex';
import type { FeatureKey } from '#framework/plat/editionNames';
import { setNativeListener } from '#framework/plat/native';
import type { KexSDK } from './kexSDK.ts';

/** The facade, as adapters know it. */
export const facade = (): KexSDK => kex as unknown as KexSDK;

/** What all adapters have in common. */
export class KexPlatform {
  name = 'default';

  constructor() {
    setNativeListener('onLogout', ({ code }) => {
      if (code === 0) facade().__be_logout();
    });
  }

  /** Says yes to these; what nobody answers, the edition does not have. */
  protected offer(...features: FeatureKey[]): void {
    Object.assign(this, Object.fromEntries(features.map((feature) => [feature, () => true])));
  }

  support_account(): boolean {
    return false;
  }
}
