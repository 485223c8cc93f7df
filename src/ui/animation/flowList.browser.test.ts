/*
 * Drives a carousel on a test stage by touch, by code and through its collection, and reads back
 * with `look` where its rows stand. The tests call `show` first, which fills the list made in
 * `beforeEach` and runs one frame; `changes` counts the `change` events. After each test nothing
 * that was taken may still be held.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import type { Box } from '#engine/display/box';
import { Collection } from '#engine/lists/collection';
import { ItemRenderer } from '#engine/lists/itemRenderer';
import { describeLive, watchLive } from '#engine/live';
import { TestStage } from '#engine/testStage';
import { director, resetDirector } from '#framework/director';
import { FlowList } from './flowList.ts';

class Row extends ItemRenderer<string> {
  constructor() {
    super({ tag: 'skin', props: { width: 80, height: 40 } });
  }
}

let screen: TestStage;
let list: FlowList;
let changes: number;

beforeEach(async () => {
  screen = await TestStage.open();
  watchLive(true);
  director.tickSec = 0.02;
  const small = { scaleX: 0.5, scaleY: 0.5 };
  // Neighbours stand 100 pixels off at half size, so a drag of 70 pixels is 0.7 places, and a
  // tenth of a place costs 0.05 of scale.
  list = new FlowList([
    { viewPos: -1, ox: -100, oy: 0, prop: small },
    { viewPos: 0, ox: 0, oy: 0, prop: { scaleX: 1, scaleY: 1 } },
    { viewPos: 1, ox: 100, oy: 0, prop: small },
  ]);
  list.itemRenderer = Row;
  list.setSize(400, 100);
  changes = 0;
  list.on('change', () => changes++);
});

afterEach(() => {
  screen.close();
  resetDirector();
  // Read after the stage has closed, when the carousel must have let go of its collection. The
  // check comes last, since a failure before `watchLive(false)` would leave the watch on for the
  // next test.
  const left = describeLive();
  watchLive(false);
  expect(left).toEqual([]);
});

/** What is shown and how far its middle stands from that of the carousel, from left to right; * is on top. */
const look = () =>
  (list.children as (Row & Box)[])
    .map((row) => ({ row, middle: Math.round(row.x + (row.width * row.scaleX) / 2 - 200) }))
    .sort((a, b) => a.middle - b.middle)
    .map(({ row, middle }) => `${row.data} ${middle}${row === list.children.at(-1) ? ' *' : ''}`);

function show(...items: string[]): Collection {
  const data = new Collection<unknown>(items);
  list.dataProvider = data;
  screen.stage.root.addChild(list);
  screen.frames(1);
  return data;
}

test.each([
  [
    ['a', 'b', 'c', 'd', 'e'],
    ['e -100', 'a 0 *', 'b 100'],
  ],
  [
    ['a', 'b'],
    ['a 0 *', 'b 100'],
  ],
  [['a'], ['a 0 *']],
  [[], []],
])('of the ring %j the neighbours of the selected item are seen, it on top', (items, seen) => {
  show(...items);
  expect(look()).toEqual(seen);
});

test('a drag moves the items with the finger; they settle on the nearest one and tell that', () => {
  show('a', 'b', 'c', 'd', 'e');
  screen.press(200, 50);
  screen.moveTo(270, 50);
  screen.frames(1);
  expect(look()).toEqual(['e -30 *', 'a 70']);
  expect((list.children.at(-1) as Row).scale.x).toBeCloseTo(0.85);
  screen.lift();
  expect([list.selectedIndex, look().includes('e -30 *')]).toEqual([4, true]);
  // `e` stands at -0.3 and glides 0.02 places a tick: 15 ticks, or 16 by rounding. So 14 are too
  // few and 16 enough.
  screen.frames(14);
  expect(changes).toBe(0);
  screen.frames(2);
  expect([changes, look()]).toEqual([1, ['d -100', 'e 0 *', 'a 100']]);
});

test('half way between two items the first of them is selected', () => {
  show('a', 'b', 'c');
  screen.press(200, 50);
  screen.moveTo(150, 50);
  // Half a stride puts `a` at -0.5 and `b` at 0.5; of equal distances the lower index wins.
  screen.lift();
  expect(list.selectedIndex).toBe(0);
});

test('code selects without a movement', () => {
  show('a', 'b', 'c', 'd', 'e');
  list.selectedIndex = 2;
  // Even with nothing to glide, `change` waits for the next tick and does not come out of the
  // assignment.
  expect(changes).toBe(0);
  screen.frames(1);
  expect([changes, look()]).toEqual([1, ['b -100', 'c 0 *', 'd 100']]);
});

test('it follows its collection, also what changed while it was off the stage', () => {
  const data = show('a', 'b', 'c', 'd', 'e');
  data.replaceAt(1, 'B');
  screen.frames(1);
  expect(look()).toContain('B 100');
  // The selection is an index, not an item: what is inserted at 0 becomes the selected one.
  data.add('new', 0);
  screen.frames(1);
  expect(look()).toEqual(['e -100', 'new 0 *', 'a 100']);
  screen.stage.root.removeChild(list);
  // Off the stage the list has no rows and does not listen; on its return it builds them from the
  // collection as it is then.
  data.removeAt(0);
  screen.stage.root.addChild(list);
  screen.frames(1);
  expect(look()).toEqual(['e -100', 'a 0 *', 'B 100']);
});
