/** The cauldron of a realm: all who draw add to it, and it tells those who look at it. */

import type { ActivityRow } from '#activity/records';
import { potId, stakeIds } from '#content/tables/ids';
import { POT, type PotPost, type PotSlot, potChannel } from '#festivals/pot/records';
import { shareOf } from '#festivals/pot/share';
import { code } from '#framework/code';
import { table } from '#framework/table';
import { OneMinute } from '#framework/time/serverTime';
import { answerActivity } from '#server/activities';
import { boast } from '#server/announcements';
import { grant, type ItemPair, spend } from '#server/bag';
import { eachMorningOf } from '#server/calendar';
import { tellChannel } from '#server/channels';
import { oneOf } from '#server/checks';
import type { Chance } from '#server/fight/chance';
import { drawOne } from '#server/luck';
import { often } from '#server/town/clock';
import { isHere, livelyRealms, townOf } from '#server/town/people';
import { stateOf, type World } from '#server/world';
import type { Announcement } from '#social/banners/records';

const FAMILY = 'luckyRotaryDraw';
const LUCK = 'rotaryDrawLuckyLog';
/** What lies in a new one, and what each draw adds. */
const FIRST = 60;
/**
 * An ordinary draw leaves the old content, less the share, plus this: 100 with a share of 7
 * becomes 99.
 */
const ADDED = 6;
const LOGS = 20;

// Each draw costs one such coin, so this pays for one draw a day.
eachMorningOf(FAMILY, ({ document }) => grant(document, [[stakeIds.coin, 1]]));

/**
 * Kept by world, with realm and activity as the key. A draw puts a new object in place of the old
 * one and does not change it.
 */
const pots = stateOf('pots', (_world: World) => new Map<string, PotPost>());

/**
 * The first look creates the pot and stores it, so that queries and draws go on from the same one.
 * The key must be built just as in draw.
 */
function potOf(world: World, zone: number, activity: number): PotPost {
  const key = `${zone} ${activity}`;
  const pot = pots(world).get(key) ?? { logs: [], round: 1, num: FIRST };
  pots(world).set(key, pot);
  return pot;
}

interface Drawn {
  slot: PotSlot;
  round: number;
  reward: ItemPair[];
}

/** The share is that which everybody sees; what this draw adds is for the next one. */
function draw(world: World, zone: number, { id, customCfg = {} }: ActivityRow, chance: Chance, name: string) {
  const { logs, round, num } = potOf(world, zone, id);
  const { coins = [], ratio = [] } = customCfg;
  // Each round has its own places. If the table has none for this round, the pot stays as it was.
  const slot = drawOne(chance, Object.values(table.getGroup('rotaryDraw', id)?.[round] ?? {}), ({ weight }) => weight);
  if (!slot) return undefined;
  const { lucky = 0, reward: things = [] } = slot;
  const share = shareOf(ratio, lucky, num);
  // Rounds count from 1, the coins from 0. A lucky place pays from the pot in the coin of the
  // round, any other what its row lists.
  const reward = lucky ? [[coins[round - 1], share] as ItemPair] : things.map(([id, count]): ItemPair => [id, count]);
  const isLast = lucky === ratio.length;
  // After the last coin the rounds start over: with three coins, round 3 gives 3 % 3 + 1 = 1. Logs
  // have the newest first and take in lucky draws only.
  const pot: PotPost = {
    logs: lucky ? [[LUCK, name, reward, lucky] as Announcement, ...logs].slice(0, LOGS) : logs,
    round: isLast ? (round % coins.length) + 1 : round,
    num: isLast ? FIRST : num - share + ADDED,
  };
  pots(world).set(`${zone} ${id}`, pot);
  tellChannel(world, zone, potChannel(id), { [POT]: pot });
  return { slot, round, reward } satisfies Drawn;
}

answerActivity(FAMILY, oneOf('query', 'draw'), ({ row, document, world, payload }) => {
  const { zoneId, nickName } = document;
  if (payload.args === 'query') return { [POT]: potOf(world, zoneId, row.id) };
  // A shortage is answered before anything is drawn, so the pot does not change.
  const short = spend(document, [[stakeIds.coin, 1]]);
  if (short) return short;
  const drawn = draw(world, zoneId, row, world.chance, nickName);
  if (!drawn) return { code: code.FAIL };
  const { slot, round, reward } = drawn;
  grant(document, reward);
  if (slot.lucky === row.customCfg?.ratio?.length) boast(world, document, LUCK, reward, slot.lucky);
  // The round is the one drawn in, to which the place belongs. The pot is fetched again, since
  // draw has replaced it and may have begun another round.
  return { drawId: slot.id, round, reward, [POT]: potOf(world, zoneId, row.id) };
});

/** The people of the realm feed it, too. */
often(POT, 4 * OneMinute, ({ world, chance }) => {
  const row = table.get('activity', potId, null);
  for (const zone of row ? livelyRealms : []) {
    // If nobody is there, the index is 0 in an empty list, and the realm is passed over.
    // Townspeople pay no coin and are granted nothing; only the pot and its log change.
    const people = townOf(zone).filter((person) => isHere(person, world.now()));
    const person = people[Math.floor(chance() * people.length)];
    if (row && person) draw(world, zone, row, chance, person.nickName);
  }
});
