/**
 * Since when a player is away.
 *
 * @namespace util
 */
import type { Label } from '#engine/text/label';
import { str } from '#framework/strings';
import { duration2wdhm } from '#framework/time/durations';
import { getServerTime } from '#framework/time/serverTime';
import type { PlayerCard } from '../rows/players.ts';
import { useFont } from './textStyles.ts';

const isOnline = (user: PlayerCard): boolean => user.isOnline ?? true;

export function getOnlineState(user: PlayerCard): string {
  if (isOnline(user)) return str('lbOnline');
  return str('lbOutlineTime', duration2wdhm(getServerTime() - (user.lastLogout ?? 0), true));
}

/** `fonts` are the ones for players who are online and for the others. */
export function setLabelOnlineState(user: PlayerCard, label: Label, fonts?: readonly [online: number, away: number]) {
  label.text = getOnlineState(user);
  if (fonts) useFont(fonts[isOnline(user) ? 0 : 1], label);
}
