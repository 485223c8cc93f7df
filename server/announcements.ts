/**
 * What is announced to all players of a realm: a banner, a line of the system, or both, as the row of its text says.
 *
 *     announce(world, zoneId, ['BroadVip', name, vip]);
 *     announce(world, zoneId, ['arenaFirst', name], def.openGladiator);   who opens that feature after a long absence hears it
 *     boast(world, document, 'BroadVip', vip);                             the same of what a player has just done
 *     announceSoon(world, zoneId, ['BroadCostMec51', name, group, tier]);  when he has seen it himself
 */
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneSecond } from '#framework/time/serverTime';
import type { Announcement } from '#social/banners/records';
import { later } from './town/clock.ts';
import { type Player, stateOf, type World } from './world.ts';

interface Announced {
  data: Announcement;
  time: number;
  feature?: string;
}

const MOST = 60;
const ONLY_BANNER = 2;

const announced = stateOf('announced', (_world: World) => new Map<number, Announced[]>());

const announcedIn = (world: World, zone: number): readonly Announced[] => announced(world).get(zone) ?? [];

/** `feature` is the event that opens it. */
export function announce(world: World, zone: number, data: Announcement, feature?: string): void {
  announced(world).set(zone, [...announcedIn(world, zone), { data, time: world.now(), feature }].slice(-MOST));
  for (const { document, connection } of world.visitors) {
    if (document.zoneId === zone) connection?.push({ broadcast: [data] });
  }
}

/** A light plays before a player sees whom he has summoned: no banner should tell him before. */
const SEEN_BY_THEN = 12 * OneSecond;

export const announceSoon = (world: World, zone: number, data: Announcement): void =>
  later(world, SEEN_BY_THEN, () => announce(world, zone, data));

export function boast(world: World, { nickName, zoneId }: PlayerDocument, key: string, ...values: unknown[]): void {
  if (nickName) announceSoon(world, zoneId, [key, nickName, ...values]);
}

const isForChat = ({ data }: Announced): boolean =>
  typeof data === 'string' || table.get('str', data[0], null)?.broadcast !== ONLY_BANNER;

const MOST_IN_CHAT = 10;

export const chatAnnouncements = (world: World, zone: number) =>
  announcedIn(world, zone)
    .filter(isForChat)
    .slice(-MOST_IN_CHAT)
    .map(({ data, time }) => ({ data, time }));

const logs = new Set<string>();

/** Whoever asks for this feature's hears all that are remembered. */
export const keepWhole = (feature: string): unknown => logs.add(feature);

/** While he was away. */
export function missedAnnouncements(world: World, { document, lastLogin }: Player, feature: string) {
  const left = lastLogin - (document.offline?.time ?? 0);
  const isMissed = ({ time }: Announced) => logs.has(feature) || (time >= left && time < lastLogin);
  return announcedIn(world, document.zoneId)
    .filter((one) => one.feature === feature && isMissed(one))
    .map(({ data }) => ({ msg: data }));
}
