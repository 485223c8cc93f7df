/*
 * Checks a figure by itself: how it walks, wears effects, fights without a unit, dies and changes
 * its unit. A fake view holds the scene, and its watch lets a stretch of seconds pass, so a test
 * gives an order, lets time run and then reads the figure. Most figures have no unit, which shows
 * that they can do without one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { changeRow } from '#framework/fakeTables';
import { vec2 } from '#framework/geometry/vec2';
import { ActorAct, DieStyle } from '../contracts/actor.ts';
import type { BattleUnit } from '../contracts/unit.ts';
import { FakeBattleView } from '../fakeFight.ts';
import { Projectile } from '../skill/projectile.ts';
import { Actor } from './actor.ts';

let view: FakeBattleView;
beforeEach(() => {
  view = new FakeBattleView();
});
afterEach(() => view.close());

const [MODEL, HIT, POP_UP] = [1001, 1, 2];
const RIGHT = new vec2(1, 0);

function stand(x = 100, unit: BattleUnit | null = null): Actor {
  const actor = new Actor(unit, MODEL, 0.6);
  actor.setPos({ x, y: 200 }, RIGHT);
  view.container.addEntity(actor);
  // A short while passes, so that the figure is on its layer before the test gives it orders.
  view.watch(0.02);
  return actor;
}

test('it walks to its goal, and whoever waits hears whether it came there', () => {
  const actor = stand();
  const heard: [string, boolean][] = [];
  actor.setMove({ x: 900, y: 200 }, RIGHT, (done) => heard.push(['far', done]));
  // A new order cuts off the one before, whose callback is then told false.
  actor.setMove({ x: 40, y: 200 }, RIGHT, (done) => heard.push(['near', done]));
  // Callbacks are put off by the clock, so even the one cut off has not heard yet.
  expect(heard).toEqual([]);
  view.watch(0.1);
  // It has gone 30 of the 60 to its goal and looks the way it walks.
  expect([actor.vPos.x, actor.vDir.x < 0, actor.display?.x]).toEqual([expect.closeTo(70), true, expect.closeTo(70)]);
  view.watch(0.2);
  expect(heard).toEqual([
    ['far', false],
    ['near', true],
  ]);
  // At the goal it turns to the direction that was asked for, here back to the right.
  expect([actor.vPos.x, actor.vDir.x, actor.anim, actor.currAct]).toEqual([40, 1, 'idle', ActorAct.ACT_IDLE]);
});

test('effects go where it goes, and end with their tag or with it', () => {
  const actor = stand();
  const [mark, hit] = [actor.addVFX(HIT, null, 'mark'), actor.addVFX(HIT)];
  actor.setPos({ x: 300, y: 250 }, RIGHT);
  view.watch(0.04);
  // The effect follows to the new place and stands at half the figure's height above its feet.
  expect([mark?.display.x, mark?.display.y]).toEqual([300, 250 - actor.height / 2]);
  actor.removeVFXByTag('mark');
  view.watch(0.04);
  expect([mark?.isStart, hit?.isStart, actor.getVFXsByTag().length]).toEqual([false, true, 1]);
  view.watch(1);
  expect([hit?.isStart, actor.getVFXsByTag().length]).toEqual([false, 0]);
});

test('pictures that pop up stand side by side above it', () => {
  const actor = stand();
  const widths = [40, 60, 40];
  const offsets = widths.map((width) => {
    changeRow('vfx', POP_UP, { rtype: 3, res: 'stun_png', align: 3, width });
    return actor.addVFX(POP_UP);
  });
  view.watch(0.02);
  // Half of 40 and half of 60 make 50, and a gap of 8 brings the centres 58 apart. The middle one
  // stays above the figure at 100.
  expect(offsets.map((vfx) => (vfx?.display.x ?? 0) - 100)).toEqual([-58, 0, 58]);
});

test('who has no unit fights on by himself until his target has fallen', () => {
  // The first blow falls within about half a second, the next ones about every half second, and
  // each missile leaves 0.2 later. Three seconds therefore hold at least five.
  changeRow('model', MODEL, { hitInterval: 0.5, hitTime: 0.2, projectile: 1 });
  const [actor, target] = [stand(), stand(500)];
  const shots = vi.spyOn(Projectile.prototype, 'setPath');
  actor.setAttackTarget(target);
  actor.setAttack();
  view.watch(3);
  expect(shots.mock.calls.length).toBeGreaterThanOrEqual(5);
  target.setDead(DieStyle.DIE_FALL);
  // The shots so far are forgotten, so only those after the fall would count.
  shots.mockClear();
  view.watch(2);
  expect(shots).not.toHaveBeenCalled();
});

test.each(Object.entries(DieStyle))('%s is the last thing it does', (_name, style) => {
  const actor = stand();
  const worn = actor.addVFX(HIT, null, 'initVfx');
  actor.setDead(style);
  // The first death counts. This call and the next two return at once, because the figure is
  // already dead.
  actor.setDead(DieStyle.DIE_FLY);
  actor.setIdle();
  actor.setAnim('attack');
  view.watch(0.05);
  expect([actor.currAct, worn?.isStart]).toEqual([ActorAct.ACT_DEAD, false]);
  view.watch(3);
  expect([actor.isStart, actor.display, view.layerUnit.children.length]).toEqual([false, undefined, 0]);
});

test('it joins another unit, if that has room', () => {
  // One place for the hero is added to the room. With -1 the limit is 0 and the figure is refused;
  // with 0 it is 1, and the empty unit takes it.
  const unit = (room: number) => ({ actorList: [] as Actor[], getMaxPawnCount: () => room }) as unknown as BattleUnit;
  const [full, open] = [unit(-1), unit(0)];
  const actor = stand(100, full);
  full.actorList.push(actor);
  actor.changeUnit(full);
  expect(actor.unit).toBe(full);
  actor.changeUnit(open, MODEL + 1);
  expect([actor.unit, full.actorList, open.actorList, actor.cdata.id]).toEqual([open, [], [actor], MODEL + 1]);
});
