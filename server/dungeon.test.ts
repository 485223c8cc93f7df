/*
 * Plays the daily dungeons over a server connection and checks the replies against the player's
 * document. A challenge fights or sweeps, settling collects what a fight has earned, and further
 * requests buy challenges or empty the chest of a first victory. Each test starts with a new visit
 * as 'midway', and the server reads its time from a variable that a test can move. The last tests
 * leave that connection aside and fight in a world of their own.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { decode } from '#battle/record/decode';
import { armiesOf } from '#battle/record/record';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneDay } from '#framework/time/serverTime';
import { gradesOf } from '#modes/dungeon/grades';
import { newMergeReward } from '#modes/dungeon/loot';
import { route } from '#net/route';
import { countOf } from './bag.ts';
import { fightFor } from './fight/fightFor.ts';
import { connect, type Guest, type Visit, visitAs } from './testing.ts';
import { type Player, World } from './world.ts';

const { ITEM_DIAMOND, ITEM_GOLD } = itemIds;
const [GOLD, DRILL, JADE] = [1, 2, 4];
const [EASY, CHEST] = [1, 5];

let now: number;
let visit: Visit;
let guest: Guest;
let document: PlayerDocument;

beforeEach(async () => {
  // The server takes the time through a closure over this variable, so adding to it moves the
  // server's clock. It is set back before each test.
  now = Date.UTC(2027, 0, 4, 1, 30);
  visit = await visitAs('midway', { now: () => now });
  ({ guest, document } = visit);
});
afterEach(() => visit.end());

const challenge = (id: number, degree: number, isClean = false) =>
  guest.ask(route.challengeDailyDungeon, { id, degree, isClean });
const settle = (id: number, degree: number) => guest.ask(route.claimDailyDungeon, { id, degree });
const held = (item: number) => countOf(document, item);

test('a fight is paid once, when it has been watched, and pays what the enemies carried', async () => {
  const before = held(ITEM_GOLD);
  const { battleReport } = await challenge(GOLD, EASY);
  const { win } = decode((battleReport as { reps: unknown[] }).reps[0]);
  // The challenge is used up by the fight itself, while the gold waits until the result is
  // claimed.
  expect([win, held(ITEM_GOLD), document.dailyDungeon[GOLD].count]).toEqual([true, before, 1]);
  const carried = newMergeReward(document.dailyDungeon.recordData?.reward ?? {}).reward;
  const shown = gradesOf(GOLD)[EASY - 1].showReward;
  expect(Object.fromEntries(carried)).toEqual(Object.fromEntries(shown));
  // The second claim repeats the reward in its reply, but the gold grows by one payment.
  const answers = [await settle(GOLD, EASY), await settle(GOLD, EASY)];
  expect(answers.map(({ reward }) => reward)).toEqual([carried, carried]);
  expect(held(ITEM_GOLD)).toBe(before + Object.fromEntries(carried)[ITEM_GOLD]);
  expect((await settle(GOLD, CHEST)).code).toBe(code.CANT_CLAIM);
});

test('who loses keeps what the fallen carried, and the grade is not won', async () => {
  document.level = 99; // the door is open, and his team is as it was
  const { battleReport } = await challenge(JADE, 4);
  const record = decode((battleReport as { reps: unknown[] }).reps[0]);
  expect(record.win).toBe(false);
  const { boss = [], soldier = [] } = document.dailyDungeon.recordData?.reward ?? {};
  const [, guards] = armiesOf(record);
  // Fewer rewards than guards: those who still stood kept theirs.
  expect(boss.length + soldier.length).toBeLessThan(guards.length);
  await settle(JADE, 4);
  // The lost grade stands with progress 0, and a sweep of it is refused.
  expect(document.dailyDungeon[JADE].recordData[4].progress).toBe(0);
  expect((await challenge(JADE, 4, true)).code).not.toBe(code.OK);
});

test('who leaves in the middle finds what he has won when he is back', async () => {
  await challenge(DRILL, EASY);
  const before = held(ITEM_GOLD);
  const again = await connect(visit.server);
  await again.ask(route.login, { id: 'midway', zone: '1' });
  expect(held(ITEM_GOLD)).toBe(before);
  // The login alone pays nothing. Of the two acknowledgements one pays and tells him, so a
  // repeated one must not pay again.
  for (let visits = 0; visits < 2; visits++) await again.ask(route.loginAck, {});
  const told = again.pushes.filter(({ reward }) => reward);
  expect(told).toHaveLength(1);
  expect(held(ITEM_GOLD)).toBe(before + Object.fromEntries(told[0].reward as [number, number][])[ITEM_GOLD]);
  again.client.disconnect();
});

test('what a player may not do is refused and changes nothing', async () => {
  // A deep copy, so that the comparison at the end notices changes inside nested records too.
  const kept = structuredClone(document);
  const refused = [
    await challenge(GOLD, 8),
    await challenge(9, 1),
    await challenge(DRILL, 5, true),
    await guest.ask(route.claimDailyDungeonFirstReward, { id: GOLD, degree: EASY }),
    await guest.ask(route.dailyDungeonBuyCount, { id: GOLD, count: 3 }),
    await guest.ask(route.dailyDungeonBuyCount, { id: GOLD, count: -1 }),
  ];
  expect(refused.map((reply) => reply.code)).toEqual([
    ...[code.DUNGEON_LOCK, code.FAIL, code.DUNGEON_SWEEP_TIPS, code.CANT_CLAIM, code.DUNGEON_COUNT_NO, code.FAIL],
  ]);
  expect(document).toEqual(kept);
});

test('a day has so many challenges, and some more for diamonds', async () => {
  const { count } = table.get('dailyType', GOLD);
  for (let i = 0; i < count; i++) expect((await challenge(GOLD, EASY, true)).code).toBe(code.OK);
  expect((await challenge(GOLD, EASY, true)).code).toBe(code.DUNGEON_COUNT);
  const diamonds = held(ITEM_DIAMOND);
  await guest.ask(route.dailyDungeonBuyCount, { id: GOLD, count: 2 });
  // Two more challenges cost the first two prices of the list together: with 50 and 100 that would
  // be 150.
  const [, [first, second]] = table.get('const', `DUNGEON_TIMES_PRICE${GOLD}`).value as [number, number[]];
  expect(held(ITEM_DIAMOND)).toBe(diamonds - first - second);
  expect((await challenge(GOLD, EASY, true)).code).toBe(code.OK);
  // A day later the counters start again: the sweep that follows is the 1, and the bought
  // challenges are gone.
  now += OneDay;
  expect((await challenge(GOLD, EASY, true)).code).toBe(code.OK);
  expect(document.dailyDungeon[GOLD]).toMatchObject({ count: 1, buyCount: 0, countPlus: 0 });
});

test('the chest of a first victory is emptied once', async () => {
  const diamonds = held(ITEM_DIAMOND);
  const claim = async () => (await guest.ask(route.claimDailyDungeonFirstReward, { id: GOLD, degree: CHEST })).code;
  // The claims run one after the other, as the first await ends before the second request is sent.
  expect([await claim(), await claim()]).toEqual([code.OK, code.CANT_CLAIM]);
  expect(held(ITEM_DIAMOND)).toBeGreaterThan(diamonds);
});

test.each([
  ['early', '3'],
  ['midway', '1'],
  ['rich', '1'],
])('%s, who has kept the pace, wins the highest grades that his level opens', (name, zone) => {
  const world = new World({ now: () => now });
  const player = world.playerOf(world.account(name), zone) as Player;
  const { level } = player.document;
  // A kind that opens at exactly his level is left out: at level 20, kinds up to 19 count.
  const kinds = Object.entries(table.getAll('dailyType') ?? {}).filter(([, kind]) => kind.level <= level - 1);
  for (const [id] of kinds) {
    const grade = gradesOf(Number(id)).findLast(({ gradeLevel }) => gradeLevel <= level);
    const [army] = grade?.enemyConfig ?? [];
    // The same four seeds are used in each run, and two victories suffice, so one or two unlucky
    // fights do not fail the test.
    const won = [1, 2, 3, 4].filter((seed) => {
      const fight = fightFor({ player }, { armies: [army] }, { seed });
      return 'win' in fight && fight.win;
    });
    expect(won.length, `dungeon ${id}`).toBeGreaterThan(1);
  }
});
