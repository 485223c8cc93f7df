/**
 * Players as other players see them.
 *
 * @namespace util
 */
import { port } from '#engine/port';
import { i18n } from '#framework/i18n';
import { kuser } from '#framework/kuser';

/** What the server tells of a player; some lists leave out most of it. */
export interface PlayerCard {
  userId?: string;
  nickName?: string;
  zoneId?: number;
  /** the realm that the player's own was merged into */
  mergeId?: number;
  avatarId?: number;
  avatarUrl?: string;
  headFrameId?: number;
  vip?: number;
  subName?: { subNameId?: number; subNameExpire?: number } | null;
  /** nothing for a player who is online */
  isOnline?: boolean;
  lastLogout?: number;
  mainPower?: number;
  /** of the second team */
  power10?: number;
}

/** The short name of a realm, once the list of realms is there. */
export const serverNameShort = port((_zoneId: number | undefined): string => i18n.UNKNOWN_SERVER);

/** The player's own power is known better than what the server told of it last. */
export function getPower(user: PlayerCard, secondTeam = false): number {
  const { remote } = kuser;
  if (user.userId !== remote.data.userId) return (secondTeam ? user.power10 : user.mainPower) || 0;
  return remote.fetch(secondTeam ? 'power2team' : 'mainPowerClient', 0);
}

export function isSameZone(user: PlayerCard): boolean {
  return zoneOf(kuser.remote.data) === zoneOf(user);
}

const zoneOf = ({ mergeId, zoneId }: PlayerCard): number | undefined => mergeId || zoneId;

export function isRobotPlayer(userId: string): boolean {
  return userId.startsWith('robot_');
}

const NAME_WIDTH = 14;

/** A name cut to the room of seven Chinese characters. */
export function shortName(name: unknown): string {
  if (typeof name !== 'string') return '';
  const trimmed = name.trim();
  if (trimmed.length < 8) return trimmed;
  let width = 0;
  const taken: string[] = [];
  for (const char of trimmed) {
    if (width >= NAME_WIDTH) return `${taken.slice(0, -1).join('')}…`;
    width += char.charCodeAt(0) < 128 ? 1 : 2 * char.length;
    taken.push(char);
  }
  return trimmed;
}

export function getServerAndNickname({ zoneId, nickName }: PlayerCard): string {
  return `[${serverNameShort(zoneId)}]${shortName(nickName)}`;
}
