/**
 * A second list of adapters, for editions that bring their own.
 *
 * @namespace global
 */
import { log } from '#framework/log';
import { KexPlatform } from './kexPlatform.ts';

type PlatformClass = new () => KexPlatform;

export const KexPlatformGetter = {
  SDK_DICT: {} as Record<string, PlatformClass>,

  getSDK(edition: string): KexPlatform {
    const Platform = Object.hasOwn(this.SDK_DICT, edition) ? this.SDK_DICT[edition] : KexPlatform;
    const instance = new Platform();
    log('kex:instance sdk:', instance.name);
    return instance;
  },
};
