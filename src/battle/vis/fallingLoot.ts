import type { Box } from '#engine/display/box';
import { Image } from '#engine/display/image';
import { removeTweens, tween } from '#engine/tween';
import { director } from '#framework/director';
import { Entity } from '#framework/entities/entity';
import { vec2 } from '#framework/geometry/vec2';
import { nlerp } from '#framework/helpers/numbers';
import { FlyTo } from '#ui/animation/flyTo';
import { keepAnchorCenter } from '#ui/placing';
import type { BattleActor } from '../contracts/actor.ts';

/** between two icons of one drop */
export const LOOT_GAP_MS = 50;
/** How far they fall, and how much to either side, in radians. */
export const REACH = 100;
export const SPREAD = Math.PI / 4;
const FLIGHT_SEC = 0.6;
/** The way's middle is raised by so many times its width. */
const ARCH = 6;
const SMALL = 0.2;
const [BOB, BOB_MS, REST_MS] = [10, 1000, 1000];
const FADE_MS = 500;
/** What becomes of an icon on its way to the target. */
const TAKEN = { scaleX: 2, scaleY: 2, alpha: 0.3 };

/** Where icons fly to: a place beside the target's anchor, seen on a layer of their own meanwhile. */
export interface FlyTarget {
  target: Box | null | undefined;
  offset: readonly [dx: number, dy: number];
  layer: Box;
}

/** Whose they were. */
export type Fallen = Pick<BattleActor, 'display' | 'vPos' | 'height'>;

/** Where they pop out. */
export function middleOf({ display, vPos, height }: Fallen): vec2 {
  const { x, y } = display ?? vPos;
  return new vec2(x, y - height / 2);
}

/** An icon that pops out of a dead enemy, lies there for a moment, and is taken, or fades. */
export abstract class FallingLoot extends Entity {
  readonly display = new Image();
  readonly vPosMiddle: vec2;
  readonly totalTime = FLIGHT_SEC;
  timer = 0;
  /** on its way to the ground */
  live = false;
  private mineflyTarget: Box | null | undefined;
  private mineFlyOffset: FlyTarget['offset'] = [0, 0];
  private mineFlyLayer: Box | undefined;
  private isTaken = false;

  constructor(
    readonly itemId: number,
    readonly count: number,
    icon: string,
    readonly vPosBegin: vec2,
    readonly vPosEnd: vec2,
  ) {
    super();
    keepAnchorCenter(this.display);
    this.display.source = icon;
    this.vPosMiddle = vec2.middle(vPosBegin, vPosEnd);
    this.vPosMiddle.y -= ARCH * Math.abs(vPosBegin.x - vPosEnd.x);
  }

  /** Goes before any other target. */
  setLootFly(target: Box | null | undefined, dx = 0, dy = 0, layer: Box = director.top): void {
    this.mineflyTarget = target;
    this.mineFlyOffset = [dx, dy];
    this.mineFlyLayer = layer;
  }

  /** The target of all that fall where this one does. */
  protected abstract sharedTarget(): FlyTarget | undefined;
  /** The icon leaves the ground for its target. */
  protected takeOff(_icon: Image): void {}
  /** True when somebody keeps the icon. */
  protected abstract arrive(icon: Image): boolean;
  /** Nobody has taken it. */
  protected vanish(_icon: Image): void {}

  protected override onCreate(): void {
    this.live = true;
    this.timer = 0;
    this.place(0);
  }

  protected override onUpdate(): void {
    if (!this.live) return;
    this.timer += director.tickSec;
    this.place(Math.min(this.timer / FLIGHT_SEC, 1));
    if (this.timer < FLIGHT_SEC) return;
    this.live = false;
    this.lie();
  }

  protected override onDestroy(): void {
    const { display } = this;
    this.mineflyTarget = this.mineFlyLayer = undefined;
    if (this.isTaken) return;
    this.vanish(display);
    removeTweens(display);
    display.removeFromParent();
    display.destroy();
  }

  private place(part: number): void {
    const { display, vPosBegin, vPosMiddle, vPosEnd } = this;
    vec2.beizerOut(vPosBegin, vPosMiddle, vPosEnd, part, place);
    vec2.toPointOut(place, display);
    display.scaleX = display.scaleY = nlerp(SMALL, 1, part);
  }

  private lie(): void {
    const { display, vPosEnd } = this;
    const { y } = vPosEnd;
    tween(display)
      .to({ y: y - BOB }, BOB_MS / 2, 'sineInOut')
      .to({ y: y + BOB }, BOB_MS, 'sineInOut')
      .to({ y }, BOB_MS / 2, 'sineInOut')
      .loop();
    tween(display).wait(REST_MS).call(this.leave, this);
  }

  private leave(): void {
    const { mineflyTarget: target, mineFlyOffset: offset, mineFlyLayer: layer } = this;
    const way = target && layer ? { target, offset, layer } : this.sharedTarget();
    if (way?.target) this.fly(way.target, way);
    else tween(this.display).to({ alpha: 0 }, FADE_MS).call(this.finish, this);
  }

  private fly(target: Box, { offset, layer }: FlyTarget): void {
    const { display } = this;
    removeTweens(display);
    const seen = display.toGlobal({ x: display.anchorX, y: display.anchorY });
    layer.addChild(display);
    display.position.copyFrom(layer.toLocal(seen));
    this.takeOff(display);
    this.isTaken = true;
    const { time } = FlyTo.flyToNode(display, target, ...offset);
    tween(display)
      .to(TAKEN, time * 1000)
      .call(() => {
        if (this.arrive(display)) return;
        display.removeFromParent();
        display.destroy();
      });
    this.finish();
  }
}

/** Shared by all icons, so that no frame allocates anything. */
const place = new vec2();
