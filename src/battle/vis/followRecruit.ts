/** @namespace vis */
import { removeTweens, tween } from '#engine/tween';
import { director } from '#framework/director';
import { Entity } from '#framework/entities/entity';
import { degToRad } from '#framework/geometry/angles';
import { type Point, vec2 } from '#framework/geometry/vec2';
import { randomFloat } from '#framework/helpers/random';
import { MClip } from '#ui/animation/mclip';
import type { BattleActor } from '../contracts/actor.ts';
import { VELO_WALK } from '../contracts/army.ts';
import { currentSceneBattle } from '../contracts/view.ts';

/** radians a second */
const TURN = degToRad(360);
const VELO = VELO_WALK * 1.2;
const ARRIVED = 20;
/** They set off away from the hero, to either side. */
const SPREAD = degToRad(80);
const FADE_MS = 600;

const turned = (way: Point, by: number) => vec2.fromAngle(vec2.toAngle(way) + by);

/** The smaller of the two ways around, below 0 to the left. */
function angleBetween(from: Point, to: Point): number {
  const angle = vec2.toAngle(to) - vec2.toAngle(from);
  return Math.atan2(Math.sin(angle), Math.cos(angle));
}

/**
 * Flies from a defeated enemy to a hero who takes him in. The fight adds it to the view's container and waits for its
 * end.
 */
export class FollowRecruit extends Entity {
  readonly pos: vec2;
  dir = new vec2();
  /** where the hero is from here */
  tdir = new vec2();
  fade = false;
  readonly scene = currentSceneBattle();
  readonly display = new MClip('lose-XZ');

  constructor(
    source: { readonly vPos: vec2 },
    readonly target: BattleActor,
  ) {
    super();
    this.pos = source.vPos.copy();
  }

  protected override onCreate(): void {
    const { display, pos, target } = this;
    this.dir = turned(vec2.direction(pos, target.vPos), randomFloat(-SPREAD / 2, SPREAD / 2));
    vec2.toPointOut(pos, display);
    this.scene?.layerUnit.addChild(display);
  }

  protected override onUpdate(): void {
    if (this.fade) return;
    const { display, pos, target } = this;
    const dt = director.tickSec;
    vec2.directionOut(target.vPos, pos, this.tdir);
    const missing = angleBetween(this.dir, this.tdir);
    this.dir = turned(this.dir, Math.sign(missing) * Math.min(Math.abs(missing), TURN * dt));
    const step = VELO * dt;
    if (step + ARRIVED > vec2.distance(pos, target.vPos)) {
      this.fade = true;
      tween(display).to({ alpha: 0 }, FADE_MS).call(this.finish, this);
      return;
    }
    vec2.addOut(pos, vec2.scale(this.dir, step), pos);
    vec2.toPointOut(pos, display);
  }

  protected override onDestroy(): void {
    const { display } = this;
    removeTweens(display);
    display.removeFromParent();
    display.destroy();
  }
}
