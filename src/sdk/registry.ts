/**
 * Which adapter serves an edition. An edition comes with a line here, and its class.
 *
 * @namespace kexSDK
 */
import { classByName, createByName } from '#engine/registry';
import { log } from '#framework/log';
import type { Edition } from '#framework/plat/editionNames';
import type { KexInterface } from './adapter.ts';

const ADAPTERS: Partial<Record<Edition, string>> = {
  Brel: 'KexPlatformBrel',
  BrelWeb: 'KexPlatformBrelWeb',
  BrelH5UWP: 'KexPlatFormBrelH5UWP',
  BrelH5: 'KexPlatFormBrelH5',
  tralla: 'KexPlatformTralla',
  trallaIOS: 'KexPlatformTrallaIOS',
  trallaH5: 'KexPlatformTrallaH5',
  qqGame: 'KexPlatFormQQGame',
  ruvo: 'KexPlatformRuvo',
  ruvoIOS: 'KexPlatformRuvoIOS',
  ferroSdk: 'KexPlatformFerroSDK',
  ferroSdkIOS: 'KexPlatformFerroSDKIOS',
  koreaAnd: 'KexPlatformKoreaAnd',
  koreaAndTest: 'KexPlatformKoreaAndTest',
  koreaIOS: 'KexPlatformKoreaIOS',
  dorvan: 'KexPlatformDorvan',
  dorvanIOS: 'KexPlatformDorvanIOS',
  yuenan: 'KexPlatformYueNan',
  yuenanIOS: 'KexPlatformYueNanIOS',
  caddo: 'KexPlatformCaddo',
  caddoIOS: 'KexPlatformCaddoIOS',
  caddoH5: 'KexPlatformCaddoH5',
  ombret: 'KexPlatformOmbret',
  mirow: 'KexPlatformMirow',
  mirowIOS: 'KexPlatformMirowIOS',
  tessikAnd: 'KexPlatformTessikAnd',
  tessikIOS: 'KexPlatformTessikIOS',
};

const registered = new Map<string, string>();

/** Once, before the facade is made. */
export function lazyRegister(): void {
  for (const [edition, name] of Object.entries(ADAPTERS)) registered.set(edition, `kexSDK.${name}`);
}

/** An adapter that cannot work outside its host says whether that is there. */
interface Hosted {
  hasHost?(): boolean;
}

export function getSDKPlatFormInstance(edition: string): KexInterface | null {
  const name = registered.get(edition) ?? '';
  const Adapter = classByName(name) as Hosted | undefined;
  if (Adapter && (Adapter.hasHost?.() ?? true)) return createByName<KexInterface>(name);
  log('getSDKPlatFormInstance null');
  return null;
}
