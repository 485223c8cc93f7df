/*
 * Checks the rules of the camp war on a board built from the warTile table: the order of tiles on
 * screen, distances and ways, bonuses, scores, healing and protection. Most cases start from
 * mapWith, which gives each tile to the camp that holds it at the beginning and then changes
 * single ones. Expected numbers therefore depend on the rows of that table; the two constants for
 * last stand and inspiration are set within their test.
 */
import { expect, test } from 'vitest';
import { changeRow } from '#framework/fakeTables';
import { OneHour } from '#framework/time/serverTime';
import { indexOf } from './board.ts';
import { CAMP, type MapDict, type Place } from './records.ts';
import { bonusesOf, distance, hasWay, protectedUntil, regain, scoresOf, targetOf, tilesOf, waysOf } from './rules.ts';

const { BLUE, RED } = CAMP;

/** Each camp holds what it begins with, but for these tiles. */
function mapWith(held: [row: number, col: number, camp?: number][] = []): MapDict {
  const map: MapDict = {};
  // The spread keeps the columns of a row that were entered before; without it only the last would
  // remain.
  for (const { row, col, occupy } of tilesOf()) map[row] = { ...map[row], [col]: { camp: occupy } };
  // An entry without a camp makes the tile nobody's.
  for (const [row, col, camp] of held) map[row][col] = { camp };
  return map;
}

// 13 rows of 7 make the indices 0 to 90. For blue, row 13 and column 4 give 12 * 7 + 3 = 87; red
// sees the board turned round, so the same tile is 90 - 87 = 3.
test('each camp sees its own base at the bottom', () => {
  const places: [Place, boolean, number][] = [
    [{ row: 1, col: 1 }, true, 0],
    [{ row: 13, col: 7 }, true, 90],
    [{ row: 13, col: 4 }, true, 87],
    [{ row: 1, col: 1 }, false, 90],
    [{ row: 13, col: 4 }, false, 3],
    [{ row: 1, col: 4 }, false, 87],
  ];
  for (const [place, isBlue, index] of places) expect(indexOf(place, isBlue)).toBe(index);
});

test('a base is left on all sides, and attacked at the tile beside', () => {
  const base = { row: 13, col: 4 };
  // Counted from column 4 alone, the outer two would be 2 steps away; the nearest tile of the base
  // makes it 1.
  expect([3, 4, 5].map((col) => distance(BLUE, base, { row: 12, col }))).toEqual([1, 1, 1]);
  expect(distance(BLUE, { row: 9, col: 4 }, { row: 7, col: 3 })).toBe(3);
  const enemy = { row: 1, col: 4 };
  // From (2, 3) the base tile (1, 3) is one step away and replaces the one chosen. From (3, 4) no
  // base tile is that near, so the target stays.
  expect(targetOf(BLUE, { row: 2, col: 3 }, enemy)).toEqual({ row: 1, col: 3 });
  expect(targetOf(BLUE, { row: 3, col: 4 }, enemy)).toEqual(enemy);
});

test('ways lead over own tiles only', () => {
  const base = { row: 13, col: 4 };
  const goal = { row: 9, col: 1 };
  expect(hasWay(waysOf(mapWith(), BLUE), base, goal)).toBe(true);
  // Two of the goal's neighbours turn red and column 0 is off the board, which leaves (8, 1) and
  // no way from the base.
  const cut = mapWith([
    [10, 1, RED],
    [9, 2, RED],
  ]);
  expect(hasWay(waysOf(cut, BLUE), base, goal)).toBe(false);
});

test('bonuses: whole parts of tiles, one base for three tiles, last stand and inspiration', () => {
  changeRow('const', 'WAR_BEISHUI_BUFF', { value: { a: 0.1 } });
  changeRow('const', 'WAR_INSPIRE_BUFF', { value: { a: 0.05 } });
  // Tiles without a camp add nothing, so the next checks see only what the camps' states bring.
  const none = Object.fromEntries(tilesOf().map(({ row }) => [row, {}])) as MapDict;
  const state = { topUids: [], menberNum: 1 };
  const camps = { 1: { ...state, revenge: true, inspireNum: 3, inspireTime: 10 }, 2: state };
  // At time 5 the last stand gives 0.1 and one inspiration 0.05. With countAll all three count,
  // 0.1 + 3 * 0.05 = 0.25; at time 10 the inspiration is over, as its end is exclusive.
  expect(bonusesOf(none, camps, BLUE, 5)).toMatchObject({ attack: 0.15, defence: 0.15, health: 0.15 });
  expect(bonusesOf(none, camps, BLUE, 5, true)).toMatchObject({ attack: 0.25, health: 0.25 });
  expect(bonusesOf(none, camps, BLUE, 10)).toMatchObject({ attack: 0.1 });
  expect(bonusesOf(none, camps, RED, 5).enemy).toEqual({ attack: 0.15, defence: 0.15, health: 0.15 });
  const [, base] = [0, bonusesOf(mapWith(), {}, BLUE, 0)];
  const [outposts, middle] = [2, 1];
  // In percent: two outposts of 4 parts and the middle of the base with 10 make 18 / 100 = 0.18.
  // The outer base tiles do not count.
  expect(base.recovery).toBe((4 * outposts + 10 * middle) / 100);
});

test('scores, health and protection', () => {
  const { own, other } = scoresOf(mapWith(), BLUE);
  expect(own).toBe(other);
  expect(scoresOf(mapWith([[8, 4, BLUE]]), BLUE).own).toBe(own + 40);
  const heroes = { 1: 99.9, 2: 40, 3: 100 };
  // regain changes the object it is given: 99.9 stops at 100 instead of 100.2, and who is full is
  // left out.
  expect([regain(heroes, 0.3), heroes]).toEqual([true, { 1: 100, 2: 40.3, 3: 100 }]);
  expect(regain({ 3: 100 }, 0.3)).toBe(false);
  expect(protectedUntil(0)).toBe(24 * OneHour);
});
