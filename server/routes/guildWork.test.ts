/*
 * Plays the day's work of a guild against a running server. Each test gets a fresh one with a
 * fixed seed, whose clock reads the variable `now`, so a day passes when a test adds to it.
 * Players come in through `enter`, which pairs the client's requests with the server's own player
 * object: replies are checked through `codes` and `ask`, the guild through `query`, and the bag
 * straight in the document. Where a state would take many players or days, a test writes it into
 * the guild's record first and then sends the request.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneDay, OneHour, OneMinute } from '#framework/time/serverTime';
import { route } from '#net/route';
import { leader, loyal } from '#server/accounts/guilds';
import { countOf } from '#server/bag';
import { chanceOf } from '#server/fight/chance';
import { type Guild, guildOf } from '#server/guilds/guilds';
import { hit } from '#server/guilds/hunters';
import { lettersOf } from '#server/letters';
import { type GameServer, startServer } from '#server/start';
import { connect, type Guest } from '#server/testing';
import type { Player } from '#server/world';
import type { GuildRecord } from '#social/guild/records';

/** A Tuesday. */
const noon = Date.UTC(2026, 4, 5, 4);
/**
 * The guild that those without one join; an id is text, as it is in `corps.corpId`.
 */
const OPEN = '11';
/**
 * The server reads this through a closure, so adding to it moves the server's clock without a
 * restart.
 */
let now = noon;
let server: GameServer;
let guests: Guest[] = [];
/**
 * Reads `now` at the time of each call. The last test calls it a second time, with `isLively` set.
 */
const begin = async (isLively = false) => {
  server = await startServer({ now: () => now, isLively, seed: 5 });
};
// The clock goes back first, because the test before may have moved it by days and the new server
// would start on that date.
beforeEach(async () => {
  now = noon;
  await begin();
});
// One test replaces `Math.random`, so mocks are restored here. The clients leave before their
// server closes, and the list is emptied so that the next test does not disconnect them again.
afterEach(async () => {
  vi.restoreAllMocks();
  for (const { client } of guests) client.disconnect();
  guests = [];
  await server.close();
});

/**
 * Logs a guest in and finds the same player in the server's world by the `userId` of the reply.
 * The returned `document` is therefore the server's live one: what a request changes shows in it
 * at once, with no further query.
 */
async function enter(id: string) {
  const guest = await connect(server);
  guests.push(guest);
  const { init } = await guest.ask(route.login, { id, zone: '1' });
  const { userId } = (init as { remote: PlayerDocument }).remote;
  const player = server.world.players.get(userId) as Player;
  await guest.ask(route.loginAck);
  // Asks for the named attributes of the player's present guild. The id is read at each call, so
  // it works as soon as he has joined.
  const query = async (...attr: string[]) => {
    const { corps } = await guest.ask(route.queryCorp, { cids: [player.document.corps?.corpId], info: 2, attr });
    return (corps as GuildRecord[])[0];
  };
  // Sends the requests one after another and waits for each, so the codes stand in the order asked
  // and a later request meets what an earlier one has changed.
  const codes = async (asked: [string, object][]) => {
    const all = [];
    for (const [to, payload] of asked) all.push((await guest.ask(to, payload)).code);
    return all;
  };
  return { ...guest, player, document: player.document, userId, query, codes };
}

/**
 * Diamonds first, then contribution; the tests destructure by this order.
 */
const have = (document: PlayerDocument) =>
  [itemIds.ITEM_DIAMOND, itemIds.ITEM_CORPSCONTRI].map((id) => countOf(document, id));

test('a member donates once a day, and boxes open as far as the bar has come', async () => {
  const { ask, document, userId, query, codes } = await enter('midway');
  expect(await codes([[route.buildCorps, { id: 1 }]])).toEqual([code.DONT_HAVE_CORPS]);
  await ask(route.joinCorps, { cid: OPEN });
  // Counted before the donations, so that the differences below are theirs alone. The refused
  // donation 3 must not use up the day: 2 still goes through after it, and then 1 comes too late.
  const [diamonds, merit] = have(document);
  // the large packet is for higher VIPs
  expect(
    await codes([
      [route.buildCorps, { id: 3 }],
      [route.buildCorps, { id: 2 }],
      [route.buildCorps, { id: 1 }],
    ]),
  ).toEqual([code.FAIL, 0, code.FAIL]);
  // Donation 2 moves the bar to 15, costs 20 diamonds and brings 30 contribution, which the guild
  // also notes under the giver's id.
  const { buildExp, todayContri, packets } = await query('buildExp', 'todayContri', 'packets');
  expect([buildExp, todayContri[userId]]).toEqual([15, 30]);
  expect(have(document)).toEqual([diamonds - 20, merit + 30]);
  expect(Object.values(packets)).toMatchObject([{ uid: userId, type: 2, rewards: { length: 5 } }]);

  // Box 1 twice, then box 2. With the bar at 15 none opens; at 40 box 1 opens once, its repeat is
  // refused as already claimed, and box 2 stays shut.
  const claims: [string, object][] = [1, 1, 2].map((id) => [route.claimCorpBuildReward, { id }]);
  expect(await codes(claims)).toEqual([code.FAIL, code.FAIL, code.FAIL]);
  Object.assign(guildOf(server.world, OPEN) as object, { buildExp: 40 });
  expect(await codes(claims)).toEqual([0, code.FAIL, code.FAIL]);

  // The next day leaves `corpId` alone in the player's part, without `build`, and the guild's bar
  // is back at 0.
  now += OneDay;
  await ask(route.sync, { timeStamp: now, timeZone: -480 });
  expect([document.corps, (await query('buildExp')).buildExp]).toEqual([{ corpId: OPEN }, 0]);
});

test('a packet is grabbed once by each, three small ones a day', async () => {
  const [one, two] = [await enter('midway'), await enter('loyal')];
  for (const { ask } of [one, two]) await ask(route.joinCorps, { cid: OPEN });
  // Taken from the second player's document, since his guild need not be `OPEN`. The last check
  // needs the two to be in different guilds.
  const guild = guildOf(server.world, two.document.corps?.corpId) as Guild;
  await two.ask(route.buildCorps, { id: 2 });
  // The one packet is copied before anybody has grabbed from it. Each copy must be a deep one:
  // with shared `claims`, a grab from one packet would count for all four.
  const [packet] = Object.values(guild.packets);
  for (const rid of ['2', '3', '4']) guild.packets[rid] = structuredClone(packet);
  const [diamonds] = have(two.document);
  const rob = (rid: string): [string, object] => [route.robPackets, { rid }];
  // Packet 1 gives once and refuses the repeat; 2 and 3 fill the day's three small ones, so 4 is
  // refused though it is untouched. There is no 9, and `__proto__`, a name that a plain object
  // answers to, has to count as missing too.
  expect(await two.codes(['1', '1', '2', '3', '4', '9', '__proto__'].map(rob))).toEqual([
    0, 22_010, 0, 0, 22_010, 22_010, 22_010,
  ]);
  // A claim's first pair holds the amount at index 1; the three amounts together must equal the
  // diamonds gained.
  const got = ['1', '2', '3'].map((rid) => guild.packets[rid].claims[two.userId][0][1]);
  expect(have(two.document)[0] - diamonds).toBe(got.reduce((a, b) => a + b));
  // strangers get nothing
  expect(await one.codes([rob('4')])).toEqual([22_010]);
});

test('wrong guesses narrow the number down for everybody; who finds it gets twice as much', async () => {
  const { ask, document, userId, query, codes } = await enter('midway');
  await ask(route.joinCorps, { cid: OPEN });
  const guild = guildOf(server.world, OPEN) as Guild;
  // others have left two numbers
  Object.assign(guild.guess[0], { range: [7, 8] });
  // 9 lies outside 7 to 8, so the answer is 2 and the day's guess is not used up: the 7 that
  // follows is still accepted.
  expect(await ask(route.guessCorpResult, { num: 9 })).toMatchObject({ code: 0, guessResult: 2 });
  // Either outcome is possible here, 0 for found or 1 for wrong. Both use up the guess, so 8 is
  // refused afterwards.
  const { guessResult } = await ask(route.guessCorpResult, { num: 7 });
  expect(await codes([[route.guessCorpResult, { num: 8 }]])).toEqual([code.FAIL]);
  // A wrong 7 narrows 7 to 8 down to 8 to 8. The bags are then rewritten as if 7 had been right,
  // so that the rest of the test runs the same way in both cases.
  if (guessResult === 1) {
    expect((await query('guess')).guess).toEqual([{ range: [8, 8], log: [[userId, 7, 1]] }]);
    guild.guess = [
      { range: [7, 7], log: [[userId, 7, 0]] },
      { range: [1, 60], log: [] },
    ];
  }
  expect((await query('guess')).guess).toHaveLength(2);
  // The guess is kept under the number of its bag, counted from 1, and not under its index in the
  // guild's list.
  expect(document.corps?.guess).toEqual({ 1: { num: 7 } });
  const { reward } = await ask(route.claimCorpGuessReward, { index: 1 });
  expect(reward).toEqual([
    [2, 2],
    [27, 4],
  ]);
  // Bag 1 has been claimed, and bag 2 is the one still being guessed at.
  expect(await codes([1, 2].map((index) => [route.claimCorpGuessReward, { index }]))).toEqual([code.FAIL, code.FAIL]);
});

test('a silent leader is voted out, and who is new has no vote', async () => {
  const [{ ask, userId, query, pushes, codes }, chief] = [await enter('loyal'), await enter('rich')];
  expect(await chief.codes([[route.tanheCorpLeader, {}]])).toEqual([code.FAIL]);
  // Kept from before the vote, to show that the successor held position 2 until then.
  const before = (await query('members')).members;
  // The first call opens the vote and a second is refused while it runs. A member votes once; he
  // cannot change his yes to a no.
  expect(
    await codes([
      [route.tanheCorpLeader, {}],
      [route.tanheCorpLeader, {}],
      [route.tanheCorpVote, { vote: true }],
      [route.tanheCorpVote, { vote: false }],
    ]),
  ).toEqual([0, code.FAIL, 0, code.FAIL]);
  const { tanhe } = await query('tanhe');
  expect(tanhe).toMatchObject({ endTime: now + 12 * OneHour, vote: { [userId]: true } });
  expect(before[tanhe.nextLeaderId ?? ''].pos).toBe(2);
  // Thirteen steps of an hour, each with a request, carry the clock past the end of the vote at
  // twelve. The successor then has position 1 and `tanhe` is empty.
  for (let hour = 0; hour < 13; hour++) {
    now += OneHour;
    await ask(route.queryEntry);
  }
  const { members, tanhe: after, log } = await query('members', 'tanhe', 'log');
  expect([members[tanhe.nextLeaderId ?? ''].pos, after, log.at(-1)?.id]).toEqual([1, {}, 5]);
  // The member also hears of the vote by a push, without having asked.
  expect(pushes.some(({ onCorpChange }) => (onCorpChange as { tanhe?: object })?.tanhe)).toBe(true);
});

test('a fight wears the beast down by a few percent, whoever comes', async () => {
  // Fixes the luck of the fights, so that the bounds at the end do not fail by chance.
  vi.spyOn(Math, 'random').mockImplementation(chanceOf(3)); // one fight in ten is luckier than that
  const strengths = [];
  for (const [name, cid] of [
    ['midway', OPEN],
    ['loyal', loyal.guild],
    ['rich', leader.guild],
  ]) {
    const { ask, document, query, codes, userId } = await enter(name);
    // The `cid` matters just for a player who has no guild yet.
    if (!document.corps?.corpId) await ask(route.joinCorps, { cid });
    const { 1: before } = (await query('dungeon')).dungeon;
    // A refused fight would leave `damage` at 0 and still pass the check on `hp`; the lower bound
    // on the share catches that.
    const { damage = 0, battle } = (await ask(route.corpsDungeonBattle, { id: 1 })) as {
      damage?: number;
      battle?: { rounds?: [number][] };
    };
    const { 1: after } = (await query('dungeon')).dungeon;
    expect(before.hp - after.hp).toBe(damage);
    // The first number of the last round counts tenths of a second: 300 makes 30 seconds.
    strengths.push([damage / after.hpMax, (battle?.rounds?.at(-1)?.[0] ?? 0) / 10]);
    // While the first beast stands, the second is locked and the first one's chest stays shut.
    expect(
      await codes([
        [route.corpsDungeonBattle, { id: 2 }],
        [route.corpsDungeonChest, { id: 1 }],
      ]),
    ).toEqual([code.CORPS_DUNGEON_LOCK, code.FAIL]);
    expect(await ask(route.queryCorpBossDmRecords, { id: 1 })).toMatchObject({
      hp: after.hp,
      dmRank: [{ uid: userId, dm: damage }],
    });
  }
  // Between 2 and 10 percent a fight means that a beast takes some 10 to 50 fights of this
  // strength.
  for (const [share, seconds] of strengths) {
    expect(share).toBeGreaterThan(0.02);
    expect(share).toBeLessThan(0.1);
    expect(seconds).toBeGreaterThan(20);
    expect(seconds).toBeLessThan(45);
  }
});

test('the beasts come back on Monday, and the chest that he has not opened comes by letter', async () => {
  const { ask, player, document, userId, query, codes } = await enter('rich');
  const guild = guildOf(server.world, leader.guild) as Guild;
  // Far more damage than a beast has, dealt directly, so that both are down without a fight.
  for (const boss of ['1', '2']) hit(server.world, guild, boss, userId, 1e15);
  const open: [string, object] = [route.corpsDungeonChest, { id: 1 }];
  expect(await codes([open, open])).toEqual([0, code.FAIL]);
  // Tuesday and five days make Sunday, when the opened chest is still on record. The day added
  // below makes it Monday.
  now += 5 * OneDay;
  await ask(route.queryEntry);
  expect(document.dungeonChest).toEqual({ 1: 1 });
  now += OneDay;
  const { dungeon } = await query('dungeon');
  expect([document.dungeonChest, dungeon[1].hp]).toEqual([undefined, dungeon[1].hpMax]);
  // Chest 1 was opened by hand, so the last letter must hold the reward of chest 2.
  const gifts = [...lettersOf(player).values()].at(-1)?.attach;
  expect(gifts).toEqual(table.get('corpsDungeon', 2).fixReward);
});

test('a day in a guild: half of the work is done at noon, all of it at night, and its log says so', async () => {
  // The server from `beforeEach` was not started as a lively one, so it is replaced.
  await server.close();
  // One minute past midnight at UTC+8, where 16:00 UTC begins the next day; `noon` is 12:00 of
  // that same day.
  now = Date.UTC(2026, 4, 4, 16, 1);
  const midnight = now - OneMinute;
  await begin(true);
  const { ask, query } = await enter('midway');
  await ask(route.joinCorps, { cid: OPEN });
  const attributes = ['buildExp', 'todayContri', 'packets', 'guess', 'dungeon', 'log', 'members'];
  // The first step ends at 12:01 and the second, 11 hours and 54 minutes later, at 23:55, just
  // before a new day would clear the counts.
  for (const { hours, least, most } of [
    { hours: 12, least: 4, most: 10 },
    { hours: 11.9, least: 11, most: 14 },
  ]) {
    now += hours * OneHour;
    const { todayContri, buildExp, packets, guess, dungeon, log } = await query(...attributes);
    const givers = Object.keys(todayContri).length;
    const guesses = guess.flatMap((bag) => bag.log.map(([id]) => id));
    // Entries from before midnight are left out. Each giver must have exactly one entry of these
    // kinds, and nobody may have guessed twice.
    const noted = log.filter(({ id, time }) => id >= 11 && id <= 13 && time > midnight);
    expect([noted.length, new Set(guesses).size]).toEqual([givers, guesses.length]);
    expect(givers).toBeGreaterThanOrEqual(least);
    expect(givers).toBeLessThanOrEqual(most);
    expect(buildExp).toBeGreaterThanOrEqual(10 * givers);
    expect(Object.keys(packets).length).toBeGreaterThan(0);
    expect(dungeon[1].hp).toBeLessThan(dungeon[1].hpMax);
  }
});
