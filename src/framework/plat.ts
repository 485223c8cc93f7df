/**
 * The platform around the client: the native shell, the publisher's edition, updates.
 *
 * @namespace global
 */
import { checkKexSDKName, checkSwtichLanguage, isAudit, isDiamondVersion } from './plat/editions.ts';
import { initNativeHander } from './plat/handshake.ts';
import { removeNativeListner, resetNativeListener, sendToNative, setNativeListener } from './plat/native.ts';
import { applyUpdateGame, checkNeedUpdate, reloadGame } from './plat/update.ts';
import { platform } from './platform.ts';

/** Its values are those of `platform`, whoever changes them. */
export const plat = Object.assign(platform, {
  initNativeHander,
  sendToNative,
  setNativeListener,
  removeNativeListner,
  resetNativeListener,
  checkNeedUpdate,
  applyUpdateGame,
  reloadGame,
  isAudit,
  checkKexSDKName,
  isDiamondVersion,
  checkSwtichLanguage,
});
