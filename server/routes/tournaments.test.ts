/*
 * Plays tournament matches against a server that holds other players, and checks score, grade,
 * chests, places and the closing letter. A shared helper logs a player in with the gem tournament
 * running, puts a chosen record into his document and returns short functions for asking and
 * reading. Time is a number the tests push forward; much of what is checked, such as the end of a
 * match or points for victories, shows only after the next request or sync. Fights are really
 * fought, so their outcome is steered through the strength of the rivals.
 */
import { expect, test } from 'vitest';
import { tournamentIds } from '#content/tables/ids';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { OneDay, OneHour, OneMinute } from '#framework/time/serverTime';
import { gradesOf, type TournamentRecord } from '#modes/tournament/grades';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import { chanceOf } from '#server/fight/chance';
import { lettersOf } from '#server/letters';
import { strengthOf } from '#server/strength';
import { visitAs } from '#server/testing';
import { attack, standings } from '#server/tournaments';
import type { Player } from '#server/world';

const { gems } = tournamentIds;
const TICKET = itemIds.ITEM_TOURNAMENT_TICKET_GEM;

async function enter(name: string, record: TournamentRecord = {}) {
  // Kept in an object so that tests can move the time after the server has been given its clock
  // function.
  const clock = { now: Date.now() };
  const visit = await visitAs(name, { now: () => clock.now, runs: [gems] });
  const { document, guest, server } = visit;
  const { world } = server;
  document.activity[gems].record = record;
  const player = world.players.get(document.userId) as Player;
  return {
    ...{ ...visit, world, player, clock },
    claim: (args: unknown) => guest.ask(route.claimActivity, { actId: gems, args }),
    // Looks the record up anew with each call, since the server may put another object in its
    // place. A test that held on to the first one could read old values.
    read: () => (document.activity[gems].record ?? {}) as TournamentRecord,
    sync: () => guest.ask(route.sync, { timeStamp: clock.now, timeZone: 0 }),
  };
}

type Entered = Awaited<ReturnType<typeof enter>>;

/** `rich`, whom nobody else beats. */
const STRONG = '100002';

/** Of all six fights, he wins so many. */
async function fightMatch({ claim, read, world }: Entered, wins: number): Promise<void> {
  expect((await claim('begin')).code).toBe(0);
  for (let fought = 0; fought < 6; fought++) {
    // The wins come first, the defeats after them. With 2 wins, fights 0 and 1 are won and fights
    // 2 to 5 are lost.
    const record = read();
    // Replaces the opponent that was drawn with one he cannot beat.
    if (fought >= wins) record.enemy = STRONG;
    const rival = world.players.get(record.enemy ?? '') as Player;
    // For a fight that is to be won, the rival's heroes are stripped down to level 1 without
    // equipment. The change is made in his own document, so he stays weak for the rest of the
    // test.
    for (const hero of Object.values(fought < wins ? rival.document.inventory : {})) {
      if ('armors' in hero) Object.assign(hero, { level: 1, star: 0, armors: {}, gem: {}, treasure: {} });
    }
    expect(await claim('battle')).toMatchObject({ code: 0, data: expect.anything() });
  }
}

// Each row gives the record before, the victories, the record after the match and the score after
// the syncs. A win is worth 12 points and a lost fight of his own costs none: 120 and 3 wins make
// 156. In the second row 5 wins lift 60 to 120, and the sync adds 12 more, which makes 132. A
// chest shows as 1 while it waits and as 0 once it is taken, so rising into grade 1's successor
// again leaves `{ 1: 0 }` as it is.
test.each([
  ['by score', { seg: 2, score: 120 }, 3, { seg: 3, score: 156, claim: { 2: 1 } }, 156],
  ['by victories, whose points come with the next sync', { seg: 2, score: 60 }, 5, { seg: 3, score: 120 }, 132],
  ['not at all', { seg: 2, score: 60 }, 2, { seg: 2, score: 84 }, 84],
  ['down, since his guard has lost what he had', { seg: 2, score: 40 }, 1, { seg: 1, score: 52 }, 52],
  ['a second time, without a second chest', { seg: 1, score: 59, claim: { 1: 0 } }, 1, { seg: 2, claim: { 1: 0 } }, 71],
  ['no higher than the last grade', { seg: 6, score: 530 }, 1, { seg: 6, claim: { 6: 1 } }, 542],
])('a match lifts him %s', async (_, before, wins, after, later) => {
  const visit = await enter('midway', before);
  await fightMatch(visit, wins);
  expect(visit.read()).toMatchObject({ ts: 0, bts: 6, win: wins, ...after });
  // Synced twice on purpose: the points for victories must be added once, not with each sync.
  await visit.sync();
  await visit.sync();
  expect(visit.read().score).toBe(later);
  await visit.end();
});

test('a match costs a ticket, ends by the clock whoever is there, and counts once', async () => {
  const visit = await enter('midway', { seg: 1, score: 0 });
  const { claim, read, clock, document } = visit;
  const tickets = countOf(document, TICKET);
  await claim('begin');
  expect(countOf(document, TICKET)).toBe(tickets - 1);
  // The match has only begun, so it cannot be ended by the clock yet.
  expect((await claim('timeout')).code).toBe(code.FAIL);
  // As if three fights had been fought and two of them won, which is worth 24 points.
  Object.assign(read(), { win: 2, bts: 3 });
  clock.now += 31 * OneMinute;
  // The request itself is refused, yet the match has been settled by then. The `timeout` after it
  // succeeds and must not add the 24 points again.
  expect((await claim('battle')).code).toBeGreaterThan(1);
  expect(read()).toMatchObject({ ts: 0, score: 24, seg: 1 });
  expect((await claim('timeout')).code).toBe(0);
  expect(read().score).toBe(24);
  // Takes away the tickets he has left, so the next match is refused and `ts` stays 0.
  document.inventory = Object.fromEntries(Object.entries(document.inventory).filter(([, { cid }]) => cid !== TICKET));
  expect((await claim('begin')).code).toBeGreaterThan(1);
  expect(read().ts).toBe(0);
  await visit.end();
});

test('another opponent costs more each time, and a chest is had once', async () => {
  const visit = await enter('rich', { seg: 3, score: 140, claim: { 1: 0, 2: 1 } });
  const { claim, read, document } = visit;
  // No match is going on, so there is no opponent to exchange.
  expect((await claim('refresh')).code).toBeGreaterThan(0);
  await claim('begin');
  const paid: number[] = [];
  for (let i = 0; i < 3; i++) {
    const [before, enemy] = [countOf(document, itemIds.ITEM_DIAMOND), read().enemy];
    await claim('refresh');
    paid.push(before - countOf(document, itemIds.ITEM_DIAMOND));
    expect(read().enemy).not.toBe(enemy);
  }
  // The price follows the number of exchanges made before in this match, and the first two cost
  // the same.
  expect(paid).toEqual([10, 10, 20]);
  const codes = [];
  // Chest 1 was taken before, 2 waits and is then taken, 3 was not reached, and there is no grade
  // 7.
  for (const id of [1, 2, 2, 3, 7]) codes.push((await claim({ act: 'claim', id })).code);
  expect(codes).toEqual([code.ALREADY_CLAIMED, 0, code.ALREADY_CLAIMED, code.CANT_CLAIM, code.CANT_CLAIM]);
  await visit.end();
});

test('each grade has its rivals, the higher the stronger, and a player his own place', async () => {
  const visit = await enter('midway', { seg: 2, score: 100 });
  const { claim, world } = visit;
  const powers: number[] = [];
  for (const { id } of gradesOf(gems)) {
    const { mine, top } = (await claim({ act: 'query', id, type: 'lb' })) as unknown as Record<
      'mine' | 'top',
      { uid: string; pos: number; val: number }[]
    >;
    // `mine` has one entry in his own grade, 2, and none in the others.
    expect([mine.length, top.length > 2]).toEqual([Number(id === 2), true]);
    expect(top.map(({ pos }) => pos)).toEqual(top.map((_, i) => i + 1));
    // The first of each grade stands for its strength; the powers must already be in rising order
    // from the lowest grade up.
    powers.push(strengthOf(world.players.get(top[0].uid) as Player).mainPower);
  }
  expect(powers).toEqual([...powers].sort((a, b) => a - b));
  await visit.end();
});

test('who attacks his team stands in the log, and each lost fight costs points', async () => {
  const visit = await enter('midway', { seg: 3, score: 150 });
  const { world, player, read, document } = visit;
  const row = { id: gems, clientType: 'tournamentGem' };
  for (let i = 1; i <= 12; i++) {
    // Each attack gets a chance made from its own number, so the twelve do not share one.
    attack(world, player, { row, activity: document.activity[gems] }, i, chanceOf(i));
  }
  const logs = Object.values(read().logs ?? {});
  expect(logs).toHaveLength(12);
  // `win` in the log is the attacker's, so these are the fights he lost as the defender. Each
  // costs 4 points: 5 of them would leave 130 of 150. The test also demands that both outcomes
  // occur.
  const lost = logs.filter(({ win }) => win).length;
  expect([lost > 0, lost < 12, read().score]).toEqual([true, true, 150 - 4 * lost]);
  await visit.end();
});

test('as it ends a letter brings the prize for the score and the chests that were left', async () => {
  const visit = await enter('midway', { seg: 2, score: 72, claim: { 1: 1 } });
  const { clock, player, document, sync } = visit;
  const letters = lettersOf(player).size;
  // Four days take him past the end of the tournament, and the sync makes the server settle it.
  clock.now += 4 * OneDay;
  await sync();
  expect(document.activity[gems]?.record ?? {}).not.toMatchObject({ score: 72 });
  const last = [...lettersOf(player).values()].at(-1);
  expect([lettersOf(player).size > letters, last?.args, last?.attach?.length]).toEqual([
    true,
    [expect.any(String), 72],
    2,
  ]);
  await visit.end();
});

test('he comes to rest where others are as strong as he is', async () => {
  for (const [name, grades] of [
    ['midway', [2, 3, 4]],
    ['rich', [5, 6]],
  ] as const) {
    const visit = await enter(name);
    const { claim, read, clock, document } = visit;
    for (let match = 0; match < 9; match++) {
      // Puts a ticket in his bag for each match, so that the daily supply does not limit how far
      // he gets.
      document.inventory[`ticket${match}`] = { cid: TICKET, cnt: 1 } as never;
      await claim('begin');
      // Answers are not looked at: a match that is over early merely refuses the remaining fights.
      for (let fight = 0; fight < 6; fight++) await claim('battle');
      clock.now += OneHour;
      await visit.sync();
    }
    expect(grades, `${name}: ${JSON.stringify(read())}`).toContain(read().seg);
    expect(standings({ row: { id: gems, clientType: 'tournamentGem' }, activity: {} }, 1, clock.now)[0].val).toBe(540);
    await visit.end();
  }
}, 60_000);
