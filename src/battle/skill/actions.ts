/**
 * What effects do beside showing pictures, by their `func`. Ticks and pixels come from the rows; every goal is worked out
 * from where everybody stands when the action begins.
 *
 * @namespace skill
 */
import { type Point, vec2 } from '#framework/geometry/vec2';
import { error, log } from '#framework/log';
import { TICK_MS, TICK_SEC } from '../contracts/battle.ts';
import { type BattleUnit, UnitAct } from '../contracts/unit.ts';
import { currentSceneBattle } from '../contracts/view.ts';
import { fetchProjectile } from './projectile.ts';

/** Names of actions, and of the states that units only count. */
export const SkillName = {
  projectile: 'projectile',
  grab: 'grab',
  charge: 'charge',
  push: 'push',
  jump: 'jump',
  stun: 'stun',
  revive: 'revive',
  invincible: 'invincible',
  Freeze: 'freeze',
  Twine: 'twine',
  blink: 'blink',
  silent: 'silent',
  addBuffTime: 'addBuffTime',
} as const;

/** So far from `place`, along the way from `start` to `end`. */
function along(place: Point, start: Point, end: Point, distance: number): vec2 {
  const way = vec2.normalizeOut(vec2.direction(end, start));
  return new vec2(place.x + way.x * distance, place.y + way.y * distance);
}

const isAlive = (unit: BattleUnit): boolean => unit.currAct !== UnitAct.ACT_DEAD;

/** Ends with the view. */
function after(ticks: number, call: () => unknown): void {
  currentSceneBattle()?.setTimeout(call, null, ticks * TICK_MS);
}

/** A missile from one hero to the other. */
export function projectile(source: BattleUnit, target: BattleUnit, id: number): void {
  const view = currentSceneBattle();
  if (!view) return;
  const missile = fetchProjectile(id);
  missile.setPath(source.hero, target.hero, view.layerVFX);
  view.container.addEntity(missile);
}

export const grab = projectile;

/** He runs at his target. */
export function charge(
  source: BattleUnit,
  target: BattleUnit,
  ease: string,
  delay: number,
  speed: number,
  offset: number,
  vfx: readonly number[],
): void {
  const goal = along(target.vPos, source.vPos, target.vPos, offset);
  const time = vec2.distance(source.vPos, goal) / speed;
  after(delay, () => source.setCharge(ease, goal, time, vfx));
}

/** He throws his target back, or drags it to himself. */
export function push(
  source: BattleUnit,
  target: BattleUnit,
  ease: string,
  delay: number,
  speed: number,
  offset: number,
  vfx: readonly number[],
): void {
  const goal = along(source.vPos, target.vPos, source.vPos, offset);
  const time = vec2.distance(target.vPos, goal) / speed;
  after(delay, () => target.setCharge(ease, goal, time, vfx, false));
}

/** The middle of the enemies that are left. */
function middleOfEnemies(source: BattleUnit): vec2 | undefined {
  const enemies = currentSceneBattle()?.battle?.armies.find((army) => army !== source.army);
  const living = Object.values(enemies?.unitBySid ?? {}).filter(isAlive);
  if (!living.length) return undefined;
  const sum = living.reduce((total, { vPos }) => vec2.addOut(total, vPos, total), new vec2());
  return vec2.scaleOut(sum, 1 / living.length, sum);
}

/** Where a jump may lead. */
const bases = new Map<string, (source: BattleUnit, target: BattleUnit) => vec2 | undefined>([
  ['cast', (source) => source.beginSkillPos],
  ['target', (_source, target) => target.vPos],
  ['enemy', middleOfEnemies],
]);

export function jump(
  source: BattleUnit,
  target: BattleUnit,
  mode: string,
  delay: number,
  duration: number,
  offset: number,
  height: number,
): void {
  const base = bases.get(mode)?.(source, target);
  if (!base) {
    log('jump failed: invalid tarpos');
    return;
  }
  const landing = along(base, source.vPos, base, offset);
  after(delay, () => source.setJump(landing, duration * TICK_SEC, height));
}

/** He stops what he is doing. */
export function stun(_source: BattleUnit, target: BattleUnit): void {
  target.setIdle();
  target.hero.removeVFXByTag('skill');
}

export const freeze = stun;

export function revive(_source: BattleUnit, target: BattleUnit): void {
  log('复活 => ', target.udata.sid);
  if (isAlive(target)) {
    error('复活: 目标还没有死亡');
    return;
  }
  let waits = true;
  target.byCreate(() => {
    if (waits) target.enterBattle();
    waits = false;
  });
  target.army?.reviveUnit(target);
}

/** He stands beside his target a moment later. */
export function blink(source: BattleUnit, target: BattleUnit, duration: number, offset: number): void {
  const goal = along(target.vPos, target.vPos, source.vPos, offset);
  source.setBlink(goal, source.vDir, duration * TICK_SEC);
}
