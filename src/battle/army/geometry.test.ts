/*
 * Checks the numbers behind a fight's staging: where armies and their members stand, which model a
 * hero gets, and which sign warns of a strong enemy. Positions go through one rounding helper
 * before they are compared. Tests that depend on table rows write them with changeRow before the
 * call that reads them.
 */
import { expect, test } from 'vitest';
import type { Image } from '#engine/display/image';
import { changeRow } from '#framework/fakeTables';
import { type Point, vec2 } from '#framework/geometry/vec2';
import { getArmyForm, getNdir, getUnitForm, UnitForm } from '../unit/geometry.ts';
import { getUnitModel } from '../unit/unitModel.ts';
import { setDangerousSign } from './dangerSign.ts';
import {
  battlePosFromDefend,
  battlePosFromTwoArmy,
  batttle10V10PosConst,
  batttlePosConst,
  getArmyForm2,
  getServerPos,
} from './positions.ts';

/**
 * Adding 0 turns -0 into 0, which toEqual would otherwise tell apart.
 */
const rounded = ({ x, y }: Point) => [Math.round(x * 100) / 100 + 0, Math.round(y * 100) / 100 + 0];

test('layouts turn with those who stand in them', () => {
  // A zero vector has a facing too: 2.
  expect([getNdir({ x: 0, y: 1 }), getNdir({ x: 0, y: 0 }), getNdir({ x: 1, y: 0 })]).toEqual([1, 2, 3]);
  expect(rounded(getArmyForm(0, 2))).toEqual([169.71, 0]);
  expect(rounded(getArmyForm(0, 0))).toEqual([0, 110.31]);
  expect(rounded(getUnitForm(UnitForm.MECHANIC, 1, 1))).toEqual([42.43, -27.58]);
});

test('armies meet in the middle of their places', () => {
  const { attackPos, defendPos } = batttlePosConst();
  // Means of the five places: the attackers' x is (237 + 237 + 98 + 98 + 98) / 5 = 153.6.
  expect([attackPos, defendPos].map(rounded)).toEqual([
    [153.6, 441.2],
    [646.4, 440.4],
  ]);
  expect(rounded(batttle10V10PosConst().defendPos)).toEqual([958.6, 584.8]);
  // Place 0 less the centre: 237 - 153.6 and 556 - 441.2.
  expect(rounded(getArmyForm2(3, 0))).toEqual([83.4, 114.8]);
});

test('armies meet around one of them, or halfway', () => {
  const [low, high] = [new vec2(0, 0), new vec2(200, 100)];
  // (5, 5) snaps to the battlefield's flatter diagonal, so the attacker stands 300 away along
  // (0.84, 0.54).
  const { attackPos, attackDir, defendDir, origin } = battlePosFromDefend(low, new vec2(5, 5));
  expect([attackPos, attackDir, defendDir, origin].map(rounded)).toEqual([
    [251.53, 163.5],
    [-0.84, -0.54],
    [0.84, 0.54],
    [125.77, 81.75],
  ]);
  // The middle is (100, 50); each army stands half the distance from it, so the attacker's x is
  // 100 - 125.77.
  const halfway = battlePosFromTwoArmy({ vPos: low }, { vPos: high });
  expect([halfway.attackPos, halfway.defendPos, halfway.attackDir].map(rounded)).toEqual([
    [-25.77, -31.75],
    [225.77, 131.75],
    [0.84, 0.54],
  ]);
  // slot 4 is the middle of a side
  expect([getServerPos(0, 4), getServerPos(1, 4)].map(rounded)).toEqual([
    [-125.77, 81.75],
    [125.77, -81.75],
  ]);
});

test('a hero with many stars looks his best', () => {
  changeRow('unit', 630001, { model: 1001, model10: 1002, model20: undefined });
  changeRow('heroStar', [7, 40], { star: 5 });
  expect([getUnitModel(40, 630001, 7), getUnitModel(undefined, 630001, undefined)]).toEqual([1002, 1001]);
});

test('the stronger the enemy, the worse the sign', () => {
  changeRow('const', 'BATTLE_SIGN_POWER_RATIO', { value: [0.8, 1, 1.5] });
  // Ratios 0.8 and 1 equal their limits and still get the milder sign; 2 exceeds all three and
  // falls through to the fourth.
  const signs = [800, 1000, 1400, 2000].map((enemy) => {
    const [background, sign] = [{ source: '' }, { source: '' }] as unknown as Image[];
    setDangerousSign(background, sign, 1000, enemy);
    return [sign.source, background.source];
  });
  expect(signs).toEqual([
    ['NDDJ-01_png', 'NSKZ-UID-01_png'],
    ['NDDJ-02_png', 'NSKZ-UID-02_png'],
    ['NDDJ-03_png', 'NSKZ-UID-03_png'],
    ['NDDJ-04_png', 'NSKZ-UID-03_png'],
  ]);
});
