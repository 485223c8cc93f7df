/*
 * Checks how an army stands, walks, changes its line-up, loses men and gets them back, by running
 * Army in a fake view that is opened before each test and closed after it. Units come into being
 * once the view runs, so tests that look at them watch for a moment first, while a walk ordered
 * earlier is taken up when they appear. Places are read from the hero figures.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { vec2 } from '#framework/geometry/vec2';
import { ARMY_FORM_TYPE, VELO_BATTLE } from '../contracts/army.ts';
import { UnitAct } from '../contracts/unit.ts';
import { duel } from '../fakeDuel.ts';
import { FakeBattleView, FakeFight } from '../fakeFight.ts';
import { armiesOf, type UnitRecord } from '../record/record.ts';
import { Army } from './army.ts';
import { Army10V10Pos, ArmyPos, batttlePosConst } from './positions.ts';

let view: FakeBattleView;
beforeEach(() => {
  view = new FakeBattleView();
});
afterEach(() => view.close());

const [HERO, OTHER, THIRD] = [630012, 630031, 630011];
const [RIGHT, LEFT] = [new vec2(1, 0), new vec2(-1, 0)];

/**
 * The sid is one more than the position, so the man at 3 has sid 4; the checks of unitBySid count
 * on that.
 */
const man = (pos: number, hid = HERO): UnitRecord => ({ ...armiesOf(duel())[0][0], sid: pos + 1, pos, hid });
const all = (count: number) => Array.from({ length: count }, (_, pos) => man(pos));

function army(records: UnitRecord[], pos = new vec2(), dir = RIGHT, formType?: number): Army {
  const made = new Army(records, formType);
  // Point and heading are set before the army is added, because onCreate places the units by them.
  pos.copyOut(made.vPos);
  dir.copyOut(made.vDir);
  view.container.addEntity(made);
  return made;
}

const places = ({ units }: Army) => units.map(({ hero: { vPos } }) => [Math.round(vPos.x), Math.round(vPos.y)]);
/**
 * Only turns points into pairs and rounds nothing, so what is compared with places() must already
 * be in whole numbers.
 */
const rounded = (points: readonly vec2[]) => points.map(({ x, y }) => [x, y]);

test('both sides walk from outside to their places, and then face each other', () => {
  const { attackPos, attackDir, defendPos, defendDir } = batttlePosConst();
  const done = vi.fn();
  const attack = army(all(5), new vec2(-300, 400));
  const defend = army(all(5), new vec2(1100, 400), LEFT);
  // the walk begins before anybody is there
  attack.setFollow(attackPos, attackDir, done);
  defend.setFollow(defendPos, defendDir, done);
  view.watch(1);
  expect(attack.units.every(({ hero }) => hero.vPos.x > -250 && hero.vPos.x < 200)).toBe(true);
  expect(done).not.toHaveBeenCalled();
  view.watch(1.5);
  expect(done.mock.calls).toEqual([[true], [true]]);
  expect([places(attack), places(defend)]).toEqual(ArmyPos.map(rounded));
  expect([attack.units[0].vDir, defend.units[0].hero.direction]).toEqual([RIGHT, LEFT]);
  expect(attack.units.every(({ currAct }) => currAct === UnitAct.ACT_IDLE)).toBe(true);
});

test('another way of facing is another layout', () => {
  const mean = new vec2(183.3, 586.7);
  const ten = army(all(10), mean, RIGHT, ARMY_FORM_TYPE.TEN_V_TEN);
  view.watch(0.1);
  expect(places(ten)).toEqual(rounded(Army10V10Pos[0]));
  // Facing left is another heading, so teleport lays the places out anew. It sets the units down
  // at once, without a watch in between.
  ten.teleport(new vec2(958.6, 584.8), LEFT);
  expect(places(ten)).toEqual(rounded(Army10V10Pos[1]));
});

test('everybody fights at his own speed', () => {
  const men = army([man(0), man(1, OTHER)]);
  view.watch(0.1);
  men.setVelo(300);
  expect([men.velo, ...men.units.map(({ velo }) => velo)]).toEqual([300, 300, 300]);
  men.setVelo(VELO_BATTLE);
  expect([men.velo, ...men.units.map(({ velo }) => velo)]).toEqual([200, 220, 260]);
});

test('a walk that another one replaces is told at the end of the frame', () => {
  const men = army(all(2));
  view.watch(0.1);
  const [first, second] = [vi.fn(), vi.fn()];
  men.setFollow(new vec2(900, 0), RIGHT, first);
  men.setMove(new vec2(100, 100), RIGHT, second);
  expect(first).not.toHaveBeenCalled();
  view.watch(0.1);
  expect([first.mock.calls, second.mock.calls]).toEqual([[[false]], []]);
  view.watch(2);
  expect(second.mock.calls).toEqual([[true]]);
  // Facing right, position 0 is 83, 115 from the army's point, so with the goal at 100, 100 its
  // hero ends at 183, 215.
  expect(places(men)[0]).toEqual([183, 215]);
});

test('an army walks from point to point, and turns before each', () => {
  const men = army([man(0)], new vec2(0, 0), LEFT);
  view.watch(0.1);
  const done = vi.fn();
  men.setPath([new vec2(300, 0), new vec2(300, 900)], done);
  const passed = new Set<string>();
  view.watch(9, undefined, () => passed.add(`${men.getCurrentPathIndex()} at ${men.vPos.x}`));
  // The index belongs to the leg begun last. At x 300 it is still 0 for a while, since everybody
  // gathers there before the next leg begins.
  expect([passed.has('0 at 300'), passed.has('1 at 0')]).toEqual([true, false]);
  expect([men.getCurrentPathIndex(), men.vPos, done.mock.calls]).toEqual([1, new vec2(300, 900), [[true]]]);
});

test('an army comes forth at one point, and vanishes at another', () => {
  const men = new Army(all(5));
  const [back, gone] = [vi.fn(), vi.fn()];
  const { attackPos, attackDir } = batttlePosConst();
  // Has to come before addEntity: onCreate lets the units come forth only if this act is already
  // set.
  men.setRespawn(attackPos, attackDir, back);
  view.container.addEntity(men);
  view.watch(0.1);
  expect(men.units.every(({ vPos }) => vec2.len(vPos) < 100)).toBe(true);
  view.watch(4);
  expect([places(men), back.mock.calls]).toEqual([rounded(ArmyPos[0]), [[true]]]);
  men.rallyAndDisappear(new vec2(400, 400), gone);
  view.watch(1);
  // Each is gone only a second after he arrives, and the callback waits for all five, so one
  // second in all is too short.
  expect(gone).not.toHaveBeenCalled();
  view.watch(3);
  expect(gone).toHaveBeenCalledOnce();
  expect(new Set(places(men).map(String))).toEqual(new Set(['400,400']));
});

test('another line-up: who is in both walks, others come and go', () => {
  const men = army([man(0, HERO), man(1, OTHER)]);
  view.watch(0.1);
  const [gone, stays] = men.units;
  const formed = vi.fn();
  // Units are matched by hid, not by position: OTHER keeps his object and moves from 1 to 3, HERO
  // has no record any more and is finished, THIRD is made new at 0.
  men.updateEmbattle([man(3, OTHER), man(0, THIRD)], new vec2(100, 400), RIGHT, formed);
  expect(men.unitByPos[3]).toBe(stays);
  view.watch(0.1);
  expect([gone.isStart, formed.mock.calls.length]).toEqual([false, 0]);
  view.watch(3);
  expect(formed).toHaveBeenCalledOnce();
  expect(Object.keys(men.unitBySid)).toEqual(['1', '4']);
  // Units are listed by rising position, so index 1 is the man at position 3, who stands -56, -1
  // from the point 100, 400.
  expect(places(men)[1]).toEqual([44, 399]);
});

test('the fallen stay in the army, and the first of the living is picked', () => {
  const men = army(all(3));
  view.watch(0.1);
  men.units[0].setDead(true);
  view.watch(0.1);
  // The fallen still count towards hpMax, which is three times 1000.
  expect([men.liveCount, men.deadCount, men.hpMax]).toEqual([2, 1, 3000]);
  expect([men.checkIsInArmy(1), men.getRandomUnit()]).toEqual([true, men.units[1]]);
  men.revive();
  view.watch(0.1);
  expect([men.liveCount, men.deadCount, places(men)[0]]).toEqual([3, 0, [83, 115]]);
});

test('who has no row or no place of his own is left out, and the fight goes on', () => {
  // The fight below takes the place of this view, and afterEach closes only what the variable
  // holds by then.
  view.close();
  const record = duel();
  // Hero 77 has no row, and the second man at position 0 finds it taken, so makeUnit drops sids 3
  // and 4. Position 8 is free, so sid 5 stays.
  record.init.armies?.[0].push({ ...man(1, 77), sid: 3 }, { ...man(0), sid: 4 }, { ...man(8), sid: 5 });
  record.rounds?.unshift({ id: 1, evts: [3, 4, 5].map((src) => ({ evt: 1, src, tar: 2 })) });
  const fight = new FakeFight(record);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  view = fight;
  fight.watch(9);
  expect(fight.replay.brief.result).toBe(0);
  expect(Object.keys(fight.replay.armies[0].unitBySid ?? {})).toEqual(['1', '5']);
});

test('heroes of a formation walk in before the fight is known', () => {
  const hero = { cid: HERO, level: 30, star: 5 };
  const men = Army.fromUserEmbattle({ 0: hero, 3: { ...hero, cid: OTHER } }, 0.5);
  view.container.addEntity(men);
  view.watch(0.1);
  expect(men.units.map(({ udata: { hid, pos, tp, tpMax } }) => [hid, pos, tp, tpMax])).toEqual([
    [HERO, 0, 500, 1000],
    [OTHER, 3, 500, 1000],
  ]);
  // Records find their unit by position. The man at 3 had sid -4 until now, and is found under 12
  // because setData rebuilds unitBySid.
  men.setData([{ ...man(3, OTHER), sid: 12, hp: 700 }]);
  expect(men.unitBySid[12].udata).toMatchObject({ hp: 700, hid: OTHER });
});
