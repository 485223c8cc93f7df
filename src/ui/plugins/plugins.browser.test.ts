import { Texture } from 'pixi.js';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import { Box } from '#engine/display/box';
import { BreathingImage } from '#engine/display/breathingImage';
import { findTexture, Image } from '#engine/display/image';
import { Scroller } from '#engine/lists/scroller';
import { describeLive, watchLive } from '#engine/live';
import { addTheme, clearTheme } from '#engine/skins/theme';
import { TestStage } from '#engine/testStage';
import { Label } from '#engine/text/label';
import { getServerTime } from '#framework/time/serverTime';
import { DataSource } from '#framework/values/dataSource';
import { CircleLight } from './circleLight.ts';
import { DiscountTag } from './discountTag.ts';
import { DownTime } from './downTime.ts';
import { DownTimeForever } from './downTimeForever.ts';
import { EntryHover } from './entryHover.ts';
import { PageSlide } from './pageSlide.ts';
import { getPlugin } from './plugin.ts';
import { Redot } from './redot.ts';
import { ToggleDisplay } from './toggleDisplay.ts';

let screen: TestStage;

beforeAll(async () => {
  screen = await TestStage.open();
  findTexture.fill((_, done) => done(Texture.WHITE));
  const text = { tag: 'label', id: 'lbText' };
  addTheme({ skins: { WidgetEntryHover: { tag: 'skin', children: [text] } } });
});
afterAll(() => {
  screen.close();
  findTexture.fill();
  clearTheme();
});

beforeEach(() => {
  watchLive(true);
});
afterEach(() => {
  for (const child of [...screen.stage.root.children]) child.destroy({ children: true });
  expect(describeLive()).toEqual([]);
  watchLive(false);
});

const add = (box = new Box()) => {
  box.setSize(100, 100);
  return screen.stage.root.addChild(box);
};

/** What is to be seen on a host: the texts, and a dot or picture by its class. */
function seen(host: Box): unknown[] {
  return host.children.flatMap((child) => {
    if (!child.visible || !(child instanceof Box)) return [];
    if (child instanceof Label) return child.text;
    if (child instanceof BreathingImage) return 'dot';
    return child instanceof Image ? [child.source] : seen(child).filter((part) => !String(part).endsWith('_png'));
  });
}

test.each<[type: number, value: number | boolean | null, shown: unknown[]]>([
  [Redot.TYPE_DOT, -1, ['dot']],
  [Redot.TYPE_DOT, true, ['dot']],
  [Redot.TYPE_DOT, 5, ['dot']],
  [Redot.TYPE_DOT, null, []],
  [Redot.TYPE_DOT_NUM, 150, ['99+']],
  [Redot.TYPE_DOT_NUM, 99, ['99']],
  [Redot.TYPE_DOT_NUM, -1, ['dot']],
  [Redot.TYPE_DOT_NUM, 0, []],
])('a red dot of type %i that gets %o shows %o, also when it comes from a number', (type, value, shown) => {
  const host = add();
  const dot = new Redot(0, 0, type);
  dot.install(host);
  dot.value = 7;
  dot.value = value;
  expect(seen(host)).toEqual(shown);
});

test('a red dot moves from cell to cell, and shows what it was given on the way', () => {
  const [first, second] = [add(), add()];
  const dot = new Redot();
  dot.install(first);
  dot.show = true;
  dot.uninstall();
  expect([seen(first), dot.value]).toEqual([[], 0]);
  dot.show = true;
  dot.install(second);
  expect([seen(first), seen(second)]).toEqual([[], ['dot']]);
});

test('a host that leaves the stage keeps its red dot and follows the source no more', () => {
  const host = add();
  const news = new DataSource(0);
  const dot = new Redot();
  dot.install(host);
  dot.bindHost(news);
  news.value = 1;
  host.removeFromParent();
  news.value = 0;
  expect([dot.show, news.watchCount]).toEqual([true, 0]);
});

/** What is seen after each of so many seconds. */
function seconds(count: number, host: Box): unknown[] {
  return Array.from({ length: count }, () => {
    screen.frames(50);
    return seen(host)[0];
  });
}

test('a countdown goes for good when a second or less is left', () => {
  const host = add();
  new DownTime(getServerTime() + 3001, true, String).install(host);
  expect(seen(host)).toEqual([]);
  expect(seconds(3, host)).toEqual(['2001', '1001', undefined]);
  expect(getPlugin(host, DownTime)).toBeUndefined();
});

test('a countdown to a moving end hides and comes back, until its host leaves the stage', () => {
  const host = add();
  const end = new DataSource(getServerTime() + 2001);
  new DownTimeForever(end, true, String).install(host);
  expect(seconds(2, host)).toEqual(['1001', undefined]);
  end.value += 2000;
  expect(seconds(2, host)).toEqual(['1001', undefined]);
  end.value += 9000;
  host.removeFromParent();
  screen.stage.root.addChild(host);
  expect(seconds(1, host)).toEqual([undefined]);
});

test('a discount shows the badge of the tenths that are paid', () => {
  const host = add();
  const discount = new DataSource<unknown>(1);
  const tag = new DiscountTag(4, 0, 0);
  tag.install(host);
  tag.showBindWithDs(new DataSource('true'));
  tag.discountBindWithDs(discount);
  const digits = [5, 1, 2.3, 0, 10, 'none', 0.7 * 10].map((value) => {
    discount.value = value;
    return Number(/2_(\d)_0/.exec(String(seen(host)[0]))?.[1]);
  });
  expect(digits).toEqual([5, 1, 3, 3, 3, 3, 7]);
  tag.uninstall();
  expect([seen(host), discount.watchCount]).toEqual([[], 0]);
});

test('a light that is switched off and on again is one light', () => {
  const host = add();
  const light = new CircleLight();
  light.install(host);
  light.show = false;
  expect(host.children).toHaveLength(0);
  for (const on of [true, false, true]) light.show = on;
  expect([host.children.length, host.children[0].visible]).toEqual([1, true]);
});

test('a hint shows while there is a text', () => {
  const host = add();
  const hint = new DataSource<string | null>(null);
  const hover = new EntryHover();
  hover.install(host);
  hover.showBindDs(hint, null, [10, -20]);
  const texts = ['new hero', null, 'new chest'].map((text) => {
    hint.value = text;
    return seen(host)[0];
  });
  expect(texts).toEqual(['new hero', undefined, 'new chest']);
});

test('a part is taken out of its parent and put back on top', () => {
  const [first] = [add(), add()];
  const toggle = new ToggleDisplay();
  toggle.install(first);
  toggle.show = false;
  expect([first.parent, toggle.show]).toEqual([null, false]);
  toggle.show = true;
  expect(screen.stage.root.children.at(-1)).toBe(first);
});

test.each<[page: number, to: number, turned: number]>([
  [1, 401 + 80, 2],
  [1, 399 + 80, 1],
  [1, 319, 0],
  [3, 1200, 3],
])('from page %i, a drag that ends at %i turns to page %i', (page, position, turned) => {
  const scroller = Object.assign(new Scroller(), { horizontal: true, vertical: false });
  scroller.setSize(400, 100);
  const content = new Box();
  content.setSize(1600, 100);
  scroller.addChild(content);
  screen.stage.root.addChild(scroller);
  const pages = new PageSlide();
  pages.install(scroller);
  screen.frames(1);
  pages.initMaxPage();
  const turns: number[] = [];
  pages.setTurnCallback((to) => turns.push(to));
  pages.toPage(page);
  scroller.scrollH = position;
  scroller.emit('dragEnd');
  screen.frames(60);
  expect([scroller.scrollH, turns]).toEqual([turned * 400, [turned]]);
});
