/*
 * Checks the campaign's state and map against a faked login: how losses become stars, which stages
 * stay open, when the dots call, and how battles are laid out on pages. `enter` logs a player in
 * with the given server data and hands back his HistoryDungeon. Later calls of
 * `kuser.remote.receive` reach it through its watchers, so a test can compare values before and
 * after a change.
 */
import { afterEach, expect, test } from 'vitest';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { modelManagers } from '#hero/fakeHeroes';
import { getArmyPower } from '#hero/properties/power';
import { logIn, logOut } from '#player/fakeLogin';
import { HistoryDungeon } from './historyDungeon.ts';
import { depthOf, islandsOf, pagesOf } from './river.ts';
import { battlesOf, ratingOf, stageOf } from './rows.ts';

afterEach(logOut);

const enter = (remote: object) =>
  logIn({ remote, managers: { ...modelManagers, 'hdun.HistoryDungeon': HistoryDungeon } }).historyDungeon;

test.each([
  [
    [0, 2, 4],
    [3, 2, 2, 1, 1, 0],
  ],
  [
    [1, 4, 9],
    [3, 3, 2, 2, 2, 1, 1, 1, 1, 1, 0],
  ],
])('with %j, each man who falls costs %j', (thresholds, ratings) => {
  // A threshold is the largest loss that still earns its rating: with 0, 2, 4, two fallen still
  // give 2 stars, four give 1, and five give 0.
  expect(ratings.map((_, fallen) => ratingOf(thresholds, fallen))).toEqual(ratings);
});

test.each([
  [[3, 3, 0, 0], [2]],
  [
    [3, 1, 0],
    [1, 2],
  ],
  [[3, 3, 3], []],
  [undefined, [0]],
])('stages with the stars %j leave %j to be fought', (stars, open) => {
  const stages = battlesOf(1).slice(0, stars?.length ?? 2);
  // Battle 1 borrows the stages of its neighbours, so that it has as many as there are stars to
  // test.
  changeRow('historyDungeon', [1, 1], { stages: stages.flatMap((battle) => battle.stages) });
  const { challengeList1 } = enter({ historyDungeon: stars && { 1: stars } });
  expect(challengeList1[0]).toEqual({ id: 1, stages: open });
});

test('the dot tells of battles that he could win, until he has looked at the map, and of the first visit', () => {
  const third = getArmyPower(stageOf(battlesOf(1)[2]).Army[0]);
  // Battle 2 has a star already and does not count. Battle 3 is exactly as strong as he is, so it
  // waits, and with the first visit the dot shows 2.
  const river = enter({ level: 42, mainPowerClient: third, historyDungeon: { 1: [3], 2: [1] } });
  const dots = [river.mainUp.value, river.star1.value, river.starMax1.value];
  river.writeUpDay();
  dots.push(river.mainUp.value);
  river.writeLook();
  // writeLook only stores the day; the new power is what makes updateData count again.
  kuser.remote.receive({ mainPowerClient: third + 1 });
  dots.push(river.mainUp.value);
  expect(dots).toEqual([2, 4, 42, 1, 0]);
  expect(river.getInitDungeon(1).id).toBe(2);
  kuser.remote.receive({ 'historyDungeon.3.0': 2 });
  expect(river.star1.value).toBe(6);
});

test('goods call when their stars are reached, some are left, and the purse is full enough', () => {
  const goods = [
    { group: 1, id: 1, count: 1 },
    { group: 1, id: 2, count: 0 },
    { group: 1, id: 4, count: 1 },
  ];
  const river = enter({ historyDungeon: { 1: [3] }, shop: { hdShop: { goods } } });
  const seen = [river.shop1Up.value];
  kuser.remote.receive({ 'inventory.1': { cid: 2, cnt: 500 } });
  seen.push(river.shop1Up.value);
  expect(seen).toEqual([0, 1]);
});

const [PALACE, PAGE] = [587, 1342];
const map = (stars: number, count = 12) => {
  enter({ historyDungeon: Object.fromEntries(Array.from({ length: stars }, (_, i) => [i + 1, [3]])) });
  const islands = islandsOf(battlesOf(1).slice(0, count), 1);
  return { islands, pages: pagesOf(islands, 1, () => {}) };
};

test.each([
  [0, 12, [[5, 6, 7, 8], [1, 2, 3, 4], []]],
  [4, 8, [[5, 6, 7, 8], [1, 2, 3, 4], []]],
  [5, 8, [[], [5, 6, 7, 8], [1, 2, 3, 4], []]],
  [9, 10, [[], [7, 8, 9, 10], [3, 4, 5, 6], [1, 2]]],
])('after %i victories, of %i battles these pages are to be seen', (stars, count, seen) => {
  const { islands, pages } = map(stars, count);
  expect(pages.map((page) => page.islands.map(({ cdata }) => cdata.id))).toEqual(seen);
  // One battle beyond the victories is open, as far as there are any: 4 victories open 5, while 9
  // of 10 open all 10.
  expect(islands.filter(({ lock }) => !lock).length).toBe(Math.min(count, stars + 1));
});

test('an island lies as deep as the pages above it and its own place', () => {
  const { islands, pages } = map(9);
  // Pages run from the top down with the latest battles first: battles 12 and 9 share the page
  // below the palace, battle 1 lies two pages further.
  expect([11, 8, 0].map((place) => depthOf(pages, islands[place]))).toEqual([
    PALACE + 189 + 132,
    PALACE + 1100 + 132,
    PALACE + 2 * PAGE + 1100 + 132,
  ]);
});
