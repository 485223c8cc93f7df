/*
 * Runs effects, missiles and skill actions against a fake battle view whose time passes only
 * through `view.watch`. Tests change single rows of the fake tables, start something and look at
 * it after so many seconds. The missiles are real ones from the pool, while figures and units are
 * plain objects with spies. A new view is made before each test and closed after it.
 */
import { Texture } from 'pixi.js';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { findTexture } from '#engine/display/image';
import { changeRow } from '#framework/fakeTables';
import { type Point, vec2 } from '#framework/geometry/vec2';
import { gameCache } from '#framework/pools/gameCache';
import type { BattleActor } from '../contracts/actor.ts';
import { type BattleUnit, UnitAct } from '../contracts/unit.ts';
import { FakeBattleView } from '../fakeFight.ts';
import { callSkillEffect } from './callSkillEffect.ts';
import { fetchProjectile } from './projectile.ts';

let view: FakeBattleView;
beforeEach(() => {
  view = new FakeBattleView();
});
afterEach(() => {
  view.close();
  // Filled without a function, so that the one a test has put in does not serve the next.
  findTexture.fill();
});

const [BLOW, MISSILE] = [1, 1];

test('an effect ends by its own clock, however fast its picture is', () => {
  // 10 frames at 20 a second, twice, make 1 second. At triple speed the picture is through after a
  // third of that, yet the effect still runs at 0.9. The paused second does not count, so it ends
  // within the next 0.2.
  changeRow('vfx', BLOW, { loop: 2, frameRate: 20, frameCount: 10 });
  const quick = view.addVFX(BLOW);
  quick.timeScale = 3;
  view.watch(0.9);
  expect(quick.isStart).toBe(true);
  view.container.pause();
  view.watch(1);
  view.container.resume();
  expect(quick.isStart).toBe(true);
  view.watch(0.2);
  expect(quick.isStart).toBe(false);
});

test('a late effect is hidden, and an endless one waits for its owner', () => {
  // 5 ticks are 0.5 seconds: after 0.4 the timer has not begun, and 30 seconds later it stands
  // near 29.9.
  changeRow('vfx', BLOW, { delay: 5, loop: -1 });
  const vfx = view.addVFX(BLOW);
  view.watch(0.4);
  expect([vfx.display.visible, vfx.timer]).toEqual([false, 0]);
  view.watch(30);
  expect([vfx.isStart, vfx.timer > 29]).toEqual([true, true]);
});

/**
 * Has no display, so a missile cannot start at a joint of it.
 */
const figure = (x: number, y: number, facing: number, height = 100) =>
  ({ vPos: new vec2(x, y), vDir: new vec2(facing, 0), height, fixScale: 1, addVFX: vi.fn() }) as unknown as BattleActor;

/** Flies one and notes where it was. */
function launch(
  source: BattleActor,
  target: BattleActor,
  meanwhile?: () => unknown,
): { places: Point[]; seconds: number; angle: number } {
  const missile = fetchProjectile(MISSILE);
  const seconds = missile.setPath(source, target, view.layerVFX);
  view.container.addEntity(missile);
  const angle = missile.display?.angle ?? Number.NaN;
  const places: Point[] = [];
  meanwhile?.();
  // Places are noted only while there is a display, which the missile drops when it ends. The
  // extra 0.1 seconds let it end within the watch.
  view.watch(seconds + 0.1, 0.02, () => missile.display && places.push(vec2.toPoint(missile.vPos)));
  return { places, seconds, angle };
}

test('a missile flies from body to body along its curve, and does not follow', () => {
  const look = { align: 2, velo: 400, offsetX: 0, offsetY: 0, arch: -0.5, preEnd: 0, pfx: 1 };
  changeRow('projectile', MISSILE, look);
  const [source, target] = [figure(0, 300, 1), figure(400, 300, -1, 200)];
  // Half the heights come off: the flight goes from y 250 to y 200. The target is moved after
  // setPath, so an end near x 400 shows that the goal was fixed at the start.
  const { places, seconds } = launch(source, target, () => target.vPos.set(900, 900));
  expect(seconds).toBeCloseTo(Math.hypot(400, 50) / 400);
  const middle = places.reduce((best, place) => (Math.abs(place.x - 200) < Math.abs(best.x - 200) ? place : best));
  // A precision of -1 allows a difference of up to 5, enough for places noted every 0.02 seconds.
  expect(middle.y).toBeCloseTo((250 + 200) / 2 - 100, -1);
  expect(places.at(-1)?.x).toBeGreaterThan(380);
  expect(target.addVFX).toHaveBeenCalledOnce();
  expect(view.layerVFX.children).toEqual([]);

  changeRow('projectile', MISSILE, { ...look, preEnd: 0.5 });
  gameCache.clear(); // missiles keep their row
  target.vPos.set(400, 300);
  expect(launch(source, target).places.at(-1)?.x).toBeLessThan(205);
});

test('a missile that is turned into its way leaves the figures as they are', () => {
  changeRow('projectile', MISSILE, { offsetY: 0 });
  const [left, right] = [figure(0, 0, 1), figure(300, 0, -1)];
  // Angle 0 both ways: the shot to the left is not given half a turn. The facings are checked
  // because the direction is worked out in a shared vector, into which they must be copied.
  expect([launch(left, right).angle, launch(right, left).angle]).toEqual([0, 0]);
  expect([left.vDir.x, right.vDir.x]).toEqual([1, -1]);
});

test('a picture that comes after its flight does not appear in the next one', () => {
  const waiting: (() => void)[] = [];
  // Holds every texture back until the test calls for it, in the order in which they were asked
  // for.
  findTexture.fill((_source, done) => waiting.push(() => done(Texture.WHITE)));
  const [left, right] = [figure(0, 0, 1), figure(300, 0, -1)];
  launch(left, right);
  const missile = fetchProjectile(MISSILE);
  missile.setPath(left, right, view.layerVFX);
  const [late, now] = waiting;
  // The first flight is over, and its texture must not land in the picture of the second, which
  // still has no child.
  late();
  const pictures = () => missile.display?.children.map((child) => child.children.length);
  expect(pictures()).toEqual([0]);
  now();
  expect(pictures()).toEqual([1]);
  expect(fetchProjectile(MISSILE)).not.toBe(missile);
});

/**
 * `more` is spread last, so it can replace the defaults, such as the act.
 */
const unit = (x: number, y: number, more: object = {}) => {
  const told = { setCharge: vi.fn(), setBlink: vi.fn(), setJump: vi.fn(), setIdle: vi.fn(), enterBattle: vi.fn() };
  const hero = { removeVFXByTag: vi.fn() };
  const place = { vPos: new vec2(x, y), vDir: new vec2(1, 0), beginSkillPos: new vec2(x, y) };
  return { ...place, ...told, hero, currAct: UnitAct.ACT_IDLE, udata: { sid: 1 }, ...more } as unknown as typeof told &
    BattleUnit;
};

test('where skills move their heroes', () => {
  const [hero, enemy] = [unit(0, 0), unit(300, 400)];
  // The distance is 500, and an offset of -50 stops 50 short of the enemy, at (270, 360). Those
  // 450 pixels at speed 900 take 0.5 seconds, after a delay of 2 ticks.
  callSkillEffect('charge', hero, enemy, ['quadIn', 2, 900, -50, [5]]);
  hero.vPos.set(30, 40); // goals come from where everybody stood
  expect(hero.setCharge).not.toHaveBeenCalled();
  view.watch(0.3);
  expect(hero.setCharge).toHaveBeenCalledWith('quadIn', new vec2(270, 360), 0.5, [5]);

  callSkillEffect('push', hero, enemy, ['linear', 0, 100, -100, []]);
  callSkillEffect('blink', hero, enemy, [5, 50]);
  callSkillEffect('jump', hero, enemy, ['target', 0, 6, 50, 120]);
  callSkillEffect('jump', hero, enemy, ['enemy', 0, 6, 0, 120]); // there is no fight
  view.watch(0.1);
  // From the hero, now at (30, 40), 100 pixels towards the enemy lead to (90, 120); 350 pixels at
  // speed 100 take 3.5 seconds.
  expect(enemy.setCharge).toHaveBeenCalledWith('linear', new vec2(90, 120), 3.5, [], false);
  expect(hero.setBlink).toHaveBeenCalledWith(new vec2(270, 360), hero.vDir, 0.5);
  // Just one call: the jump to the middle of the enemies finds none and is dropped.
  expect(hero.setJump.mock.calls).toEqual([[new vec2(330, 440), 0.6000000000000001, 120]]);
});

test('only the fallen rise, and only known actions run', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const created: (() => void)[] = [];
  const reviveUnit = vi.fn();
  const rise = { army: { reviveUnit }, byCreate: (call: () => void) => created.push(call) };
  const [hero, living, fallen] = [unit(0, 0), unit(9, 9, rise), unit(9, 9, { ...rise, currAct: UnitAct.ACT_DEAD })];
  for (const target of [living, fallen]) callSkillEffect('revive', hero, target);
  expect(reviveUnit.mock.calls).toEqual([[fallen]]);
  // Each callback is called twice, but the hero may enter the battle only once.
  for (const call of [...created, ...created]) call();
  expect(fallen.enterBattle).toHaveBeenCalledOnce();
  // The first three exist on every plain object, so a lookup there instead of in a Map would find
  // something to call. `twine` is a state without an action.
  for (const name of ['constructor', 'toString', '__proto__', 'twine']) callSkillEffect(name, hero, living);
  callSkillEffect('stun', hero, living);
  expect(living.hero.removeVFXByTag).toHaveBeenCalledWith('skill');
});
