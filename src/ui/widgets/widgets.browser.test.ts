/*
 * Puts widgets on the stage of a fake game and checks their sizes, colours, texts and movement.
 * Each test begins with the skins in use and a newly opened game, shows its boxes in the base view
 * and moves time on by frames rather than by waiting. What the tests change for all, such as the
 * language and the player, is put back afterwards. A test also fails when something it made is
 * still live after its boxes are destroyed.
 */
import { Rectangle, Texture } from 'pixi.js';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Box } from '#engine/display/box';
import { Group } from '#engine/display/group';
import { findTexture, type Image } from '#engine/display/image';
import { ItemRenderer } from '#engine/lists/itemRenderer';
import { describeLive, watchLive } from '#engine/live';
import { clearTheme } from '#engine/skins/theme';
import { director } from '#framework/director';
import { changeRow } from '#framework/fakeTables';
import { kuser, setUser } from '#framework/kuser';
import { pub } from '#framework/pub';
import { DataSource } from '#framework/values/dataSource';
import { FakeGame, useSkins } from '../fakeGame.ts';
import { fakePlayer } from '../fakePlayer.ts';
import { Backdrop } from './backdrop.ts';
import { BtnScale } from './btnScale.ts';
import { BtnUpgrade } from './btnUpgrade.ts';
import { BtnUpLevel } from './btnUpLevel.ts';
import { BtnVip } from './btnVip.ts';
import { RisingList } from './risingList.ts';
import { WgtLabelPass } from './wgtLabelPass.ts';
import { WidgetBossHp } from './widgetBossHp.ts';
import { WidgetHeroStar } from './widgetHeroStar.ts';
import { WidgetHeroStar2 } from './widgetHeroStar2.ts';

/**
 * Taken before any test runs, since the tests replace the player and the language.
 */
const before = kuser;
const { language } = pub;
let game: FakeGame;

beforeEach(async () => {
  await useSkins();
  game = await FakeGame.open();
  // The two rows from which prices take their colour: green for enough, red for too little.
  changeRow('font', 1030, { textColor: 0x00ff00 });
  changeRow('font', 1031, { textColor: 0xff0000 });
  watchLive(true);
});

afterEach(() => {
  // A copy is walked, because destroying a child takes it out of the list.
  for (const child of director.scene.baseView.children.slice()) child.destroy({ children: true });
  game.frames();
  // Has to be read before the watching ends.
  const left = describeLive();
  watchLive(false);
  game.close();
  clearTheme();
  findTexture.fill();
  pub.language = language;
  setUser(before);
  // Stands last, so that a failure here cannot keep the resets above from running.
  expect(left).toEqual([]);
});

const show = <B extends Box>(box: B): B => director.scene.baseView.addChild(box);

test('a button is a tenth larger than its picture, also when that comes late', () => {
  let arrive = (_: Texture) => {};
  // Keeps the callback instead of answering, so that the test decides when the picture arrives.
  findTexture.fill((_, done) => {
    arrive = done;
  });
  const button = Object.assign(show(new BtnScale()), { icon: 'icon' });
  const size = () => [button.width, button.height];
  expect(size()).toEqual([0, 0]);
  button.expectPicture(100, 120); // those beside it need not move then
  expect(size()).toEqual([111, 132]);
  // A tenth more than 80 by 64 is 88 by 70.4, and the height is expected as the next whole pixel,
  // 71. The real picture also overrides the size that was expected before.
  arrive(new Texture({ source: Texture.WHITE.source, orig: new Rectangle(0, 0, 80, 64) }));
  expect(size()).toEqual([88, 71]);
});

test('a price is red for as long as the player owns less', () => {
  const gold = new DataSource(4);
  const gems = new DataSource(0);
  const player = fakePlayer({});
  player.inventory.getItemClass = (id) => ({ cntSrc: id === 1 ? gold : gems }) as never;
  const upgrade = new BtnUpgrade();
  upgrade.setItemNeed(1, 5); // lists fill their rows before they show them
  const upLevel = new BtnUpLevel('BtnUpLevel');
  upLevel.setCost([1, 5]);
  show(upgrade);
  show(upLevel);
  const colors = () => [upgrade, upLevel].map(({ lbNum }) => lbNum.textColor);
  expect(colors()).toEqual([0xff0000, 0xff0000]);
  // Only the source changes: 5 owned against 5 needed is enough, and both labels have to follow
  // without another call.
  gold.value = 5;
  expect(colors()).toEqual([0x00ff00, 0x00ff00]);

  upgrade.setItemNeed(2, 1);
  // A ready text in place of a price stops the following, so the label stays green although the
  // gold then falls to 0.
  upLevel.setItem(1, '5/5');
  gold.value = 0;
  expect([colors(), upLevel.lbNum.text]).toEqual([[0xff0000, 0x00ff00], '5/5']);
  // Both buttons have let go of the gold, and just the upgrade button still watches the gems. A
  // forgotten binding would show here as a higher count.
  expect([gold.watchCount, gems.watchCount]).toEqual([0, 1]);
});

// With both levels set, `vip` wins over `nvip`: 3 and 7 read SV3.
test.each([
  ['zh_cn', { nvip: 7 }, 'V7'],
  ['zh_cn', { vip: 3, nvip: 7 }, 'SV3'],
  ['en', { vip: 3 }, 'P3'],
] as const)('in %s the VIP button of %o reads %s', (code, levels, text) => {
  pub.language = code;
  const player = fakePlayer(levels);
  player.vip = { upPrivilege: new DataSource(0), updateNvipCondition() {} } as never;
  const button = show(new BtnVip());
  expect(button.lbVip.text).toBe(text);
  // The button is already shown, so this checks that its text follows later changes too.
  player.remote.apply({ vip: 9 });
  expect(button.lbVip.text).toMatch(/P9|SV9/);
});

test('a countdown calls once, at zero; one that is taken back or away never does', () => {
  const done = vi.fn();
  const [label, cancelled, gone] = [1, 2, 3].map(() => show(new WgtLabelPass()));
  // All three share one callback, so the single call expected at the end can come from the first
  // label alone.
  for (const each of [label, cancelled, gone]) each.setTime(2, done);
  cancelled.cancel();
  gone.destroy();
  // Long enough for one tick but not for two: the label has gone from 2 to 1 and nothing has been
  // called.
  game.frames(51);
  expect([label.lb.text, done.mock.calls.length]).toEqual(['1秒后自动继续', 0]);
  // Runs well past zero, to show that the countdown stops there and does not call again.
  game.frames(150);
  expect([label.lb.text, done.mock.calls.length]).toEqual(['0秒后自动继续', 1]);
});

// For 70 of 100, three bars give 2.1: two are full and the uppermost shows a tenth. The result is
// compared exactly, so rounding errors of the division must not show. A maximum of 0 gives empty
// bars instead of a division by zero.
test.each([
  [250, 300, [100, 100, 50], 2.5],
  [70, 100, [100, 100, 10], 2.1],
  [100, 100, [100, 100, 100], 3],
  [0, 0, [0, 0, 0], 0],
])('%d of %d life fill the bars to %j', (current, max, widths, left) => {
  const bar = new WidgetBossHp(3, ['low'], ['a', 'b'], 'ground', { width: 100, height: 10 });
  expect(bar.setHp(current, max)).toBe(left);
  // The first child is the picture behind the bars.
  const [, ...bars] = bar.children as Image[];
  expect(bars.map(({ source }) => source)).toEqual(['low', 'a', 'b']);
  bars.forEach(({ clipRect }, i) => {
    expect(clipRect?.width).toBeCloseTo(widths[i]);
  });
});

test('stars stand in a row of five, and from the sixth on over the first ones', () => {
  const stars = show(new WidgetHeroStar());
  const places = (count: number) => {
    stars.setStar(count);
    return [stars.width, stars.height, ...stars.children.map(({ x }) => x)];
  };
  // The step is 41 - 2 = 39, so three stars are 117 wide. The height of 40 comes from the mode, at
  // the moment the row is added.
  expect(places(3)).toEqual([117, 40, 0, 39, 78]);
  // The width stops at 5 * 39 = 195; stars six and seven start again at 0 and 39.
  expect(places(7)).toEqual([195, 40, 0, 39, 78, 117, 156, 0, 39]);
  // Width and height, then ten stars: a count of 12 is cut to 10.
  expect(places(12)).toHaveLength(2 + 10);
});

test('a star drops on its own place, and whoever counts anew stops it', () => {
  const done = vi.fn();
  const stars = show(new WidgetHeroStar2());
  stars.setStar(6);
  const shown = [stars.gpStar0, stars.gpStar1].map((row) => row.children.filter(({ visible }) => visible).length);
  expect(shown).toEqual([5, 1]);
  stars.playStarAddAni(7, done);
  const { imgStar, gpStar1 } = stars;
  // The drop takes 600 ms and then waits 150. Here the star has landed but the wait still runs;
  // eight frames later it is over.
  game.frames(32);
  // the row stays in the middle with the one that comes
  expect([imgStar.x - imgStar.anchorX, imgStar.y - imgStar.anchorY]).toEqual([99, gpStar1.y]);
  expect([imgStar.scaleX, done.mock.calls.length]).toEqual([1, 0]);
  game.frames(8);
  expect(done).toHaveBeenCalledOnce();
  stars.playStarAni(7);
  // The count must differ from the 6 set before, as an equal one returns early and would leave the
  // glow on.
  stars.setStar(7);
  expect(imgStar.visible).toBe(false);
});

test('rows rise into their places, also when they are laid out or leave the stage on the way', () => {
  const ROW = 40;
  class Line extends ItemRenderer {
    override dataChanged(): void {
      Object.assign(this, { width: 100, height: ROW });
    }
  }
  // Three rows start 0, 40 and 80 ms after the list appears, so the third is surely still low
  // after four frames.
  const list = Object.assign(new RisingList(), { itemRenderer: Line, data: [1, 2, 3] });
  const places = () => list.rows.map(({ y, alpha }) => [y, alpha]);
  const rest = [0, ROW, 2 * ROW].map((y) => [y, 1]);
  show(list);
  game.frames(4);
  expect(places()[2][0]).toBeGreaterThan(2 * ROW);
  // Forces a layout in the middle of the rise. The shift has to be added again to the new places,
  // or the rows would end above them.
  list.invalidate();
  game.frames(30);
  expect(places()).toEqual(rest);
  list.removeFromParent();
  show(list);
  game.frames(4);
  // Leaves while rows are still half faded; they must be opaque at once, since no tween is left to
  // finish the fade.
  list.removeFromParent();
  expect(places().map(([, alpha]) => alpha)).toEqual([1, 1, 1]);
  show(list);
  game.frames(30);
  expect(places()).toEqual(rest);
});

test('a painted scene keeps its shape on a high stage, and reaches all edges on a wide one', () => {
  // At a height of 300 the shape asks for a width of 150. That is more than 100, so the scene
  // hangs over by 25 on each side. At 400 it is too narrow and gets stretched to the full width.
  const backdrop = Object.assign(show(new Backdrop()), { shape: 0.5, width: 100, height: 300 });
  const scene = backdrop.addChild(Object.assign(new Group(), { top: 0, bottom: 0, horizontalCenter: 0 }));
  game.frames();
  expect([scene.x, scene.width, scene.height]).toEqual([-25, 150, 300]);
  backdrop.width = 400;
  game.frames();
  expect([scene.x, scene.width]).toEqual([0, 400]);
});
