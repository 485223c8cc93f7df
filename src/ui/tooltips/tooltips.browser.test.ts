/*
 * Drives tooltips through a fake game: taps and frames go in, and the tooltips found on the scene,
 * fading or open, come out. The item rows and the player are set up anew for each test, with item
 * 2 made from item 1 and item 3 as equipment. Afterwards the scene is replaced and nothing that
 * was made meanwhile may still be alive.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Box } from '#engine/display/box';
import { describeLive, watchLive } from '#engine/live';
import { nameClass } from '#engine/registry';
import { clearTheme } from '#engine/skins/theme';
import { ITEM_CLASS } from '#framework/def/items';
import { director } from '#framework/director';
import { changeRow } from '#framework/fakeTables';
import { kuser, setUser } from '#framework/kuser';
import { table } from '#framework/table';
import { FakeGame, useSkins } from '../fakeGame.ts';
import { fakePlayer } from '../fakePlayer.ts';
import { tap } from '../tap.ts';
import { View } from '../view.ts';
import { HoverItem, hoverItem, openHeroDetail, TYPE_REWARD } from './hoverItem.ts';
import { setHover } from './setHover.ts';

const before = kuser;
let game: FakeGame;

beforeEach(async () => {
  await useSkins();
  game = await FakeGame.open();
  fakePlayer({}, {}, 12);
  changeRow('item', 1, { desc: 'coins' });
  changeRow('item', 2, { name: 'chest of gold', source: 1 });
  changeRow('item', 3, { class: ITEM_CLASS.EQUIP });
  watchLive(true);
});

afterEach(() => {
  director.changeScene(new View({}), true);
  game.frames(2);
  // The list is taken before watching ends, but compared last, so that a failure does not keep the
  // shared state from being restored.
  const left = describeLive();
  watchLive(false);
  openHeroDetail.fill();
  game.close();
  clearTheme();
  setUser(before);
  expect(left).toEqual([]);
});

/** A thing at that place that a tap explains. */
function thing(x: number, y: number, act: (target: Box) => unknown): Box {
  const box = Object.assign(new Box(), { x, y, width: 100, height: 100 });
  tap(box, () => act(box));
  return director.scene.baseView.addChild(box);
}

/**
 * A closed tooltip stays on the scene while it fades, so both states can be seen side by side.
 */
const open = () => director.scene.findViews(HoverItem).map(({ closed }) => (closed ? 'fading' : 'open'));

test('a tooltip outlives the tap that opened it, and goes with the next one, wherever that is', () => {
  thing(100, 600, (box) => hoverItem(box, 1));
  thing(100, 1000, (box) => hoverItem(box, 2));
  game.tap(150, 650);
  game.settle();
  expect(open()).toEqual(['open']);
  game.tap(150, 1050);
  game.frames(2);
  expect(open()).toEqual(['fading', 'open']);
  game.settle();
  expect(open()).toEqual(['open']);
  game.tap(700, 100);
  expect(open()).toEqual(['fading']);
  game.frames(22);
  expect(open()).toEqual([]);
});

test('left alone it fades after five seconds; a second one of the same moment leaves the first where it is', () => {
  // No frame runs between the two calls, so the first panel is not yet `ready` and `setHover`
  // leaves it open. From then on only the second is the current one; the first ends by its own
  // time.
  const target = thing(100, 600, () => {});
  setHover(target, new HoverItem(1));
  setHover(target, new HoverItem(1));
  // A frame is 20 ms: 249 of them are 4.98 seconds, and the three after that pass the five.
  game.frames(249);
  expect(open()).toEqual(['open', 'open']);
  game.frames(3);
  expect(open()).toEqual(['fading', 'fading']);
  game.frames(22);
  expect(open()).toEqual([]);
});

test('what is made from another item has its own name, and tells of that', () => {
  // A hidden count gives false instead of its text.
  const texts = ({ lbName, lbCount, lbDesc }: HoverItem) => [lbName.text, lbCount.visible && lbCount.text, lbDesc.text];
  const panels = [new HoverItem(2), new HoverItem(2, TYPE_REWARD)];
  expect(panels.map(texts)).toEqual([
    ['chest of gold', '拥有 12', 'coins'],
    ['chest of gold', false, 'coins'],
  ]);
  for (const panel of panels) panel.destroy();
});

test('heroes and equipment have screens of their own, and what does not exist has none', () => {
  const made = vi.fn();
  class PanelArmorDetails extends View {
    constructor(...args: unknown[]) {
      super({});
      made(...args);
    }
  }
  nameClass('hero2.PanelArmorDetails', PanelArmorDetails);
  // Id 1 now counts as a hero, 3 is equipment by its class, and -1 is no item: none of them may
  // leave a tooltip.
  openHeroDetail.fill((id) => id === 1);
  for (const id of [1, 3, -1]) hoverItem(null, id);
  game.frames(2);
  expect(open()).toEqual([]);
  const cdata = table.get('item', 3);
  const level = { enhanceLevel: 0, refineLevel: 0, breachLv: 0 };
  expect(made.mock.calls).toEqual([[null, { ...level, cid: 3, heroSid: '-1', cdata }]]);
  // An ordinary item does get its tooltip without a target, so the empty list above was not due to
  // the null.
  hoverItem(null, 2);
  game.frames(2);
  expect(open()).toEqual(['open']);
});
