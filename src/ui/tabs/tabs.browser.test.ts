/*
 * Runs the tab bars and TabPageManager on a test stage, with small skins and a white texture in
 * place of pictures. Most tests build a panel with open or openABC, act on it through the manager
 * or by taps, and compare the selection or what the pages wrote into the shared list heard. That
 * list is emptied before each test. After each test the stage is cleared first, and then nothing
 * may be left alive.
 */
import { Texture } from 'pixi.js';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import { Component } from '#engine/display/component';
import { findTexture } from '#engine/display/image';
import type { ItemRenderer } from '#engine/lists/itemRenderer';
import { Scroller } from '#engine/lists/scroller';
import { TabBar } from '#engine/lists/tabBar';
import { ViewStack } from '#engine/lists/viewStack';
import { describeLive, watchLive } from '#engine/live';
import { addTheme, clearTheme } from '#engine/skins/theme';
import { TestStage } from '#engine/testStage';
import '#engine/text/label';
import { viewState } from '#framework/director/viewState';
import { DataSource } from '#framework/values/dataSource';
import { fakePlayer } from '../fakePlayer.ts';
import { checkIsOpen } from '../locks.ts';
import { View } from '../view.ts';
import { BtnTabIr } from './btnTabIr.ts';
import { ComTab } from './comTab.ts';
import { type TabClass, TabPageManager } from './tabPageManager.ts';
import { TabScroller } from './tabScroller.ts';

let screen: TestStage;
/** what happened to the pages, in order */
const heard: string[] = [];

beforeAll(async () => {
  screen = await TestStage.open();
  findTexture.fill((_, done) => done(Texture.WHITE));
  const image = (id: string) => ({ tag: 'image', id });
  // Tabs are 100 wide, which the numbers below rest on: a tap at x 150 hits the second tab, one at
  // 250 the third.
  const size = { width: 100, height: 40 };
  const tab = (label: string, ...images: string[]) => ({
    tag: 'skin',
    props: size,
    children: [{ tag: 'label', id: label }, ...images.map(image)],
  });
  addTheme({
    skins: {
      ComTab: tab('lbName', 'imDouble', 'imgLock', 'imDot'),
      Flat: tab('labelDisplay', 'imDot'),
      Round: tab('labelDisplay', 'imDot', 'imLock'),
    },
  });
});
afterAll(() => {
  screen.close();
  findTexture.fill();
  clearTheme();
});

beforeEach(() => {
  heard.length = 0;
  watchLive(true);
});
afterEach(() => {
  // Goes through a copy, since destroying a child changes the list of children. It has to come
  // before the check below, which would otherwise find the panel still alive.
  for (const child of [...screen.stage.root.children]) child.destroy({ children: true });
  expect(describeLive()).toEqual([]);
  watchLive(false);
  // The test of locks puts in its own answer, which must not reach the next test.
  checkIsOpen.fill();
});

/** A page that tells what is done to it. */
const page = (name: string): TabClass =>
  class extends Component {
    constructor(...args: unknown[]) {
      super();
      // Arguments are written as JSON, so a page without initial data shows as B([null]).
      heard.push(`${name}(${JSON.stringify(args)})`);
    }
    /**
     * Tells the width at the time of the call: 300 shows that the page was fitted to the view
     * stack before onResize.
     */
    onResize = () => heard.push(`${name} ${this.width}`);
    onSelect = () => heard.push(`+${name}`);
    unSelect = () => heard.push(`-${name}`);
  };

/** A panel with the tabs A, B and C, none of which is selected yet. */
function open(scrollerWidth = 400, window = new Scroller()) {
  const view = Object.assign(new View({}), { left: 0, top: 0 });
  const scroller = Object.assign(window, { horizontal: true, vertical: false, width: scrollerWidth });
  const bar = Object.assign(new TabBar(), { itemRenderer: ComTab });
  const stack = new ViewStack();
  // Sized before any page is made, so that makePage takes these numbers instead of tying the page
  // to the edges.
  stack.setSize(300, 200);
  scroller.addChild(bar);
  view.addChild(scroller, stack);
  screen.stage.root.addChild(view);
  const tabs = new TabPageManager(bar, stack);
  const add = (name: string, data: object = {}, ...more: [selectNow?: boolean, before?: () => boolean]) =>
    tabs.addTabPage({ name, ...data }, page(name), ...more);
  return { view, scroller, bar, stack, tabs, add };
}

function openABC() {
  const panel = open();
  for (const name of 'ABC') panel.add(name);
  // Selects nothing yet: the selected position is -1, which is below 3, so it is kept, and
  // onSelect(-1) finds no tab.
  panel.tabs.validNow();
  return panel;
}

/**
 * Gives the selected tab's name, its position in the manager and the position lit in the bar; the
 * last two must agree.
 */
const selected = ({ tabs, bar }: ReturnType<typeof open>) => {
  screen.frames(1);
  return [(tabs.selectedData as { name?: string } | undefined)?.name, tabs.selectedIndex, bar.selectedIndex];
};

test('a page is made when its tab is first selected, and stays', () => {
  fakePlayer({});
  const { tabs, stack, view } = openABC();
  expect([heard, tabs.selectedIndex, stack.children.length]).toEqual([[], -1, 3]);
  // The last 1 leaves no trace, because that position is selected already. On a change the old
  // page hears unSelect before the new one is made, so -B stands before A([null]).
  for (const index of [1, 0, 1, 1]) tabs.onSelectTab(index);
  expect(heard).toEqual(['B([null])', 'B 300', '+B', '-B', 'A([null])', 'A 300', '+A', '-A', '+B']);
  expect([stack.selectedIndex, viewState(view)]).toEqual([1, 1]);
  // Makes page C without selecting it. The second call can then give it without the create flag,
  // and index 7 has no tab.
  const made = tabs.getTabView(2, true);
  expect([made?.parent, tabs.getTabView(2), tabs.getTabView(7)]).toEqual([stack.children[2], made, null]);
});

test('a tap selects a tab, and validation selects it once more', () => {
  fakePlayer({});
  const panel = openABC();
  screen.frames(1);
  screen.tap(150, 20);
  expect(selected(panel)).toEqual(['B', 1, 1]);
  heard.length = 0;
  panel.tabs.validNow();
  // validNow forgets the selected position before it selects again, so B is not passed over as
  // unchanged. Its page is kept, hence no second B([null]).
  expect(heard).toEqual(['-B', '+B']);
});

// The position is kept, not the tab. With C selected at 2, hiding A leaves B and C; 2 is past the
// end, so position 0 gives B. With B selected at 1, hiding B puts C at 1.
test.each<[selected: number, hidden: number, next: string]>([
  [2, 0, 'B'],
  [1, 1, 'C'],
  [2, 2, 'A'],
  [0, 2, 'A'],
])('with tab %i selected, hiding tab %i selects %s', (index, hidden, next) => {
  fakePlayer({});
  const panel = openABC();
  panel.tabs.onSelectTab(index);
  panel.tabs.hideTabView(hidden);
  expect(selected(panel)[0]).toBe(next);
  expect([panel.tabs.getIndexOfTab(hidden), panel.tabs.length, panel.tabs.getDataListLength()]).toEqual([-1, 3, 2]);
  // A hidden tab has position -1, so this call changes nothing.
  panel.tabs.onSelectTab(hidden);
  expect(selected(panel)[0]).toBe(next);
});

test('locks and refusals leave the selection and its light where they were', () => {
  fakePlayer({});
  const asked: unknown[] = [];
  checkIsOpen.fill((key, toast) => {
    asked.push([key, toast]);
    return false;
  });
  const panel = open();
  panel.add('A');
  panel.add('B', { open: 'b' });
  // C is to be selected at once but refuses. As nothing is selected yet and its position is not 0,
  // the manager turns to the first tab.
  panel.add('C', {}, true, () => false);
  panel.tabs.validNow();
  expect(selected(panel)).toEqual(['A', 0, 0]); // the first one in place of a refused one
  // B is locked, so the manager sets the bar back to position 0. The tap on C below ends the same
  // way, through beforeSelect.
  screen.tap(150, 20);
  expect(selected(panel)).toEqual(['A', 0, 0]);
  screen.tap(250, 20);
  expect(selected(panel)).toEqual(['A', 0, 0]);
  // Only B names a key, and it is asked for once, at the tap; validation does not ask about tabs
  // it doesn't select.
  expect(asked).toEqual([['b', true]]);
});

test('another set of tabs begins with its first one', () => {
  fakePlayer({});
  const panel = openABC();
  panel.tabs.onSelectTab(2);
  // Sets the selected position to 0, not -1, so the next validation selects D unasked, unlike in a
  // new manager.
  panel.tabs.clear();
  panel.add('D');
  panel.add('E');
  panel.tabs.validNow();
  expect(selected(panel)).toEqual(['D', 0, 0]);
  expect(panel.stack.children).toHaveLength(2);
});

test('page classes get their arguments', () => {
  const { tabs } = open();
  // An array is spread into the arguments, a single value becomes the only one, and undefined
  // becomes null.
  for (const data of [[1, 2], 'x', undefined]) tabs.addTabPage({}, page('P'), false, null, data);
  for (const index of [0, 1, 2]) tabs.getTabView(index, true);
  // Leaves out the lines that onResize writes, which have no bracket.
  expect(heard.filter((line) => line.includes('('))).toEqual(['P([1,2])', 'P(["x"])', 'P([null])']);
});

test('a scrolled bar stays where it is, as far as its tabs reach', () => {
  fakePlayer({});
  const { scroller, tabs } = open(150);
  for (const name of 'ABCD') tabs.addTabPage({ name }, page(name));
  tabs.validNow();
  screen.frames(1);
  // The far end: four tabs take 400 and 150 of it is in sight. Each hidden tab takes 100 off, so
  // the ends are 150, 50 and then 0, as two tabs need no scrolling but one is left.
  scroller.scrollH = 250;
  const positions = [3, 2, 1].map((index) => {
    tabs.hideTabView(index);
    screen.frames(1);
    return scroller.scrollH;
  });
  // Two tabs reach 50 beyond the view again, but the bar stays at 0.
  tabs.showTabView(1);
  screen.frames(1);
  expect([...positions, scroller.scrollH]).toEqual([150, 50, 0, 0]);
});

test('marks of a tab follow their sources while it is on the stage', () => {
  // Within this test, open is a source and not the function that builds a panel.
  const [open, news] = [new DataSource(0), new DataSource(0)];
  const own = new DataSource(false);
  fakePlayer({}, { open: { shop: open }, redot: { shop: news } });
  const bar = Object.assign(new TabBar(), { itemRenderer: ComTab });
  // The first tab has two sources for its dot; the second has none and shows its dot by the plain
  // value 1.
  bar.data = [
    { name: 'Two\nlines', open: 'shop', redot: 'shop', redotSrc: own },
    { name: 'B', redotValue: 1 },
  ];
  screen.stage.root.addChild(bar);
  screen.frames(1);
  const [first, second] = bar.rows as ItemRenderer[] as ComTab[];
  const shown = () => [first.imgLock.visible, first.imDot.visible];
  expect([first.lbName.text, ...shown(), second.imgLock.visible, second.imDot.visible]).toEqual([
    'Two\nlines',
    true,
    false,
    false,
    true,
  ]);
  // The lock shows while its source is false, so 1 hides it; the dot shows while its source is
  // true.
  open.value = 1;
  news.value = 4;
  expect(shown()).toEqual([false, true]);
  // It starts as false, so it goes to true first to make the return a change. Having changed last,
  // it hides the dot although news is still 4.
  own.value = true;
  own.value = false;
  expect(shown()).toEqual([false, false]);
  bar.removeFromParent();
  // Off the stage no source may still be watched by the tab.
  expect([open.watchCount, news.watchCount, own.watchCount]).toEqual([0, 0, 0]);
});

test('a tab looks as its data says, and as the list says where that says nothing', () => {
  const bar = Object.assign(new TabBar(), { itemRenderer: BtnTabIr, itemSkin: 'Flat' });
  const show = (...data: object[]) => {
    bar.data = data;
    screen.frames(1);
    return (bar.rows as ItemRenderer[] as BtnTabIr[]).map((tab) => [
      tab.skin,
      tab.currentState,
      tab.labelDisplay?.text,
    ]);
  };
  screen.stage.root.addChild(bar);
  expect(show({ text: 'a', skin: 'Round', select: true })).toEqual([['Round', 'selected', 'a']]);
  // Without a skin in its data the tab takes the one from the list, not Round from the data
  // before.
  expect(show({ text: 'b' })).toEqual([['Flat', 'normal', 'b']]);
  // Black is 0, so this fails if a colour is tested for being truthy instead of undefined.
  show({ select: true, selectColor: 0x000000 });
  expect((bar.rows[0] as BtnTabIr).labelDisplay?.textColor).toBe(0x000000);
});

test('a tab that is cut off comes into sight when it is tapped, clear of the arrows', () => {
  fakePlayer({});
  const { scroller, bar, tabs, add } = open(250, new TabScroller());
  for (const name of 'ABCDE') add(name);
  tabs.validNow();
  screen.frames(2);
  const positions = [0, 2, 1, 4, 3, 0].map((index) => {
    bar.tapItem(index);
    screen.frames(1);
    return scroller.scrollH;
  });
  // Five tabs take 500, so scrolling ends at 250. Tab 2 lies at 200 to 300 and needs 48 for the
  // arrow: 300 + 48 - 250 = 98. Tab 1 needs 100 - 48 = 52. Tab 4 would need 298 and is held to
  // 250, where tab 3 is already clear.
  expect(positions).toEqual([0, 98, 52, 250, 250, 0]);
});
