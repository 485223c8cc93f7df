/*
 * Plays the arenas through their routes and compares the replies with the world behind them: the
 * order of places, the player's counters, his log and his letters. Some tests also run fights
 * directly, with fixed seeds, to measure how strong the opponents shown are. Each test opens its
 * own visit and ends it, and those that depend on the time of day pass in a clock they can move.
 */
import { expect, test } from 'vitest';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { OneDay, OneHour } from '#framework/time/serverTime';
import type { HeroRecord } from '#items/records';
import type { ArenaView, FightEntry, Standing } from '#modes/arena/arenas';
import { route } from '#net/route';
import { arenaPasts } from '#server/accounts/arenas';
import { heroesOf } from '#server/accounts/belongings';
import { household } from '#server/accounts/household';
import { placesIn } from '#server/arena';
import { countOf } from '#server/bag';
import { chanceOf } from '#server/fight/chance';
import { fightFor } from '#server/fight/fightFor';
import { strengthOf } from '#server/strength';
import { connect, type Guest, type Visit, visitAs } from '#server/testing';
import { midnightBefore } from '#server/wallClock';
import type { Player, World } from '#server/world';
import type { ItemCount } from '#ui/rows/items';

const look = async (guest: Guest, type = 1) =>
  (await guest.ask(route.gladiatorQuery, { type })).gladiatorQuery as ArenaView;
/**
 * The rival must be one whom the player has met, so the tests look at the arena before they fight.
 */
const fight = (guest: Guest, { uid }: Standing, type = 1) =>
  guest.ask(route.gladiatorChallenge, { type, id: uid, count: null });

/**
 * Having armors is what tells a hero from the other things in the inventory.
 */
const heroesIn = ({ inventory }: PlayerDocument) =>
  Object.values(inventory).filter((thing): thing is HeroRecord => 'armors' in thing);

/** Of three fights. */
function wins(world: World, player: Player, { uid }: Standing, both = false): number {
  const rival = world.players.get(uid) as Player;
  // The seeds are fixed, so the same two players give the same number of wins, from 0 to 3, at
  // every run.
  const fights = [1, 2, 3].map((seed) => fightFor({ player, both }, { player: rival, both }, { seed }));
  // A result without a win field counts as not won.
  return fights.filter((one) => 'win' in one && one.win).length;
}

test('a place is only an id until somebody looks, and the higher it is, the stronger is who holds it', async () => {
  const { server, guest, end } = await visitAs('midway');
  const { world } = server;
  const before = world.players.size;
  const { showList } = await look(guest);
  // Looking shows three leaders and leaves the number of players in the world as it was.
  expect([world.players.size, showList.length]).toEqual([before, 3]);
  const places = placesIn(world, 1, 1);
  // Nobody may hold two places.
  expect(new Set(places).size).toBe(places.length);
  // Samples at growing distances: index 0 is rank 1 and index 300 is rank 301. The ranks between
  // them are not compared.
  const powers = [0, 1, 10, 20, 60, 100, 150, 220, 300].map(
    (i) => strengthOf(world.players.get(places[i]) as Player).mainPower,
  );
  // A copy is sorted, because sort works in place and the list would otherwise be compared with
  // itself. Equal neighbours pass.
  expect(powers).toEqual([...powers].sort((a, b) => b - a));
  await end();
});

test.each([
  ['midway', 1],
  ['rich', 1],
  ['rich', 2],
])('%s sees in arena %i whom he can beat, and whom he cannot yet', async (name, type) => {
  const { server, guest, document, end } = await visitAs(name);
  const player = server.world.players.get(document.userId) as Player;
  const { myRank, opponentList } = await look(guest, type);
  expect(myRank).toBe(arenaPasts[type as 1 | 2][document.userId].rank);
  const results = opponentList.map((one) => wins(server.world, player, one, type === 2));
  // Somebody on the list loses all three fights, and somebody wins at least one of them.
  expect([Math.max(...results), Math.min(...results) < 3]).toEqual([3, true]);
  await end();
});

/** As strong as people are who have come so far. */
const grownTo = (level: number) => ({ level, ...household(heroesOf(level, 'zhaoyun', chanceOf(level)), []) });

// Each row gives the realm, the level reached and the arena entered.
test.each([
  ['1', 12, 1],
  ['3', 12, 1],
  // nobody there is as far yet
  ['3', 45, 2],
])(
  'in realm %s, who enters at level %i stands last in arena %i, and beats the first whom he meets',
  async (zone, level, type) => {
    const welcome = (fresh: PlayerDocument) => {
      fresh.nickName = 'someone';
    };
    const { server, guest, document, end } = await visitAs('someone', { welcome }, zone);
    // Rank 0 means that he holds no place yet; his hero and level come afterwards.
    expect((await look(guest, type)).myRank).toBe(0);
    Object.assign(document, grownTo(level));
    const { myRank, opponentList } = await look(guest, type);
    // He is counted among the places now, so their number is the rank of the last one.
    expect(myRank).toBe(placesIn(server.world, Number(zone), type as 1 | 2).length);
    const player = server.world.players.get(document.userId) as Player;
    // The last entry in the list that still ranks above him. Ranks in the list are text, so they
    // are turned into numbers to be compared.
    const nearest = opponentList.findLast(({ rank }) => Number(rank) < myRank) as Standing;
    // At most nine places ahead: for somebody at 300, that is 291 or further down.
    expect(Number(nearest.rank)).toBeGreaterThan(myRank - 10);
    expect(wins(server.world, player, nearest, type === 2)).toBeGreaterThan(1);
    await end();
  },
);

test('a victory over somebody higher takes his place, and pays for the best one ever', async () => {
  const { server, guest, document, end } = await visitAs('rich');
  // He stands third, and his best rank is set to match, so the reward covers the way from 3 to 1.
  document.gladiator = { topRank: 3 };
  const { opponentList } = await look(guest);
  // Copied, so that the order from before the fight is kept for the comparison.
  const places = [...placesIn(server.world, 1, 1)];
  // he puts up nobody
  const first = server.world.players.get(places[0]) as Player;
  // The leader's heroes are stripped down so that the fight for the first place can be won.
  for (const hero of heroesIn(first.document))
    Object.assign(hero, { level: 1, star: 0, armors: {}, gem: {}, treasure: {} });
  const diamonds = countOf(document, itemIds.ITEM_DIAMOND);
  const won = await fight(guest, opponentList.find(({ rank }) => rank === '1') as Standing);
  const [reward, breakReward] = [won.reward as ItemCount[], won.breakReward as ItemCount[]];
  // Winner and loser change places, and whoever stands between them stays.
  expect(placesIn(server.world, 1, 1).slice(0, 3)).toEqual([places[2], places[1], places[0]]);
  expect(document.gladiator.topRank).toBe(1);
  expect(reward).toEqual(expect.arrayContaining(breakReward));
  // The first entry is the diamonds: 60 times the logarithm of 3 / 1 is 65.9, so 66 of them.
  expect(countOf(document, itemIds.ITEM_DIAMOND) - diamonds).toBe(breakReward[0][1]);
  expect(document.counter.today.gladiator?.useCount).toBe(1);

  const below = (await look(guest)).opponentList[0];
  // From the first place there is nothing left to rise to, so no reward for a new best comes.
  expect((await fight(guest, below)).breakReward).toEqual([]);
  expect(placesIn(server.world, 1, 1)[0]).toBe(document.userId);
  const { gladiatorQueryLog } = await guest.ask(route.gladiatorQueryLog, { type: 1 });
  // The first fight brought him up two places, from 3 to 1, and the second changed nothing.
  expect((gladiatorQueryLog as FightEntry[]).slice(-2).map(({ diffRank }) => diffRank)).toEqual([2, 0]);
  // Whoever holds rank 200 was not shown to him, so he cannot be challenged.
  expect((await fight(guest, { rank: '200', uid: places[199] })).code).toBe(code.FAIL);
  await end();
});

test('attempts end; more of them cost diamonds, and what is not used of these is there on the next day', async () => {
  // Starts at noon, well away from the change of day. The server reads the variable at each call,
  // so adding to it later moves its clock.
  let now = midnightBefore(Date.now()) + 12 * OneHour;
  const { guest, document, end } = await visitAs('midway', { now: () => now });
  const { opponentList } = await look(guest);
  const easy = opponentList.at(-1) as Standing;
  // An attempt is used up whether the fight is won or lost, so the outcomes do not matter here.
  for (let i = 0; i < 5; i++) expect((await fight(guest, easy)).code).toBe(0);
  expect((await fight(guest, easy)).code).toBe(code.DONT_HAVE_GLADIATORCOUNT);
  const diamonds = countOf(document, itemIds.ITEM_DIAMOND);
  const buy = async (count: number) => (await guest.ask(route.gladiatorBuyChanllenge, { type: 1, count })).code;
  // VIP 3
  expect([await buy(3), await buy(2), await buy(1)]).toEqual([code.ARENA_BUY_FAIL, 0, code.ARENA_BUY_FAIL]);
  // The price goes up with each attempt bought: 10 for the first and 12 for the second.
  expect(diamonds - countOf(document, itemIds.ITEM_DIAMOND)).toBe(10 + 12);
  expect((await fight(guest, easy)).code).toBe(0);
  now += OneDay;
  await guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
  // One of the two bought attempts was used, and the other outlives the day, while the day's own
  // counters are gone.
  expect([document.gladiator?.storeCount, document.counter.today.gladiator]).toEqual([1, undefined]);
  await end();
});

test('who is away for a night finds log, place and letter agreeing; and the same night brings the same', async () => {
  // A fixed evening instead of the current time, so that both runs below start from the same
  // moment.
  const evening = midnightBefore(Date.UTC(2027, 0, 2)) + 21 * OneHour;
  const night = async () => {
    let now = evening;
    const visit = await visitAs('midway', { now: () => now, isLively: true });
    const { guest, server, document } = visit;
    await guest.ask(route.loginAck);
    const { myRank: before } = await look(guest);
    // Without armors he is easier to beat, so that he loses places while he is away.
    for (const hero of heroesIn(document)) hero.armors = {};
    server.misbehave({ drop: true });
    // From 21:00 to 11:00 on the next morning.
    now += 14 * OneHour;
    // A new connection to the same server finds the world in which the night has passed; visitAs
    // would open another visit.
    const again = await visitAgain(visit);
    await again.ask(route.loginAck);
    const { myRank } = await look(again);
    const log = (await again.ask(route.gladiatorQueryLog, { type: 1 })).gladiatorQueryLog as FightEntry[];
    await again.ask(route.sync, { timeStamp: now, timeZone: 0 });
    // Most pushes carry other news, so those without a log entry are dropped.
    const told = again.pushes.flatMap(({ addGladiatorLog: entry }) => (entry ? [entry as FightEntry] : []));
    const letters = again.pushes.flatMap(({ mail }) =>
      Object.values((mail ?? {}) as Record<string, { template?: number; args?: unknown[] }>),
    );
    again.client.disconnect();
    await visit.end();
    // The first three log entries are cut off, since the comparison below expects what is left to
    // be what was pushed.
    return {
      before,
      myRank,
      log: log.slice(3),
      told,
      letter: letters.find(({ template }) => template === 41)?.args,
      id: document.userId,
    };
  };
  // Two separate visits, one after the other. They must agree in everything returned, down to the
  // player's id.
  const [one, other] = [await night(), await night()];
  expect(one).toEqual(other);
  const { before, myRank, log, told, letter } = one;
  // A greater number is a worse rank.
  expect(myRank).toBeGreaterThan(before);
  expect(told).toEqual(log);
  // Losses are negative: going from rank 10 to 14 gives -4, which the entries of the log must add
  // up to.
  expect(before - myRank).toBe(log.reduce((sum, { diffRank }) => sum + diffRank, 0));
  expect(letter).toHaveLength(1);
});

async function visitAgain({ server }: Visit): Promise<Guest> {
  const guest = await connect(server);
  await guest.ask(route.login, { id: 'midway', zone: '1' });
  return guest;
}
