/** @namespace kstd */

import { query } from '../query.ts';
import { isMiniGame } from './environment.ts';

/** The screen has a notch at its top. */
export function isiPhoneX(): boolean {
  if (query.isIphoneX === '1') return true;
  if (isMiniGame() || !/iPhone|iPad|iPod/.test(globalThis.navigator?.userAgent)) return false;
  return screen.width * devicePixelRatio === 1125 && screen.height * devicePixelRatio === 2436;
}

/** No bar of a browser takes room from the game. */
export function isFullScreen(): boolean {
  return isMiniGame() || (innerWidth === screen.width && innerHeight === screen.height);
}
