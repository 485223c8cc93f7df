/*
 * Exercises taps, list rows, cost groups and placing against a live test stage. A fresh `screen`
 * is opened before each test and closed after it, and `put` hangs plain boxes on its root or on a
 * given parent. Taps are given as points on that stage, so the sizes and places chosen in a test
 * decide who is hit. Where a list must lay out its rows or an anchor must follow a size, the test
 * runs a frame before it looks.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Box } from '#engine/display/box';
import { Group } from '#engine/display/group';
import { ItemRenderer } from '#engine/lists/itemRenderer';
import { List } from '#engine/lists/list';
import { TestStage } from '#engine/testStage';
import { sound } from '#framework/sound';
import { setGroupCostShow } from './costs/setGroupCostShow.ts';
import { align, findAncestor, getTargetLocalVec2, keepAnchorCenter } from './placing.ts';
import { itemTap, removeTap, tap, tapOnce } from './tap.ts';

let screen: TestStage;

beforeEach(async () => {
  screen = await TestStage.open();
});
afterEach(() => screen.close());

const put = (place: Partial<Box>, parent: Box = screen.stage.root) => parent.addChild(Object.assign(new Box(), place));

test('a control that is wired again, as at each visit to the stage, answers once', () => {
  const heard: string[] = [];
  const owner = { name: 'owner' };
  function handler(this: { name: string }) {
    heard.push(this.name);
  }
  const button = put({ width: 100, height: 100 });
  tap(button, handler, owner);
  tap(button, handler, owner);
  tap(button, handler, { name: 'other' });
  tapOnce(button, () => heard.push('once'));
  tap(undefined, handler, owner);
  screen.tap(50, 50);
  // `splice(0)` empties the list while handing it over, so the check after `removeTap` sees the
  // second tap alone. The same handler counts once for each owner.
  expect(heard.splice(0)).toEqual(['owner', 'other', 'once']);
  removeTap(button, handler, owner);
  screen.tap(50, 50);
  expect(heard).toEqual(['other']);
});

test('a tapped row sounds once, before anybody hears of it', () => {
  const heard: unknown[] = [];
  vi.spyOn(sound, 'play').mockImplementation((id) => void heard.push(id));
  class Row extends ItemRenderer {
    constructor() {
      super({ tag: 'skin', props: { width: 100, height: 40 } });
    }
  }
  const list = screen.stage.root.addChild(Object.assign(new List(), { itemRenderer: Row, data: ['a', 'b'] }));
  itemTap(list, ({ item }) => heard.push(item));
  itemTap(list, ({ itemIndex }) => heard.push(itemIndex));
  screen.frames(1);
  screen.tap(50, 60);
  // Rows are 40 high, so y 60 lands in the second. Two listeners hear of it, yet the sound comes
  // first and once.
  expect(heard).toEqual([200190, 'b', 1]);
});

test('a price is left out until somebody can show it', () => {
  const group = new Group();
  group.addChild(new Box());
  setGroupCostShow(group, [1, 2]);
  expect(group.children).toEqual([]);
});

test('points of one thing in another, whatever the scale of what holds them', () => {
  const parent = put({ x: 50, scaleX: 2, scaleY: 2 });
  const icon = put({ width: 20, height: 10, scaleX: 3 }, parent);
  const target = put({ x: 200, y: 100, width: 100, height: 40 });
  align(icon, target);
  // In the parent that middle is ((250 - 50) / 2, 120 / 2) = (100, 60); half the scaled icon, 30
  // by 5, comes off.
  expect([icon.x, icon.y]).toEqual([70, 55]); // (250, 120) is its middle
  align(icon, target, 0, 1);
  // 0 joins the left edges, 1 the lower ones: 140 / 2 - 10 = 60.
  expect([icon.x, icon.y]).toEqual([75, 60]);
  expect(getTargetLocalVec2(target, parent, 10, 20)).toMatchObject({ x: 80, y: 60 });
  expect([findAncestor(icon, Box), findAncestor(icon, ItemRenderer)]).toEqual([parent, null]);
  keepAnchorCenter(icon);
  icon.width = 60;
  screen.frames(1);
  expect([icon.anchorX, icon.anchorY]).toEqual([30, 5]);
});
