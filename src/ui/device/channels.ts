/**
 * The channel through which the player came and pays.
 *
 * @namespace util
 */
import { config } from '#framework/config';
import { getAttr } from '#framework/helpers/records';
import { kex } from '#framework/kex';
import { getConst } from '#framework/lookups';
import { isAudit } from '#framework/plat/editions';
import { isMiniGame } from '#framework/plat/environment';
import { query } from '#framework/query';
import { table } from '#framework/table';

declare module '#framework/kex' {
  interface Kex {
    /** the group of channels that the account service names */
    readonly serverGroup: string;
  }
}

const GROUPS: Record<string, string> = { ombret: 'china' };

/** Nothing while the channel SDK is not there yet; "*" in builds without one. */
export function getLoginChannel(): string | undefined {
  return query.gchn || (config.useSdk ? kex?.serverGroup : '*');
}

/** The group of the table "pay" with this player's prices. */
export function getPayChannel(): string {
  const channel = getLoginChannel() ?? '';
  const configured = getConst<Record<string, string>>('GCHN_RECHARGE', {});
  const group = getAttr<string>(configured, channel) ?? getAttr<string>(GROUPS, channel) ?? channel;
  return table.getGroup('pay', group) ? group : 'default';
}

/** Payment is hidden: a store reviews the build, or the page asks for it. */
export function IsIOSPay(): boolean {
  return isMiniGame() ? isAudit() : query.vii === '1';
}
