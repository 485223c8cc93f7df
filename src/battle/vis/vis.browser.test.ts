/*
 * Checks what a fight shows beside its figures: bars over units, the bar of a boss, floating
 * numbers, fallen things, a recruit on his way and typed speech. A new field is opened before each
 * test, units come onto it through an army of their own, and time is advanced by hand in frames
 * before the display objects are read. Many waits are chosen to end between two phases of an
 * animation, so a changed duration in the code under test can move an expectation into the wrong
 * phase.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Box } from '#engine/display/box';
import { Image } from '#engine/display/image';
import { clearTheme } from '#engine/skins/theme';
import { BitmapLabel } from '#engine/text/bitmapLabel';
import { changeRow } from '#framework/fakeTables';
import { vec2 } from '#framework/geometry/vec2';
import type { FakeGame } from '#ui/fakeGame';
import type { ItemCount } from '#ui/rows/items';
import { Army } from '../army/army.ts';
import { duel } from '../fakeDuel.ts';
import { openField } from '../fakeGround.ts';
import { armiesOf, type UnitRecord } from '../record/record.ts';
import type { Unit } from '../unit/unit.ts';
import type { SceneBattle } from '../view/sceneBattle.ts';
import { DropLootManager } from './dropLootManager.ts';
import { floatHeal, floatHurt, floatSp } from './floatText.ts';
import { FollowRecruit } from './followRecruit.ts';
import type { HudStdDisplay } from './hudStdDisplay.ts';
import { dropLoot, setLootFly } from './loot.ts';
import { Talk } from './talk.ts';
import { WidgetBossHp } from './widgetBossHp.ts';

const FRAMES_A_SECOND = 50;

let game: FakeGame;
let field: SceneBattle;
beforeEach(async () => {
  ({ game, field } = await openField());
});
afterEach(() => {
  game.close();
  clearTheme();
});

/**
 * Turns seconds into whole frames of 0.02 s: 0.14 becomes 7 frames.
 */
const pass = (seconds: number) => game.frames(Math.round(seconds * FRAMES_A_SECOND));

/** Somebody who stands in the fight, with a life of 1000. */
function hero(changes: Partial<UnitRecord> = {}, isFriend = true): Unit {
  const [[record]] = armiesOf(duel());
  const army = new Army([{ ...record, ...changes }]);
  army.isFriend = isFriend;
  army.vPos.set(200, 300);
  field.container.addEntity(army);
  game.frames(2);
  army.enterBattle();
  game.frames();
  // Found by the sid of the record, so a change of sid passed in would make this lookup miss.
  return army.unitBySid[record.sid] as Unit;
}

const barOf = (unit: Unit) => unit.hud?.display as HudStdDisplay;
const widthOf = (bar: Image | undefined) => Math.round(bar?.clipRect?.width ?? 0);

test('what was lost stays pale, and runs off when no blow has followed for a moment', () => {
  const unit = hero();
  // The images stay the same objects and can be kept, but hp is a number copied here; later values
  // have to be read through barOf again.
  const { imHp, imHpC, hp } = barOf(unit);
  expect([hp, imHp.source, widthOf(imHp)]).toEqual([1000, 'ZD-HPUI2_png', imHp.width]);
  unit.damage(300, 0, 1, null, true, null);
  pass(0.14);
  // The second blow comes 0.14 s after the first and starts the wait of 0.2 s anew. That is why
  // the pale bar is still full 0.28 s after the first blow, while the main bar is already at 500
  // of 1000.
  unit.damage(200, 0, 1, null, true, null);
  pass(0.14);
  expect([widthOf(imHp), widthOf(imHpC)]).toEqual([imHp.width / 2, imHp.width]);
  // About 0.44 s after the second blow the pale bar has been running for some 0.24 s. At 1000
  // health a second it has lost roughly 240, which is well below 900 and not yet at 500.
  pass(0.3);
  expect(barOf(unit).hpc).toBeLessThan(900);
  pass(0.4);
  expect(widthOf(imHpC)).toBe(widthOf(imHp));

  // Healing turns the roles around: the pale bar jumps to 900 at once and the main bar follows. It
  // waits 0.2 s and needs 0.4 s for 400 health, so 0.7 s are enough.
  unit.heal(400, 1, true);
  game.frames();
  expect([barOf(unit).hp, barOf(unit).hpc]).toEqual([500, 900]);
  pass(0.7);
  expect(barOf(unit).hp).toBe(900);
});

test('the bar tells friend from foe, rage from none, and a boss from all others', () => {
  expect(barOf(hero({}, false)).imHp.source).toBe('ZD-HPUI3_png');
  expect(barOf(hero({ spMax: 0 })).skin).toBe('HudStdNoSp');
  expect(barOf(hero({ isBoss: 1 })).skin).toBe('HudStdBoss');
  const raging = barOf(hero({ sp: 1000 }));
  expect([raging.skin, raging.imFullSp?.visible]).toEqual(['HudStd', true]);
});

// Each of the three bars stands for 1000. At exactly 2000 the upper bar is full with one more
// below it, not empty over two. The texts at both ends are held back from rounding: 2999.9 does
// not read as 100%, nor 0.1 as 0%.
test.each([
  // health, width of the bar, whether another one lies below it, text
  [3000, 381, true, '100%'],
  [2999.9, 381, true, '99.9%'],
  [2000, 381, true, '66.67%'],
  [1500, 190.5, true, '50%'],
  [1000, 381, false, '33.33%'],
  [0.1, 0, false, '0.1%'],
  [0, 0, false, '0%'],
])('a boss with %d of 3000 in three bars', (hp, width, isMore, text) => {
  const bar = new WidgetBossHp();
  field.addChild(bar);
  bar.setHpMax(3000, 3);
  bar.hp = hp;
  expect(bar.imHp1.width).toBeCloseTo(width, 0);
  expect([bar.imHp2.visible, bar.lbHpText.text]).toEqual([isMore, text]);
  // A value below 0 hides the bars and the text, unlike 0, which still shows 0%.
  bar.hp = -1;
  expect([bar.imHp1, bar.imHp2, bar.imHp3, bar.lbHpText].map(({ visible }) => visible)).toEqual(Array(4).fill(false));
});

test('numbers say what has happened, and go', () => {
  const layer = field.layerGUI;
  const said = () => layer.children.flatMap((label) => (label instanceof BitmapLabel ? [label.text] : []));
  const [pos, dir] = [new vec2(100, 100), new vec2(1, 0)];
  // Fractions are cut off, so 120.9 reads as 120 and 0.9 leaves no number at all. An amount of 0
  // is still announced with kind 3, as a dodge. Healing by 0 says nothing either, which leaves
  // seven texts from nine calls.
  for (const [amount, kind] of [[120.9], [12345, 2], [123456, 2], [0, 3], [0.9]])
    floatHurt(pos, dir, 50, layer, amount, kind);
  floatHeal(pos, dir, 50, layer, 80);
  floatHeal(pos, dir, 50, layer, 0);
  for (const change of [5, -5]) floatSp(pos, dir, 50, layer, change);
  expect(said()).toEqual(['-120', '暴击 12345', '暴击 12万', '闪避', '+80', '+5', '-5']);
  const [first] = layer.children;
  pass(0.5);
  expect(first.alpha).toBeGreaterThan(0.8); // can still be read
  pass(0.8);
  expect(said()).toEqual([]);
  floatHurt(pos, dir, 50, layer, 7);
  // The label that has faded is used again for the next number, with its alpha set back to 1.
  expect([layer.children[0], first.alpha]).toEqual([first, 1]);
});

test('two numbers of one blow lie apart as far as chance allows', () => {
  const chance = vi.spyOn(Math, 'random').mockReturnValue(0.5);
  const { layerGUI: layer } = field;
  floatHurt(new vec2(400, 600), new vec2(1, 0), 50, layer, 120);
  // These four values are used up before the fallback of 1 set below. The count has to match how
  // often floatHurt asks for chance before it tries another way.
  for (let i = 0; i < 4; i++) chance.mockReturnValueOnce(0.5); // the first way would end in the same place
  chance.mockReturnValue(1);
  floatHurt(new vec2(400, 600), new vec2(1, 0), 50, layer, 80);
  pass(0.15);
  const [first, second] = layer.children;
  expect(second.y - first.y).toBe(45);
  chance.mockRestore();
});

const GOLD: ItemCount = [1, 10];
const icons = () => field.layerVFX.children.filter((icon) => icon instanceof Image);

test('things fall one after the other, lie there, and fade when nobody takes them', () => {
  changeRow('item', 5, { dropIcon: undefined });
  const { hero: figure } = hero();
  // Item 5 has no icon now and is passed over, so four rewards make three icons.
  dropLoot(figure, [GOLD, [5, 1], [2, 1], GOLD]);
  game.frames(2);
  expect(icons()).toHaveLength(1);
  pass(0.2);
  expect([icons().length, field.lootCount]).toEqual([3, 3]);
  // Between these two waits the icons go from lying there at full alpha to having faded and left
  // the view's count.
  pass(1.3);
  expect(icons()[0].alpha).toBe(1);
  pass(0.9);
  expect([icons().length, field.lootCount]).toEqual([0, 0]);
});

test('things fly to who takes them, and he may keep the icon', () => {
  const taken: unknown[] = [];
  const bag = Object.assign(new Image(), { x: 700, y: 1300 });
  field.addChild(bag);
  field.onLootFly = (icon: Box, itemId: number, count: number) => {
    taken.push([itemId, count, icon.scaleX]);
    // True lets the taker keep the icon. Loot takes it off the view's count before asking, so the
    // count ends at 0 for both answers.
    return itemId === 2;
  };
  // The target is kept by the module, not by the field, and goes for all loot without a target of
  // its own.
  setLootFly(bag);
  dropLoot(hero().hero, [GOLD, [2, 3]]);
  pass(5);
  expect(taken).toEqual([
    [1, 10, 2],
    [2, 3, 2],
  ]);
  expect(field.lootCount).toBe(0);
});

test('outside of a battle view things land on the line on which he stood, for who manages them', () => {
  const taken: number[] = [];
  const manager = new DropLootManager(field.layerVFX);
  const owner = { setTimeOut: field.setTimeout.bind(field) };
  field.container.addEntity(manager);
  // push returns the new length, so the first icon to arrive is given back and the second is kept.
  manager.onLootFly = (_icon, itemId) => taken.push(itemId) > 1;
  manager.setLootFly(field.world);
  const { hero: figure } = hero();
  manager.dropLoot(owner, figure, [GOLD, [2, 1]]);
  pass(0.7);
  // A precision of -1 allows a difference of less than 5.
  expect(icons()[0].y).toBeCloseTo(figure.display?.y ?? 0, -1); // it bobs
  pass(5);
  expect(taken.sort()).toEqual([1, 2]); // they fly by chance
});

test('a recruit finds the hero who takes him in', () => {
  const { hero: figure } = hero();
  const recruit = new FollowRecruit({ vPos: new vec2(700, 600) }, figure);
  field.container.addEntity(recruit);
  pass(0.5);
  expect(recruit.fade).toBe(false);
  pass(4);
  expect([recruit.fade, recruit.isFinished]).toEqual([true, true]);
  // He stops once the next step would bring him within 20, so 30 leaves room for that step.
  expect(vec2.distance(recruit.pos, figure.vPos)).toBeLessThan(30);
});

test('words are typed, stay to be read, and go', () => {
  const unit = hero();
  // Typed for 2 s and held for 1 s: half of the ten characters stand after 1 s, all of them after
  // 2.5 s, and the talk ends once 3 s have passed.
  const talk = new Talk(unit.hero, '一二三四五六七八九十', 2, 1);
  field.container.addEntity(talk);
  game.frames();
  const { lbText, imFrame } = talk.display;
  pass(1);
  expect([lbText.text, imFrame.source]).toEqual(['一二三四五', 'speech-bubble_png']);
  pass(1.5);
  expect(lbText.text).toHaveLength(10);
  pass(0.6);
  expect(talk.isFinished).toBe(true);
});
