/**
 * Adverts that the player watches for a reward, which the server grants.
 *
 * @namespace util
 */
import { isDebugBuild } from '#framework/build';
import { config } from '#framework/config';
import { kex } from '#framework/kex';
import { query } from '#framework/query';
import type { ItemCount } from '../rows/items.ts';
import type { ADV_TYPE } from './advertTypes.ts';

/** `recruitReward`: who has come */
export type AdvertReply = { reward?: ItemCount[]; recruitReward?: ItemCount[] };

declare module '#framework/protocol' {
  interface Requests {
    /** An advert has been watched: `type` says for what, `args` is the feature's own. */
    'game.handler.watchAdv': { ask: { type: string; args?: object }; reply: AdvertReply };
  }
}

const FEATURE = 'support_adv';

/** Developers get the reward without an advert. */
const isFaked = (): boolean => isDebugBuild && !!query.adv;

const isSupported = (): boolean => config.useSdk && !!kex?.is_available(FEATURE);

export function checkIsAdv(): boolean {
  return isFaked() || isSupported();
}

/** The code is 0 when the advert was watched to its end. */
export function tryWatchAdvVideo(placement: ADV_TYPE, callback: (result: { code: number }) => unknown): void {
  if (isSupported()) kex.invoke_inst('watchAdvVideo', placement, callback);
  else callback({ code: isFaked() ? 0 : -1 });
}
