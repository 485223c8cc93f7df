/**
 * What a page tells of others' luck: those who look at it hear it at once, and who comes later reads the last ones.
 *
 *     tellLuck(world, zone, 'smashEgg', ['lbLucky', name, thing]);
 */
import type { Announcement } from '#social/banners/records';
import { tellChannel } from './channels.ts';
import { stateOf, type World } from './world.ts';

interface Notice {
  ts: number;
  msg: Announcement;
}

const MOST = 30;

/** By realm and channel. */
const told = stateOf('notices', (_world: World) => new Map<string, Notice[]>());

export const noticesOf = (world: World, zone: number, channel: string): readonly Notice[] =>
  told(world).get(`${zone} ${channel}`) ?? [];

/** The pushed field is called as its channel. */
export function tellLuck(world: World, zone: number, channel: string, msg: Announcement): void {
  const notices = [...noticesOf(world, zone, channel), { ts: world.now(), msg }];
  told(world).set(`${zone} ${channel}`, notices.slice(-MOST));
  tellChannel(world, zone, channel, { [channel]: msg });
}
