import { afterEach, beforeEach, expect, test } from 'vitest';
import type { Group } from '#engine/display/group';
import { clearTheme } from '#engine/skins/theme';
import { BitmapLabel } from '#engine/text/bitmapLabel';
import { changeRow } from '#framework/fakeTables';
import { vec2 } from '#framework/geometry/vec2';
import { DataSource } from '#framework/values/dataSource';
import type { FakeGame } from '#ui/fakeGame';
import { Actor } from '../actor/actor.ts';
import type { BattleArmy } from '../contracts/army.ts';
import type { RunningBattle } from '../contracts/battle.ts';
import { openField } from '../fakeGround.ts';
import { floatHurt } from '../vis/floatText.ts';
import type { SceneBattle } from './sceneBattle.ts';

/** Row of "model". */
const FIGURE = 1001;

let game: FakeGame;
let field: SceneBattle;
beforeEach(async () => {
  ({ game, field } = await openField());
});
afterEach(() => {
  game.close();
  clearTheme();
});

const fightOf = (timer: number) => ({ totalDamage: new DataSource(0), timer }) as unknown as RunningBattle;

test('damage and time of fights add up until they are cleared', () => {
  const [first, second] = [fightOf(12), fightOf(3)];
  field.battle = first;
  // Setting the same fight again must not count its 12 seconds twice.
  field.battle = first;
  first.totalDamage.value = 70;
  game.frames();
  field.battle = null;
  field.battle = second;
  // The first fight is no longer followed, so this change must not reach the total.
  first.totalDamage.value = 500;
  second.totalDamage.value = 5;
  game.frames();
  // 70 from the first fight and 5 from the second make 75; the times 12 and 3 make 15.
  expect([field.totalDamage.value, field.totalTime]).toEqual([75, 15]);
  field.clearTotalDamage();
  second.totalDamage.value = 9;
  // The fight that is still shown counts with its whole 9, not just with the 4 it gained since the
  // clearing.
  expect(field.totalDamage.value).toBe(9);
});

test('a spotlight lifts a figure once, refuses another one, and puts it back as it was', () => {
  const [hero, other] = [new Actor(null, FIGURE), new Actor(null, FIGURE)];
  for (const figure of [hero, other]) field.container.addEntity(figure);
  game.frames();
  const aura = hero.addVFX(800_006);
  const before = hero.display?.scaleX ?? 0;
  field.battle = fightOf(0);

  // The hero is named twice but may be enlarged only once: 1.2 times, not 1.44.
  field.setPreAnim([hero, hero], 0.5);
  // Refused because the first spotlight is still on, so the other figure stays in the plain unit
  // layer.
  field.setPreAnim([other], 5);
  expect(hero.display?.scaleX).toBeCloseTo(1.2 * before);
  expect([hero.display?.parent, aura?.display.parent]).toEqual([field.vfxLayers[2], field.vfxLayers[1]]);
  expect([field.vfxLayers[2] === field.layerUnit, other.display?.parent === field.layerUnit]).toEqual([false, true]);
  expect(other.isPause).toBe(true);

  // Taking the fight away ends the spotlight before its half second is over.
  field.battle = null;
  expect(hero.display?.scaleX).toBe(before);
  expect([hero.display?.parent, aura?.display.parent]).toEqual([field.layerUnit, field.layerBase]);
  // Pauses are counted, so this also shows that the refused spotlight did not add one.
  expect(other.isPause).toBe(false);
  field.onPause();
  expect(other.isPause).toBe(true);
});

test('numbers from before a spotlight stay in its dark, those that it brings are seen', () => {
  const hurt = (amount: number) => floatHurt(new vec2(100, 100), new vec2(1, 0), 50, field.layerGUI, amount);
  const numbersIn = (layer: Group) =>
    layer.children.flatMap((child) => (child instanceof BitmapLabel ? child.text : []));
  hurt(120);
  field.setPreAnim([], 0.5);
  hurt(80);
  // The older number has moved to a layer below the dark; the newer one is in the GUI layer, which
  // lies above it.
  expect([numbersIn(field.layerVFX2), numbersIn(field.layerGUI)]).toEqual([['-120'], ['-80']]);
});

test('the rows in which an army stands say how far away it is seen', () => {
  for (const row of [1, 2, 3]) changeRow('const', `CAMERA_SCALE${row}`, { value: 1 / row });
  const scaleOf = (...places: number[]) =>
    field.getArmyScale({ unitByPos: Object.fromEntries(places.map((place) => [place, {}])) } as unknown as BattleArmy);
  // Places 0 and 2 are in the first row, 3 is in the second, and 6 in the third outweighs 4 in the
  // second. No army counts as the first row.
  expect([scaleOf(0, 2), scaleOf(0, 3), scaleOf(4, 6), field.getArmyScale(null)]).toEqual([1, 1 / 2, 1 / 3, 1]);
});
