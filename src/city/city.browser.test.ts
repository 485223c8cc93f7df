/*
 * Plays the city in a real browser, with fingers and frames driven by hand, and checks what a
 * player would see as well as what it costs. One fake world is opened for all the tests; each
 * enters the city with the level it needs, and afterEach leaves it again. Helpers turn scene
 * pixels into touches and draw frames until a condition holds, so a test need not know how long an
 * animation takes. Some tests measure draw calls or leftovers; the others follow scrolling,
 * buildings, bars, screen sizes and the announcements of new features.
 */
import type { Container } from 'pixi.js';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { orderIds } from '#content/tables/recruitTasks';
import { clock } from '#engine/clock';
import { type Box, layOutAll } from '#engine/display/box';
import { countLive, watchLive } from '#engine/live';
import { resources } from '#engine/resources/resources';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { Armature } from '#ui/animation/armature';
import { findEntry } from '#ui/entries/setEntry';
import type { FakeGame } from '#ui/fakeGame';
import { ScaleMode } from '#ui/layers';
import { WidgetToast } from '#ui/messages/toast';
import { View } from '#ui/view';
import { wholeCity } from './city.samples.ts';
import { FakeCity } from './fakeCity.ts';
import { LevelUpAnim } from './levelUp/levelUpAnim.ts';
import { ActivityUnlockManager } from './unlock/activityUnlockManager.ts';
import { PanelActivityUnlock } from './unlock/panelActivityUnlock.ts';
import { PanelUnlock } from './unlock/panelUnlock.ts';
import { getUnlockTx } from './unlock/rules.ts';

let world: FakeCity;
let game: FakeGame;

beforeAll(async () => {
  world = await FakeCity.open();
  game = world.game;
});

afterEach(() => {
  // Switched off here and not in the test that switches it on, so that it ends even when that test
  // fails.
  watchLive(false);
  world.leave();
});

afterAll(() => world.close());

/** In the city, where nothing can be tapped, and in pixels of the scene. */
const SKY = { x: 400, y: 330 };

/** Pulls the city, and lets go when it has come to rest. */
function pull(way: number, { x, y } = SKY): void {
  // The touches of game.screen are in screen points, half as large in number as scene pixels: a
  // pull of 100 moves the finger by 50.
  game.screen.drag(x / 2, y / 2, (x + way) / 2, y / 2);
}

/** Throws the city. */
function fling(from: number, to: number): void {
  game.screen.press(from / 2, SKY.y / 2);
  // Three steps and then an immediate lift, so the finger is still moving when it lets go and the
  // city runs on.
  game.screen.moveTo(to / 2, SKY.y / 2, 3);
  game.screen.lift();
}

const middleOf = (box: Box) => {
  // The bounds are in scene pixels, which game.tap takes as they are, while game.screen needs them
  // halved.
  const { x, y, width, height } = director.getTransformedBounds(box);
  return { x: x + width / 2, y: y + height / 2 };
};

const tapOn = (box: Box) => {
  const { x, y } = middleOf(box);
  game.tap(x, y);
  game.frames(2);
};

/** Draws frames until this is so. */
function until(isSo: () => boolean): void {
  // Gives up after 400 frames. The expect below then fails the test, instead of letting it go on
  // from a wrong state.
  for (let i = 0; i < 400 && !isSo(); i++) game.frames();
  expect(isSo()).toBe(true);
}

/** The view of this class, when it has come on top. */
function untilTop<V extends View>(Class: new (...args: never[]) => V): V {
  until(() => director.scene.topView instanceof Class);
  return director.scene.topView as V;
}

/** Everything on the stage, every texture on the graphics card, and whatever somebody has to give back. */
function countAll(): Record<string, number> {
  // Each box counts as 1 plus all that is below it, hidden ones included.
  const count = (box: Container): number => box.children.reduce((sum, child) => sum + count(child), 1);
  const { root, renderer } = game.screen.stage;
  return { objects: count(root), textures: renderer.texture.managedTextures.filter(Boolean).length, ...countLive() };
}

test('the idle city lays nothing out, draws no text anew and takes few draw calls', async () => {
  await world.enter();
  await wholeCity();
  await world.settle();
  const { gl } = game.screen.stage.renderer;
  // Counted at the WebGL calls themselves: drawElements for drawing, the two others for textures
  // sent to the graphics card, which is what a text drawn anew would cause.
  const [draws, ...uploads] = (['drawElements', 'texImage2D', 'texSubImage2D'] as const).map((name) =>
    vi.spyOn(gl, name),
  );
  const frames = 100;
  let layouts = 0;
  for (let i = 0; i < frames; i++) {
    game.frames();
    clock.advance();
    // Layout is run once more after each frame, and its sum has to stay 0, so nothing may ask for
    // a new layout while the city idles.
    layouts += layOutAll();
  }
  expect([layouts, ...uploads.map(({ mock }) => mock.calls.length)]).toEqual([0, 0, 0]);
  // An average over the 100 frames: up to 6000 calls in all will pass.
  expect(draws.mock.calls.length / frames).toBeLessThanOrEqual(60);
  // The renderer is shared with the later tests, so the spies must not stay on it.
  for (const spy of [draws, ...uploads]) spy.mockRestore();
});

test('a drag across the whole city leaves nothing behind', async () => {
  // Switched on before the city is entered, so that what it creates on the way in is watched too.
  watchLive(true);
  const { widgetMainTower: tower } = await world.enter();
  // One round goes to the left end and back to the right one. Each count is thus taken in the same
  // place and can be compared with the others.
  const cross = () => {
    fling(160, 790);
    until(() => tower.scrollerH === 0);
    fling(540, 10);
    until(() => tower.scrollerH === tower._maxH);
    until(() => !tower.gpBack.children.some((child) => child instanceof Armature)); // the birds have passed
    return countAll();
  };
  // what begins or ends by itself meanwhile, such as music, does not grow each time
  const counts = Array.from({ length: 4 }, cross);
  // A kind counts as growing only if it rose in each of the three later rounds: 10, 11, 12, 13
  // does, while 10, 12, 12, 13 does not. One that was missing in the round before counts as 0
  // there.
  const grows = (kind: string) => counts.every((count, i) => !i || count[kind] > (counts[i - 1][kind] ?? 0));
  expect(Object.keys(counts[3]).filter(grows)).toEqual([]);
});

test('the city follows the finger by half, by a tenth beyond its ends, and comes back', async () => {
  const city = await world.enter();
  const { widgetMainTower: tower } = city;
  expect(tower.scrollerH).toBe(tower._maxH - 120);
  pull(100);
  // A pull of 100 to the right moves the city by half of it, from 120 before the end to 170.
  expect(tower.scrollerH).toBe(tower._maxH - 170);
  tower.scrollerH = tower._maxH;
  game.screen.press(300, 165);
  game.screen.moveTo(250, 165);
  // The finger goes 100 scene pixels in five steps of 20. The first still counts by half, which
  // gives 10, and the other 80 by a tenth, which gives 8: together 18.
  expect(tower.scrollerH).toBeCloseTo(tower._maxH + 18); // the first of five steps began within the ends
  game.screen.lift();
  game.frames(25);
  expect(tower.scrollerH).toBe(tower._maxH);
});

test('a building opens its feature, unless the touch was a drag; a locked one says what it needs', async () => {
  const city = await world.enter(5);
  kuser.remote.receive({ aquest: Object.fromEntries(orderIds.map((id) => [id, [-1]])) }); // their button lies above it
  const opened: string[] = [];
  for (const event of ['openMail', def.OPEN_STORE]) addEventListener(event, () => opened.push(event));
  const { widgetMainTower: tower } = city;
  const { gpBuilding10: post, gpBuilding6: market } = tower.tags;
  tapOn(post.gpClick);
  expect(opened).toEqual(['openMail']);
  // Only one of the two pulls opens the mail, so the limit between a touch and a drag lies
  // somewhere from 80 to 120 scene pixels.
  for (const way of [80, 120]) pull(way, middleOf(post.gpClick));
  expect(opened).toEqual(['openMail', 'openMail']);

  tower.onFixScroller('gpBuilding6/gpIcon');
  await world.settle();
  // Scrolling to a building brings it to the middle of the scene, within half a pixel of 400.
  expect(middleOf(market).x).toBeCloseTo(400, 0);
  tapOn(market.gpClick);
  // The locked market sends no event, so the number stays at 2 and a toast names what is required.
  expect(opened).toHaveLength(2);
  const toasts = director.scene.findViews(WidgetToast).map(({ lbText }) => lbText.text);
  expect(toasts).toEqual([`[集市]${getUnlockTx(def.OpenKey.Shop)}`]);
  expect([post.imIcon.visible, market.gpIcon.visible]).toEqual([true, false]);
});

test('the scenery of the next stage is there before the player goes to it', async () => {
  await world.enter();
  expect(resources.get('GQ-map001_1_png')).toBeDefined();
});

test('the bars follow the view on top, and a tab that is locked is not selected', async () => {
  const city = await world.enter(16);
  const { widgetBottom: bottom, widgetHead: head } = city;
  // In this order: the main buttons, the back button, the head, and the chosen tab.
  const look = () => [bottom.gpMain.visible, bottom.gpBack.visible, head.visible, bottom.tabbars.selectedIndex];
  expect(look()).toEqual([true, false, false, 0]);
  tapOn(bottom.tabbars.rendererAt(5) as Box);
  expect(look()).toEqual([true, false, false, 0]);

  const screen = new View({ scaleMode: ScaleMode.FULL_SCREEN, title: 'hero', sound: 0 });
  director.scene.push(screen);
  game.frames(3);
  expect(look()).toEqual([false, true, true, 0]);
  // The items of the head are shown by being attached and hidden by being taken out, so the test
  // looks at their parent and not at visible.
  expect([head.imTitle.source, !!head.gpItem1.parent, !!head.gpItem2.parent]).toEqual(['biaoti-YX', true, true]);
  expect(head.btnRechagre.visible).toBe(false); // nothing answers it here
  // A new title on the open view is enough to change the picture and take out the second item; no
  // other view has to come on top.
  screen.setTitle('tournamentGem');
  expect([head.imTitle.source, !!head.gpItem1.parent, !!head.gpItem2.parent]).toEqual(['JBX-BaoSQD-TPWR', true, false]);
  tapOn(bottom.bnClose);
  game.frames(3);
  expect(look()).toEqual([true, false, false, 0]);
});

test('a tablet shows more of the city at once, and no sign of it under a bar', async () => {
  const city = await world.enter();
  game.resize(410, 590);
  game.frames(3);
  const bar = director.getTransformedBounds(city.widgetBottom);
  // The bar has to span the full 800 of the scene's width and end at its lower edge, whatever the
  // shape of the screen.
  expect([bar.x, Math.round(bar.width), Math.round(bar.bottom)]).toEqual([0, 800, Math.round(director.height)]);
  for (const { gpIcon } of Object.values(city.widgetMainTower.tags)) {
    expect(director.getTransformedBounds(gpIcon).bottom).toBeLessThan(bar.top);
  }
  city.onFixScroller('gpBuilding16');
  game.frames(3);
  const harbour = director.getTransformedBounds(city.widgetMainTower.tags.gpBuilding16);
  // Both edges have to lie inside the view, so the whole building is seen and not just its middle.
  expect([harbour.left > 0, harbour.right < 800]).toEqual([true, true]);
});

test.each([
  ['a phone', 360, 640],
  ['a high phone', 390, 844],
  ['a tablet', 820, 1180],
])('on %s every sign can be read, with all buttons there', async (_, width, height) => {
  // Resized before entering, so that the city is built for this screen from the start.
  game.resize(width, height);
  await world.enter(99);
  const city = await wholeCity();
  await world.settle();
  const strips = [city.gpTop0, city.gpTop1, city.gpTop2, city.gpTop3, city.gpTopLeft, city.gpBottomLeft];
  const buttons = [...strips, city.gpBottomRight].flatMap(({ children }) => children as Box[]);
  const above = [...buttons, city.widgetTitleBtn, city.gpChat, city.widgetQuest, city.wut, city.btnVip];
  // Measured once, before the scrolling, as these lie above the city and do not move with it.
  const places = above.map((box) => director.getTransformedBounds(box));
  const { widgetMainTower: tower } = city;
  // Keeps the buildings whose sign can never be read. The city is scrolled in steps of 20, and a
  // building drops out at the first position where its sign is fully within the width and touches
  // none of the buttons.
  const hidden = Object.entries(tower.tags).filter(([, { gpIcon }]) => {
    for (let at = 0; at <= tower._maxH; at += 20) {
      tower.scrollerH = at;
      const sign = director.getTransformedBounds(gpIcon);
      const isSeen = sign.left >= 0 && sign.right <= director.width;
      if (isSeen && !places.some((place) => place.intersects(sign))) return false;
    }
    return true;
  });
  // Without buttons nothing could cover a sign and the check below would prove little, so at least
  // ten have to be there.
  expect(buttons.length).toBeGreaterThan(9);
  expect(hidden.map(([name]) => name)).toEqual([]);
});

test('a new level is announced, then the feature it opens, which flies to its building', async () => {
  const city = await world.enter(4, {});
  const { gpBuilding10: post } = city.widgetMainTower.tags;
  // At level 4 the hint names the post as the feature to come, and the building still has its
  // lock.
  expect([city.wut.lb_title.text, post.gpLock.visible]).toEqual(['驿站', true]);
  kuser.remote.apply({ level: 5 });
  const level = untilTop(LevelUpAnim);
  expect(level.blLevel.text).toBe('5');
  game.frames(100);
  game.tap(SKY.x, SKY.y);

  const panel = untilTop(PanelUnlock);
  tapOn(panel.gp_all); // too early
  game.frames(40);
  // The early tap was swallowed: 40 frames later nothing has begun to fly. A tap after 60 more
  // frames is accepted.
  expect(panel.playing).toBe(false);
  game.frames(60);
  tapOn(panel.gp_all);
  expect(panel.playing).toBe(true);
  game.frames(40);
  expect(director.scene.topView === city).toBe(true);
  // The lock goes and the building's icon appears only with the end of the flight, when the panel
  // has already made way for the city.
  expect([kuser.unlock.playing, post.gpLock.visible, post.imIcon.visible]).toEqual([false, false, true]);
  expect(city.wut.lb_title.text).toBe('观星台');
});

test('a level that no row tells of is announced too, and closes', async () => {
  const city = await world.enter();
  const panel = new LevelUpAnim(999);
  director.scene.push(panel);
  game.frames(100);
  // With no row for level 999 the number is still shown, and the part for its item is hidden.
  expect([panel.blLevel.text, panel.wgtItem.visible]).toEqual(['999', false]);
  game.tap(SKY.x, SKY.y);
  until(() => director.scene.topView === city);
});

test('new entry buttons are announced once, and stay away until their icons have flown to them', async () => {
  await world.enter();
  const city = await wholeCity(); // its buttons are there
  const row = { ...table.getFromGroup('entry', 'topMain', 3), level: 10 };
  // Answers a single call, so the manager is built knowing just this one row. Restored right
  // after, so that all later lookups see the real table.
  const rows = vi.spyOn(table, 'getGroup').mockReturnValueOnce({ 1: row });
  const manager = new ActivityUnlockManager();
  rows.mockRestore();
  // The manager looks for something to announce when the view on top changes; here that is
  // reported by hand.
  dispatchEvent(def.TOP_VIEW_CHANGE);
  const panel = untilTop(PanelActivityUnlock);
  const button = findEntry(city.gpTop1, 'id', 3);
  expect([panel.lbTitle.text, button?.visible]).toEqual(['10级开放', false]);
  until(() => director.scene.topView === city);
  // The button has to stay away even after the panel has closed, as the icon is still on its way
  // to it.
  expect(button?.visible).toBe(false);
  until(() => button?.visible === true);
  // Once announced, the row is gone from the manager and the level is noted in the stored data.
  expect([manager.rows.size, kuser.getData('actUnlock10')]).toEqual([0, 1]);
});
