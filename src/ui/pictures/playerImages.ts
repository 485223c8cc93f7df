/**
 * Pictures of players: portrait, frame, name tag, the badges of their VIP levels and titles.
 *
 * `vip` is the ladder of the super VIP and `nvip` that of the VIP, in tables, records and names alike.
 *
 * @namespace util
 */

import { table } from '#framework/table';
import { getServerTime } from '#framework/time/serverTime';
import { getIcon } from '../icons.ts';
import type { PlayerCard } from '../rows/players.ts';

interface LevelBadges {
  micon: string;
  licon: string;
}

declare module '#framework/tables' {
  interface Tables {
    vip: VipRow;
    nvip: NvipRow;
    title: TitleRow;
    headIcon: HeadIconRow;
  }
}

export interface VipRow extends LevelBadges {
  icon: string;
  frameIcon: string;
}

export interface NvipRow extends LevelBadges {}

export interface TitleRow {
  name: string;
  icon: string;
}

/** A variant of a portrait. */
export interface HeadIconRow {
  icon: string;
  /** the level that a player needs to have this one */
  vip?: number;
}

/** Small, middle and large badge: size 0, 1 and 2. */
export function getVipImage(level: number, size = 0): string | undefined {
  const row = table.get('vip', level, null);
  return row ? [row.micon, row.icon, row.licon][size] : undefined;
}

/** There is no badge of middle size. */
export function getNvipImage(level: number, size = 0): string | undefined {
  const row = table.get('nvip', level, null);
  return row ? [row.micon, undefined, row.licon][size] : undefined;
}

export function getVipFrame(level: number): string | undefined {
  return table.get('vip', level, null)?.frameIcon;
}

export function getMilitary(title: number): string | undefined {
  return table.get('title', title, null)?.icon;
}

export function getMilitaryName(title: number): string {
  return table.get('title', title, null)?.name ?? '';
}

/** The portrait of the player's own choice, or the one of the account. */
export function getAvatarSource(user: PlayerCard, avatarId = user.avatarId): string | undefined {
  const icon = avatarId && (portraitIcon(avatarId, user.vip ?? 0) ?? table.get('item', avatarId, null)?.icon);
  return icon ? getIcon(icon) : user.avatarUrl;
}

/** The last variant that the player's level allows. */
function portraitIcon(id: number, vip: number): string | undefined {
  const variants = Object.values(table.getGroup('headIcon', id) ?? {});
  return (variants.findLast((row) => !row.vip || row.vip <= vip) ?? variants[0])?.icon;
}

/** The tag beside the player's name, until it expires. */
export function getSubNameSource({ subName }: PlayerCard): string {
  if (!subName?.subNameId) return '';
  const { subNameId, subNameExpire = -1 } = subName;
  const isOver = subNameExpire > -1 && getServerTime() > subNameExpire;
  return isOver ? '' : (table.get('item', subNameId, null)?.icon ?? '');
}

export function getUserHeadFrameId({ headFrameId }: PlayerCard): number {
  return headFrameId || 1;
}
