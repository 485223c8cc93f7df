/** How a figure goes: it falls, is thrown back, or flies off the field. Tweens and the engine's clock carry it. */
import { removeTweens, type Tween, tween } from '#engine/tween';
import { type Point, vec2 } from '#framework/geometry/vec2';
import { randomFloat, randomInt } from '#framework/helpers/random';
import type { Armature } from '#ui/animation/armature';
import type { ItemCount } from '#ui/rows/items';
import { ActorAnim, DieStyle } from '../contracts/actor.ts';
import { currentSceneBattle } from '../contracts/view.ts';
import { dropLoot } from '../vis/loot.ts';
import type { Actor } from './actor.ts';

const { DIE_FALL, DIE_BACK, DIE_FLY } = DieStyle;

/** How far a blow throws it back. */
const BACK = 100;
const HERO_BACK = 50;
const BACK_MS = 300;
/** how long it lies there before it fades */
const REST_MS = 300;
const GRAVITY = 1000;

/** Rows of "vfx" for those that have no movement of their own: somebody falls, and a hero does. */
const FALLS = 1;
const HERO_FALLS = 3;

function letLootFall(actor: Actor, loot: readonly ItemCount[] | undefined): void {
  if (loot?.length && currentSceneBattle()) dropLoot(actor, loot);
}

/** A place so far behind it. */
function behind({ vPos, vDir }: Actor, distance: number): vec2 {
  const back = vec2.normalizeOut(vDir);
  return new vec2(vPos.x - back.x * distance, vPos.y - back.y * distance);
}

/** The answer, if there is one, moves it in each frame from now on. */
export function die(actor: Actor, style: number, loot?: readonly ItemCount[]): ((dt: number) => unknown) | undefined {
  const { display } = actor;
  if (!display) {
    actor.finish();
    return undefined;
  }
  if (style === DIE_FLY) return flyOff(actor, display);
  if (actor.hasOwnFall && display.hasAnimationName(ActorAnim.ANIM_DIE)) collapse(actor, display, style, loot);
  else {
    display.pause();
    actor.carried = true;
    if (style === DIE_FALL || style === DIE_BACK) topple(actor, display, style);
    else shatter(actor, display, loot);
  }
  return undefined;
}

function collapse(actor: Actor, display: Armature, style: number, loot?: readonly ItemCount[]): void {
  removeTweens(actor.vPos);
  removeTweens(display);
  if (style !== DIE_FALL) {
    const { x, y } = behind(actor, style === DIE_BACK ? BACK : HERO_BACK);
    tween(actor.vPos).to({ x, y }, BACK_MS, 'quadOut');
  }
  actor.autoIdle = false;
  display.play(ActorAnim.ANIM_DIE);
  display.onceAnimComplete(() => {
    tween(display)
      .wait(REST_MS)
      .call(() => letLootFall(actor, loot))
      .to({ alpha: 0 }, 300)
      .call(actor.finish, actor);
  });
}

function flyOff(actor: Actor, display: Armature): (dt: number) => unknown {
  const { vPos } = actor;
  const dieVelo = new vec2(randomFloat(-200, 200), randomFloat(-500, -400));
  display.anchorY = -actor.height / 2;
  tween(display).to({ angle: 360 }, randomFloat(500, 800)).loop();
  tween(display).to({ alpha: 0 }, 1000).call(actor.finish, actor);
  return (dt) => {
    dieVelo.y += GRAVITY * dt;
    vPos.set(vPos.x + dieVelo.x * dt, vPos.y + dieVelo.y * dt);
  };
}

/** Shakes it around a place; the answer is where it stands in the end. */
function shake(way: Tween<Armature>, { x, y }: Point, reach: number, ms: number): Point {
  let last = { x, y };
  for (let i = 0; i < 3; i++) {
    last = { x: x + randomInt(-reach, reach), y: y + randomInt(-reach, reach) };
    way.to(last, ms);
  }
  return last;
}

function topple(actor: Actor, display: Armature, style: number): void {
  const way = tween(display);
  const place = style === DIE_BACK ? behind(actor, BACK) : actor.vPos;
  if (style === DIE_BACK) way.to({ x: place.x, y: place.y }, 100);
  way.call(() => actor.addVFX(FALLS));
  shake(way, place, 5, 50);
  const side = actor.vDir.x > 0 ? 1 : -1;
  way
    .to({ angle: -20 * side }, 100)
    .to({ angle: 90 * side }, 100)
    .wait(REST_MS)
    .to({ alpha: 0 }, 500)
    .call(actor.finish, actor);
}

function shatter(actor: Actor, display: Armature, loot?: readonly ItemCount[]): void {
  const place = behind(actor, BACK);
  const way = tween(display)
    .to({ x: place.x, y: place.y }, BACK_MS)
    .call(() => actor.addVFX(HERO_FALLS));
  const last = shake(way, place, 15, 80);
  const { scaleX } = display;
  way
    .wait(REST_MS)
    .call(() => {
      vec2.fromObjectOut(last, actor.vPos);
      letLootFall(actor, loot);
    })
    .to({ scaleX: scaleX * 1.3 }, 100)
    .to({ alpha: 0, scaleX: scaleX * 0.6 }, 350)
    .call(actor.finish, actor);
}

/** A story lets it die at a place. */
export function dieAt(actor: Actor, { x, y }: Point): void {
  const { display } = actor;
  if (!display) {
    actor.finish();
    return;
  }
  display.pause();
  actor.carried = true;
  tween(display).to({ x, y }, 100).wait(REST_MS).to({ alpha: 0 }, 500).call(actor.finish, actor);
}
