/** The red packets that lie in a realm, and who is told of them. */
import type { PacketNews, ToldPacket } from '#festivals/redPackets/records';
import { OneHour, OneSecond } from '#framework/time/serverTime';
import { runningOf } from './activities.ts';
import { later } from './town/clock.ts';
import { townOf } from './town/people.ts';
import { stateOf, type World } from './world.ts';

const FAMILY = 'zoneRedPackage';
const SHARES = 10;
const LASTS = 2 * OneHour;
/** More than anybody looks through. */
const MOST = 30;

interface Packets {
  last: number;
  byKey: Map<string, ToldPacket>;
}

const realms = stateOf('redPackets', (_world: World) => new Map<number, Packets>());

/** Three lie there when somebody comes first: one of them is empty. */
export function packetsOf(world: World, zone: number): Packets {
  const known = realms(world).get(zone);
  if (known) return known;
  const packets: Packets = { last: 0, byKey: new Map() };
  realms(world).set(zone, packets);
  const people = townOf(zone);
  for (const [i, taken] of [2, SHARES, 6].entries()) {
    const packet = lay(world, packets, people[i].nickName);
    packet.cu = people.slice(i + 1, i + 1 + taken).map(({ id }) => id);
  }
  return packets;
}

function lay(world: World, packets: Packets, giver: string): ToldPacket {
  const id = ++packets.last;
  const packet = { id, n: giver, t: SHARES, cu: [], ts: world.now() + LASTS };
  packets.byKey.set(`${id}`, packet);
  const [oldest] = packets.byKey.keys();
  if (packets.byKey.size > MOST) packets.byKey.delete(oldest);
  return packet;
}

/** All in the realm for whom it runs. */
export const guestsOf = (world: World, zone: number) =>
  [...world.visitors].filter(
    ({ document }) => document.zoneId === zone && runningOf(document, FAMILY, world.now()).length,
  );

/** Who has lost his line asks for the list when he is back. */
function tellRealm(world: World, zone: number, zr: PacketNews): void {
  for (const { connection } of guestsOf(world, zone)) connection?.push({ zr });
}

export function handOut(world: World, zone: number, giver: string): void {
  const packet = lay(world, packetsOf(world, zone), giver);
  tellRealm(world, zone, ['new', `${packet.id}`, { ...packet, cu: [] }]);
  if (world.isLively) share(world, zone, packet);
}

export function take(world: World, zone: number, packet: ToldPacket, who: string): void {
  packet.cu.push(who);
  if (packet.cu.length >= packet.t) tellRealm(world, zone, ['empty', `${packet.id}`]);
}

const PAUSES = 8 * OneSecond;

/** People catch theirs, one after the other. */
function share(world: World, zone: number, packet: ToldPacket): void {
  later(world, PAUSES, () => {
    if (packet.cu.length >= packet.t) return;
    const next = townOf(zone).find(({ id }) => !packet.cu.includes(id));
    if (!next) return;
    take(world, zone, packet, next.id);
    share(world, zone, packet);
  });
}
