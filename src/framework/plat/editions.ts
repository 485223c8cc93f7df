/** Which publisher's edition this is, and what follows from it. */
import { config } from '../config.ts';
import { kex } from '../kex.ts';
import { platform } from '../platform.ts';
import { query } from '../query.ts';
import { miniHosts } from './device.ts';
import type { Edition } from './editionNames.ts';
import { isMiniGame } from './environment.ts';

/** Recharges show prices in these editions, and diamonds in all others. */
export const PRICE_EDITIONS: readonly Edition[] = ['ruvo', 'ruvoIOS', 'tessikAnd', 'tessikIOS'];

/** Settled by the first question. */
let diamonds: boolean | undefined;

/** For tests. */
export function resetEdition(): void {
  diamonds = undefined;
}

export function checkKexSDKName(name: Edition): boolean {
  return (config.useSdk && kex?.inst?.name === name) || query.sdkName === name;
}

export function isDiamondVersion(): boolean {
  diamonds ??= !PRICE_EDITIONS.some(checkKexSDKName);
  return diamonds;
}

/** The build is under review by a store: payment and some buttons are hidden. */
export function isAudit(): boolean {
  const reviewed = config.useSdk && kex.is_available('is_aduit');
  if (!isMiniGame()) return reviewed || Boolean(query.vii);
  return reviewed && miniHosts().some((host) => /^iOS/i.test(host.getSystemInfoSync?.().system ?? ''));
}

/** The first iOS shell cannot change the language. */
export function checkSwtichLanguage(): boolean {
  return !(platform.version === '1.0' && platform.platName === 'ios');
}
