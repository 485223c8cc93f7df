/** Red packets of a realm: whoever pays hands one out, and so do people; all others may catch a share. */
import { windowAt } from '#activity/model/hours';
import { shares } from '#content/tables/redPackets';
import { type HoursRecord, hoursOf, type PacketRecord } from '#festivals/redPackets/records';
import { code } from '#framework/code';
import { OneMinute } from '#framework/time/serverTime';
import { answerActivity, answerAlways, runningOf } from '#server/activities';
import { grant, type ItemPair } from '#server/bag';
import { eachMorningOf } from '#server/calendar';
import { fields, filled, nothing, oneOf } from '#server/checks';
import type { Chance } from '#server/fight/chance';
import { drawOne } from '#server/luck';
import { pairs } from '#server/packages';
import { guestsOf, handOut, packetsOf, take } from '#server/redPackets';
import { eachSale } from '#server/selling';
import { often } from '#server/town/clock';
import { isHere, livelyRealms, townOf } from '#server/town/people';
import { hourFor } from '#server/wallClock';

const FAMILY = 'zoneRedPackage';

/**
 * One share is drawn by weight; if none can be drawn the list is empty and the claim brings
 * nothing.
 */
const shareFor = (chance: Chance): ItemPair[] => {
  const drawn = drawOne(chance, shares, ({ weight }) => weight);
  return drawn ? pairs([drawn.thing]) : [];
};

/** Each login asks for them: on other days there are none. */
answerAlways(
  FAMILY,
  fields({ act: oneOf('query') }),
  ({ document, world }) => {
    // The reply keeps its shape while no such activity runs for this player: `act` is then an
    // empty object.
    const isRunning = runningOf(document, FAMILY, world.now()).length > 0;
    return { act: isRunning ? Object.fromEntries(packetsOf(world, document.zoneId).byKey) : {} };
  },
  'query',
);

// Each player gets at most one share of a packet and at most `maxTimes` shares until his record is
// renewed.
answerActivity(FAMILY, fields({ act: oneOf('claim'), key: filled }), ({ activity, row, document, world, payload }) => {
  const { userId, zoneId } = document;
  const packet = packetsOf(world, zoneId).byKey.get(payload.args.key);
  const { claimTimes = 0 }: PacketRecord = activity.record ?? {};
  // An unknown key, a packet with all its shares taken and one whose time is over get the same
  // answer. With `t` at 5 the fifth catcher still passes, since `cu` then holds four. This comes
  // before the next check, so whoever caught a share of an emptied packet hears that it is sold
  // out.
  if (!packet || packet.cu.length >= packet.t || packet.ts <= world.now()) return { code: code.SOLD_OUT };
  if (packet.cu.includes(userId)) return { code: code.ALREADY_CLAIMED };
  // A row that names no `maxTimes` allows no claim at all.
  if (claimTimes >= (row.customCfg?.maxTimes ?? 0)) return { code: code.CANT_CLAIM };
  activity.record = { ...activity.record, claimTimes: claimTimes + 1 };
  const reward = shareFor(world.chance);
  grant(document, reward);
  take(world, zoneId, packet, userId);
  return { reward };
});

// A purchase hands out a packet in the buyer's name, but only while the activity runs for him.
eachSale(FAMILY, ({ document, now, world }) => {
  if (runningOf(document, FAMILY, now).length) handOut(world, document.zoneId, document.nickName);
});

often('redPackets', 12 * OneMinute, ({ world, chance }) => {
  for (const zone of livelyRealms) {
    // A realm without guests gets no packet.
    if (!guestsOf(world, zone).length) continue;
    const people = townOf(zone).filter((person) => isHere(person, world.now()));
    // With seven people and a chance of 0.5 the index is 3. If nobody is here the list is empty,
    // `giver` is undefined and nothing is handed out.
    const giver = people[Math.floor(chance() * people.length)];
    if (giver) handOut(world, zone, giver.nickName);
  }
});

// The realm's own, at its hours

answerActivity('ActTimeClaim', nothing, ({ activity, row, document, player, world }) => {
  const { timeRange, rewards } = row.customCfg ?? {};
  const { claim = {} }: HoursRecord = activity.record ?? {};
  // The window's index is also the key under which the claim is noted. 0 is a valid window, so
  // only a negative index means that it is not the hour. The hour is the one that holds for this
  // player.
  const index = windowAt(hoursOf(timeRange), hourFor(player, world.now()));
  if (index < 0) return { code: code.CANT_CLAIM };
  if (claim[index]) return { code: code.ALREADY_CLAIMED };
  activity.record = { claim: { ...claim, [index]: 1 } };
  const reward = pairs(rewards);
  grant(document, reward);
  return { reward };
});

// Without this a window claimed once would stay claimed on the days that follow.
eachMorningOf('ActTimeClaim', ({ activity }) => {
  activity.record = { claim: {} };
});
