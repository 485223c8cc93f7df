/**
 * What the server is told of an account: the payload of the requests that lead into the game. One record serves them
 * all, and each adds to it.
 */
import { config } from '#framework/config';
import { Secret } from '#framework/log/secret';
import { plat } from '#framework/plat';
import { pub } from '#framework/pub';
import { query } from '#framework/query';
import { getLoginChannel } from '#ui/device/channels';
import { channelSdk } from '../channelSdk.ts';

export interface LoginData {
  /** the account may enter realms that are closed to others */
  white?: boolean;
  zone?: string | number;
  [field: string]: unknown;
}

const ofThisClient = () => ({
  version: config.version,
  platform: plat.platType ?? 0,
  channel: getLoginChannel(),
});

/** Of an account that the channel SDK has logged in. */
export function sdkData(session: string, cinfo: unknown, white: boolean | undefined, loginTs: number): LoginData {
  const game_code = channelSdk().get_game_code();
  return { token: new Secret(session), cinfo, game_code, ...ofThisClient(), white, loginTs };
}

/** Of an account that is known by its id alone. */
export function idData(id: string, password?: Secret): LoginData {
  return { id, ...(password && { password }), ...ofThisClient(), ctype: plat.platType };
}

const CHINESE: readonly string[] = [pub.Language.default, pub.Language.zh_cn, pub.Language.zh_os];

/** What the realm list depends on. */
export function realmListData(): LoginData {
  const isReview = plat.isAudit() || query.testServer;
  return {
    language: CHINESE.includes(pub.language) ? 'zh' : pub.language,
    ctype: plat.platType,
    mac: plat.macAddress,
    ...(isReview && { audit: 1 }),
  };
}
