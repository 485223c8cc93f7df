/** Red packets of a realm: whoever pays hands one out, and so do people; all others may catch a share. */
import { windowAt } from '#activity/model/hours';
import { shares } from '#content/tables/redPackets';
import {
  type HoursRecord,
  hoursOf,
  type PacketNews,
  type PacketRecord,
  type ToldPacket,
} from '#festivals/redPackets/records';
import { code } from '#framework/code';
import { OneHour, OneMinute, OneSecond } from '#framework/time/serverTime';
import { answerActivity, answerAnyDay, runningOf } from '#server/activities';
import { grant, type ItemPair } from '#server/bag';
import { eachMorningOf } from '#server/calendar';
import { fields, filled, nothing, oneOf } from '#server/checks';
import type { Chance } from '#server/fight/chance';
import { drawOne } from '#server/luck';
import { pairs } from '#server/packages';
import { eachSale } from '#server/selling';
import { later, often } from '#server/town/clock';
import { isHere, livelyRealms, townOf } from '#server/town/people';
import { hourFor } from '#server/wallClock';
import { stateOf, type World } from '#server/world';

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
function packetsOf(world: World, zone: number): Packets {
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
const guestsOf = (world: World, zone: number) =>
  [...world.visitors].filter(
    ({ document }) => document.zoneId === zone && runningOf(document, FAMILY, world.now()).length,
  );

/** Who has lost his line asks for the list when he is back. */
function tellRealm(world: World, zone: number, zr: PacketNews): void {
  for (const { connection } of guestsOf(world, zone)) connection?.push({ zr });
}

function handOut(world: World, zone: number, giver: string): void {
  const packet = lay(world, packetsOf(world, zone), giver);
  tellRealm(world, zone, ['new', `${packet.id}`, { ...packet, cu: [] }]);
  if (world.isLively) share(world, zone, packet);
}

function take(world: World, zone: number, packet: ToldPacket, who: string): void {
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

const shareFor = (chance: Chance): ItemPair[] => {
  const drawn = drawOne(chance, shares, ({ weight }) => weight);
  return drawn ? pairs([drawn.thing]) : [];
};

const asksForList = fields({ act: oneOf('query') });
answerActivity(
  FAMILY,
  asksForList,
  ({ document, world }) => ({ act: Object.fromEntries(packetsOf(world, document.zoneId).byKey) }),
  'query',
);
/** Each login asks for them. */
answerAnyDay(FAMILY, (args) => (asksForList(args) ? { act: {} } : undefined));

answerActivity(FAMILY, fields({ act: oneOf('claim'), key: filled }), ({ activity, row, document, world, payload }) => {
  const { userId, zoneId } = document;
  const packet = packetsOf(world, zoneId).byKey.get(payload.args.key);
  const { claimTimes = 0 }: PacketRecord = activity.record ?? {};
  if (!packet || packet.cu.length >= packet.t || packet.ts <= world.now()) return { code: code.SOLD_OUT };
  if (packet.cu.includes(userId)) return { code: code.ALREADY_CLAIMED };
  if (claimTimes >= (row.customCfg?.maxTimes ?? 0)) return { code: code.CANT_CLAIM };
  activity.record = { ...activity.record, claimTimes: claimTimes + 1 };
  const reward = shareFor(world.chance);
  grant(document, reward);
  take(world, zoneId, packet, userId);
  return { reward };
});

eachSale(FAMILY, ({ document, now, world }) => {
  if (runningOf(document, FAMILY, now).length) handOut(world, document.zoneId, document.nickName);
});

often('redPackets', 12 * OneMinute, ({ world, chance }) => {
  for (const zone of livelyRealms) {
    if (!guestsOf(world, zone).length) continue;
    const people = townOf(zone).filter((person) => isHere(person, world.now()));
    const giver = people[Math.floor(chance() * people.length)];
    if (giver) handOut(world, zone, giver.nickName);
  }
});

// The realm's own, at its hours

answerActivity('ActTimeClaim', nothing, ({ activity, row, document, player, world }) => {
  const { timeRange, rewards } = row.customCfg ?? {};
  const { claim = {} }: HoursRecord = activity.record ?? {};
  const index = windowAt(hoursOf(timeRange), hourFor(player, world.now()));
  if (index < 0) return { code: code.CANT_CLAIM };
  if (claim[index]) return { code: code.ALREADY_CLAIMED };
  activity.record = { claim: { ...claim, [index]: 1 } };
  const reward = pairs(rewards);
  grant(document, reward);
  return { reward };
});

eachMorningOf('ActTimeClaim', ({ activity }) => {
  activity.record = { claim: {} };
});
