/*
 * Plays the fights against the shared beasts as a guest would, and checks the replies against the
 * player's document, the realm on the server, the pushes and the letters. Each test opens its own
 * visit with a clock read from its own `now`, so time stands still until the test reassigns it.
 * `visit` is shared by the file because `afterEach` closes it, so a test has to assign it before
 * anything else can fail. The id given to the visit picks how far the player has come, and with it
 * what he may fight, buy and claim.
 */
import { afterEach, expect, test } from 'vitest';
import { ActivityState } from '#activity/records';
import { REVOLT_BOARD } from '#content/tables/modes/revolt';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { table } from '#framework/table';
import { OneDay, OneHour, OneMinute, OneSecond } from '#framework/time/serverTime';
import { BATTLE_COUNT, type Blow, REVOLT_ACTIVITY_ID, spoilsOf } from '#modes/revolt/records';
import { route } from '#net/route';
import type { LadderEntry } from '#player/boards/records';
import { countOf } from '../bag.ts';
import { lettersOf } from '../letters.ts';
import { realmOf } from '../revolt/beasts.ts';
import { connect, type Guest, type Visit, visitAs } from '../testing.ts';
import type { Player } from '../world.ts';

const STAR_COIN = 1101;
let visit: Visit;
afterEach(() => visit.end());

/**
 * The parts of the answer that the tests read. The cast in `query` checks nothing, so a field
 * renamed in the route shows up here as undefined and not as a type error.
 */
interface Known {
  boss: { id: number; hp: number; maxHp: number; worldLevel: number };
  season: number;
  rate: number;
  damage: number;
  claimed: Record<string, number>;
}
const query = async (guest: Guest) => (await guest.ask(route.queryBoss, { type: 'boss' })) as unknown as Known;
const lettersFor = ({ server, document }: Visit) => [
  ...lettersOf(server.world.players.get(document.userId) as Player).values(),
];
/**
 * Asks one after another and not in parallel, because the tests depend on each request seeing the
 * document as the one before left it.
 */
const codesOf = async (guest: Guest, asks: [string, object][]) => {
  const codes: unknown[] = [];
  for (const [name, payload] of asks) codes.push((await guest.ask(name, payload)).code);
  return codes;
};

test.each([
  ['early', '3'],
  ['midway', '1'],
  ['rich', '1'],
])('%s moves the bar of a beast that has half of its life, in half a minute', async (id, zone) => {
  const now = Date.now();
  visit = await visitAs(id, { now: () => now }, zone);
  const { guest, document } = visit;
  const { boss } = await query(guest);
  expect(boss.id).toBe(15);
  expect(Math.abs(boss.hp / boss.maxHp - 0.5)).toBeLessThan(0.05);
  const coins = countOf(document, STAR_COIN);
  const reply = await guest.ask(route.fightBoss, { revoltTimes: 1 });
  const { damage, battle } = reply as unknown as { damage: number; battle: { rounds: [number][] } };
  // The clock has not moved between the two queries, so the whole difference must be this one
  // fight.
  expect((await query(guest)).boss.hp).toBe(boss.hp - damage);
  expect(damage / boss.maxHp).toBeGreaterThan(0.008);
  expect(damage / boss.maxHp).toBeLessThan(0.08);
  // The first entry of a round is its time in tenths of a second, so a last round at 300 means 30
  // seconds. A battle without rounds counts as 0 and fails the lower bound.
  const seconds = (battle.rounds.at(-1)?.[0] ?? 0) / 10;
  expect(seconds).toBeGreaterThan(15);
  expect(seconds).toBeLessThan(45);
  // One fight that fells nobody brings 3 coins, and one attempt spent leaves 5.
  expect([countOf(document, STAR_COIN) - coins, countOf(document, BATTLE_COUNT)]).toEqual([3, 5]);
});

test('five blows at once fell it: the others hear of it, the next one stands there, and the last one stays dead', async () => {
  const now = Date.now();
  visit = await visitAs('rich', { now: () => now });
  const { guest, document, server } = visit;
  const other = await connect(server);
  await other.ask(route.login, { id: 'midway', zone: '1' });
  await other.ask(route.switchChannel, { channel: 'revolt', switch: 1, inZone: true });
  const { boss, season } = await query(guest);
  const realm = realmOf(server.world, 1);
  // Written straight into the live realm, so that any blow at all is enough to fell the beast.
  realm.hp = 10;
  const row = table.getFromGroup('revolt', season, boss.id);
  const reply = await guest.ask(route.fightBoss, { revoltTimes: 5 });
  expect([reply.isTaken, reply.reward]).toEqual([true, spoilsOf(row, 5, true)]);
  const next = (await query(guest)).boss;
  expect([next.id, next.worldLevel]).toEqual([16, boss.worldLevel + 1]);
  // Damage beyond the old beast's life goes on to the next. With 1000 done against 10 left, 990
  // are taken from the full life of the new one.
  expect(next.hp).toBe(next.maxHp + 10 - Number(reply.damage));
  // A round trip for the other guest before his pushes are read. The single push expected carries
  // 0 as the life left.
  await other.ask(route.queryEntry);
  expect(other.pushes.flatMap(({ revolt }) => (revolt ? [revolt] : []))).toEqual([
    [document.userId, document.nickName, 0],
  ]);
  other.client.disconnect();

  // Beast 24 has no successor in the round, so its life stays at 0 and no new beast takes its
  // place. That is the one state in which a fight is refused with WORLDBOSS_ISDEAD.
  Object.assign(realm, { id: 24, hp: 1 });
  expect((await guest.ask(route.fightBoss, { revoltTimes: 1 })).isTaken).toBe(true);
  expect((await query(guest)).boss).toMatchObject({ id: 24, hp: 0 });
  expect((await guest.ask(route.fightBoss, { revoltTimes: 1 })).code).toBe(code.WORLDBOSS_ISDEAD);
});

test('damage, kills and deeds are paid once each; attempts are sold, at most as many as he may buy', async () => {
  const now = Date.now();
  visit = await visitAs('midway', { now: () => now });
  const { guest, document } = visit;
  const claims: [string, object][] = [
    [route.claimRevoltReward, { id: 2 }],
    [route.claimJoinReward, { id: 3 }],
    [route.claimQuestRevolt, { id: 1 }],
  ];
  const refused = [code.CANT_CLAIM, code.CANT_CLAIM, code.CANT_CLAIM];
  // The array is evaluated from left to right, so the first pass collects everything and the
  // second finds the same three claims already taken.
  expect([await codesOf(guest, claims), await codesOf(guest, claims)]).toEqual([[0, 0, 0], refused]);
  expect((await guest.ask(route.claimRevoltRewardAll)).code).toBe(code.CANT_CLAIM);
  const diamonds = countOf(document, itemIds.ITEM_DIAMOND);
  // He may buy two. Three are refused as a whole and not cut down to two, then two go through, and
  // after that even one is too many.
  const buys = [3, 2, 1].map((count): [string, object] => [route.buyRevoltCount, { count }]);
  expect(await codesOf(guest, buys)).toEqual([code.SOLD_OUT, 0, code.SOLD_OUT]);
  expect([diamonds - countOf(document, itemIds.ITEM_DIAMOND), countOf(document, BATTLE_COUNT)]).toEqual([22, 8]);
  // He has 8 attempts left, so they are not the reason: two at once are more than his level
  // allows, which is checked before the attempts are.
  expect((await guest.ask(route.fightBoss, { revoltTimes: 2 })).code).toBe(code.FAIL);
});

test('when the fighting ends his place and what he has left come by letter, deeds can wait until the next round', async () => {
  let now = Date.now();
  visit = await visitAs('midway', { now: () => now });
  const { guest, document } = visit;
  const { top, mine } = (await guest.ask(route.queryLeaderboard, { board: REVOLT_BOARD })) as Record<
    string,
    LadderEntry[]
  >;
  expect([top.length, mine[0].val]).toEqual([20, document.revolt?.damage]);
  const before = document.activity[REVOLT_ACTIVITY_ID];
  // The times in the record are in seconds, the clock is in milliseconds. This is one minute after
  // the fighting ends.
  now = Number(before.s) * OneSecond + OneMinute;
  await guest.ask(route.sync, { timeStamp: now, timeZone: -480 });
  const after = document.activity[REVOLT_ACTIVITY_ID];
  // The record now shows results, and its `b` has moved on to the old `e`. Setting the clock to
  // that `b` further down starts the next round.
  expect([after.state, after.b]).toEqual([ActivityState.SHOW, before.e]);
  const attached = lettersFor(visit).flatMap(({ attach = [] }) => attach);
  expect(attached).toContainEqual([STAR_COIN, 9]); // for damage and kills
  expect(lettersFor(visit).map(({ args = [] }) => args[0])).toContain('@#activity_702_name');
  expect((await guest.ask(route.fightBoss, { revoltTimes: 1 })).code).toBe(code.ACTIVITY_END);
  // Remembers how many letters there were, so that `slice(read)` below looks at those that came
  // with the new round.
  const read = lettersFor(visit).length;
  now = Number(after.b) * OneSecond;
  const { boss, damage } = await query(guest);
  // The new round begins at beast 1 with full life, and both his damage and his progress in deed 1
  // are back at 0.
  expect([boss.id, boss.hp, damage, document.questRevolt?.[1]]).toEqual([1, boss.maxHp, 0, [0]]);
  expect(
    lettersFor(visit)
      .slice(read)
      .map(({ attach }) => attach),
  ).toContainEqual([[STAR_COIN, 2]]);
});

test('the people fell two dozen in a round, and strike every few seconds while somebody looks', async () => {
  let now = Date.now();
  visit = await visitAs('midway', { now: () => now, isLively: true });
  const { guest, server, document } = visit;
  await guest.ask(route.switchChannel, { channel: 'revolt', switch: 1, inZone: true });
  const { boss } = await query(guest);
  now += OneMinute;
  await guest.ask(route.queryEntry);
  const blows = guest.pushes.flatMap(({ revolt }) => (revolt ? [revolt as Blow] : []));
  // Between 12 and 30 blows in a minute mean one every 2 to 5 seconds.
  expect(blows.length).toBeGreaterThan(11);
  expect(blows.length).toBeLessThan(31);
  // The life after each blow may only go down. If a beast fell in between, the life of the next
  // would jump up and break the order.
  const left = [boss.hp, ...blows.map(([, , hp]) => hp)];
  expect(left).toEqual([...left].sort((a, b) => b - a));
  now = Number(document.activity[REVOLT_ACTIVITY_ID].s) * OneSecond - 10 * OneMinute;
  expect(realmOf(server.world, 1).id).toBe(24);
  // 26 hours later the next round is under way, so the count of beasts has started again below 24.
  now += OneDay + OneHour * 2;
  expect(realmOf(server.world, 1).id).toBeLessThan(24);
});
