/**
 * A missile between two figures: a bullet that flies along a curve, or a ray that grows out of the hand, draws back and
 * stays for a while. It only shows what the record has decided. The pool keeps those of each row.
 *
 * @namespace battle
 */
import { Box } from '#engine/display/box';
import type { Group } from '#engine/display/group';
import type { Ease } from '#engine/ease';
import type { Bone } from '#engine/skeleton/bone';
import { director } from '#framework/director';
import { Entity } from '#framework/entities/entity';
import { radToDeg } from '#framework/geometry/angles';
import { type Point, vec2 } from '#framework/geometry/vec2';
import { gameCache } from '#framework/pools/gameCache';
import { table } from '#framework/table';
import { Armature } from '#ui/animation/armature';
import { MClip } from '#ui/animation/mclip';
import { getIcon } from '#ui/icons';
import type { BattleActor } from '../contracts/actor.ts';
import { TICK_SEC } from '../contracts/battle.ts';
import type { ProjectileRow } from '../rows.ts';
import { getEaseFunc } from './getEaseFunc.ts';
import { drawingFor, middleImage, PictureKind, Turning } from './picture.ts';
import { Ray } from './ray.ts';

/** The row of "vfx" that shows a hit. */
const HIT = 2;
/** The weapon has left the hand for so long. */
const HIDDEN_MS = 500;
/**
 * Value of `ref`: the picture follows the line from start to end. Another value takes the facing
 * of the source, and 0 or none that of the target.
 */
const WAY = 2;

/** Shared by all missiles. */
const direction = new vec2();
/**
 * Working space that the next calculation overwrites. Nothing may be kept here from one call to
 * another.
 */
const next = new vec2();
const step = new vec2();

/**
 * The remainder keeps the sign of its left side, hence the second round: -90 gives 270, and 450
 * gives 90.
 */
const inCircle = (degrees: number): number => ((degrees % 360) + 360) % 360;
const angleOf = (v: Point): number => radToDeg(vec2.toAngle(v));

/** How far up a figure it starts or lands. */
function heightOf(actor: BattleActor, align: number | undefined): number {
  // 2 is the middle of the body, 3 its top, anything else the feet. setPath subtracts this,
  // because y grows downwards.
  if (align === 2) return actor.height / 2;
  return align === 3 ? actor.height : 0;
}

/**
 * Call setPath before the missile enters a container: until then no stage is set and onUpdate does
 * nothing. Since the pool hands the same object out again, setPath has to set anew whatever an
 * earlier flight has changed.
 */
export class Projectile extends Entity {
  readonly cdata: ProjectileRow;
  readonly vPos = new vec2();
  readonly vPosBegin = new vec2();
  readonly vPosMiddle = new vec2();
  readonly vPosEnd = new vec2();
  display: Box | undefined;
  clip: Box | undefined;
  layer: Group | undefined;
  srcActor: BattleActor | undefined;
  target: BattleActor | undefined;
  /**
   * Seconds since the present stage began, not since the launch: a ray starts again from 0
   * whenever it goes over to its next stage.
   */
  passTime = 0;
  totalTime = 0;
  /**
   * Only rays read it. A bullet moves along its curve by the plain share of time.
   */
  private easeFunc: Ease = (t) => t;
  /** the part of the flight after which it ends */
  private endAlpha = 1;
  private beginRotation = 0;
  private endRotation = 0;
  /**
   * The present stage: `fly` for a bullet; for a ray `growRay`, then `drawBack` if the row has
   * `back`, then `linger` if it has `delay`. The methods are stored unbound, so it has to be
   * called as a member of `this`.
   */
  private updateFunc: ((dt: number) => unknown) | undefined;

  constructor(projectileId: number) {
    super();
    // Read once and kept while the missile goes in and out of the pool. A changed row shows only
    // in missiles that are made later.
    this.cdata = table.get('projectile', projectileId);
  }

  /** Puts it on the layer and answers how many seconds it flies. Then it goes into the view's container. */
  setPath(source: BattleActor, target: BattleActor, layer: Group): number {
    const { cdata, vPosBegin: from, vPosMiddle: middle, vPosEnd: to } = this;
    const { align, ease = 'linear', preEnd, offsetX = 0, offsetY = 0, initDist, arch = 0, velo } = cdata;
    this.srcActor = source;
    this.target = target;
    this.layer = layer;
    this.easeFunc = getEaseFunc(ease) ?? ((t) => t);
    this.endAlpha = preEnd || 1;
    this.passTime = 0;

    from.set(source.vPos.x, source.vPos.y - heightOf(source, align));
    to.set(target.vPos.x, target.vPos.y - heightOf(target, align));
    // A joint replaces the start, so the offsets of the row count only without one. If the figure
    // lacks the joint, the start stays at the height that `align` gave.
    if (cdata.anchor) this.updateByAnchor();
    else {
      from.x += offsetX * (source.vDir.x > 0 ? 1 : -1) * source.fixScale;
      from.y += offsetY * source.fixScale;
    }
    // The start must be final before the middle and the time are derived from it.
    if (initDist) this.moveForward(initDist);
    vec2.middleOut(from, to, middle);
    // A negative arch bends the way upwards. Over 400 pixels, -0.5 lifts this control point by 200
    // and the curve itself by half of that, 100. A vertical shot stays straight.
    middle.y += Math.abs(from.x - to.x) * arch;
    this.totalTime = vec2.distance(from, to) / velo;
    from.copyOut(this.vPos);
    this.build();
    return this.totalTime;
  }

  /**
   * Nothing is left to do: setPath has already built the picture.
   */
  protected override onCreate(): void {}

  protected override onUpdate(): void {
    this.updateFunc?.(director.tickSec);
  }

  protected override onDestroy(): void {
    this.display?.removeFromParent();
    this.clip?.destroy();
    this.display = this.clip = this.layer = this.srcActor = this.target = this.updateFunc = undefined;
    // Comes last, because the next fetch may hand this object out again. The references are
    // dropped before, so that it holds on to no figure while it waits.
    gameCache.recycle(this);
  }

  // Where it starts

  private get bone(): Bone | undefined {
    // Looked up at each use, so that a ray follows the joint of whatever display the figure has
    // now.
    const { anchor } = this.cdata;
    return anchor ? this.srcActor?.display?.getBone(anchor) : undefined;
  }

  /** It starts at a joint of the figure, and ends when that is gone. */
  private updateByAnchor(): void {
    if (!this.cdata.anchor) return;
    const shown = this.srcActor?.display;
    const { bone } = this;
    if (!shown) this.finish();
    else if (bone) {
      this.vPosBegin.set(shown.x + bone.x * shown.contentScaleX, shown.y + bone.y * shown.contentScaleY);
    }
  }

  private moveForward(distance: number): void {
    const { vPosBegin: from, vPosEnd: to, bone } = this;
    // A weapon in the hand moves on the way the joint points, anything else straight towards the
    // end.
    if (bone) vec2.fromAngleOut(Math.PI - bone.rotation, direction);
    else vec2.normalizeOut(vec2.directionOut(to, from, direction), direction);
    from.set(from.x + direction.x * distance, from.y + direction.y * distance);
  }

  // What is seen

  private build(): void {
    const { cdata, vPosBegin: from, vPosMiddle: middle, vPosEnd: to, srcActor, target } = this;
    const display = Object.assign(new Box(), { width: 0, height: 0 });
    this.display = display;
    if (cdata.ref === WAY) vec2.subOut(to, from, direction);
    else vec2.fromObjectOut((cdata.ref ? srcActor : target)?.vDir ?? direction, direction);
    // `turn` scales the display and sets endRotation, so the display must be assigned before it,
    // and rotationAtStart, which may answer endRotation, must come after it.
    const drawing = this.turn(direction);
    this.beginRotation = cdata.type === Turning.TURNED ? this.rotationAtStart() : 0;

    this.clip = this.picture(drawing);
    display.addChild(this.clip);
    const isRay = cdata.rtype === PictureKind.RAY;
    display.angle = isRay ? this.endRotation : this.beginRotation;
    // A curve leaves its start towards its control point, so the first picture already has the
    // heading that `fly` goes on with.
    if (!isRay && cdata.fixHeading) display.angle = angleOf(vec2.subOut(middle, from, step)) + 180;
    display.alpha = cdata.alpha ?? 1;
    vec2.toPointOut(from, display);
    this.layer?.addChild(display);
    this.updateFunc = isRay ? this.growRay : this.fly;
  }

  /** Follows a direction in the way that the row names. The answer is the drawing that shows it. */
  private turn(dir: Point): number {
    const { cdata, display } = this;
    const sign = { x: 1, y: 1 };
    let shown = 0;
    this.endRotation = 0;
    if (cdata.type === Turning.FOUR_WAYS) {
      const { drawing, mirrored } = drawingFor(dir);
      shown = drawing;
      if (mirrored) sign.x = -1;
    } else if (cdata.type === Turning.SIDEWAYS && dir.x < 0) sign.x = -1;
    else if (cdata.type === Turning.UPSIDE_DOWN && dir.y < 0) sign.y = -1;
    else if (cdata.type === Turning.TURNED) {
      if (cdata.rtype === PictureKind.SKELETON) this.endRotation = inCircle(angleOf(dir) - 180);
      else if (dir.x < 0) {
        // Mirrored and turned by the angle of the opposite direction: a shot to the left is not
        // upside down, as half a turn would leave it.
        sign.x = -1;
        this.endRotation = inCircle(angleOf({ x: -dir.x, y: -dir.y }));
      } else this.endRotation = inCircle(angleOf(dir));
    }
    const { scale = 1 } = cdata;
    if (display) Object.assign(display, { scaleX: scale * sign.x, scaleY: scale * sign.y });
    return shown;
  }

  /** A weapon that is thrown leaves the hand as it was held there. */
  private rotationAtStart(): number {
    if (!this.cdata.anchor || !this.srcActor?.display) return this.endRotation;
    const { bone } = this;
    if (!bone) return 0;
    const { slot } = bone;
    if (slot) {
      slot.visible = false;
      // The timer belongs to the scene's view and holds the slot itself, so the weapon comes back
      // to the hand even if the missile has ended or flies again by then.
      director.scene.baseView.setTimeout(() => Object.assign(slot, { visible: true }), null, HIDDEN_MS);
    }
    return inCircle(360 - radToDeg(bone.rotation));
  }

  /** Each flight has a picture of its own, so that one that is late cannot appear in the next. */
  private picture(drawing: number): Box {
    const { rtype, res, scaleGrid } = this.cdata;
    switch (rtype) {
      case PictureKind.SKELETON: {
        const figure = new Armature(res);
        figure.play(res, -1);
        return figure;
      }
      case PictureKind.IMAGE:
        return middleImage(getIcon(res));
      case PictureKind.RAY:
        return new Ray(res, scaleGrid ?? [0, 0, 0, 0]);
      default:
        return new MClip(drawing ? `${res}-${drawing}` : res);
    }
  }

  // A bullet

  private fly(dt: number): void {
    const { cdata, display, vPos, vPosBegin: from, vPosMiddle: middle, vPosEnd: to, endAlpha } = this;
    this.passTime += dt;
    const share = this.passTime / this.totalTime;
    // Written as a negation so that NaN ends the flight too: with start and end in one place,
    // totalTime is 0 and 0 / 0 is no number.
    if (!display || !(share < endAlpha)) {
      this.arrive();
      this.finish();
      return;
    }
    vec2.beizerOut(from, middle, to, share, next);
    // The heading runs from the last place to the new one, so vPos may only be overwritten
    // afterwards.
    if (cdata.fixHeading) display.angle = angleOf(vec2.directionOut(next, vPos, step)) + 180;
    else if (cdata.spin && cdata.spin > 0) display.angle += cdata.spin * dt;
    else if (cdata.keepUp) {
      // Reaches endRotation just when the flight ends. From 90 to 30 with an endAlpha of 0.5, a
      // share of 0.25 gives 90 - 60 * 0.25 / 0.5 = 60.
      display.angle = this.beginRotation + ((this.endRotation - this.beginRotation) * share) / endAlpha;
    }
    next.copyOut(vPos);
    vec2.toPointOut(next, display);
  }

  private arrive(): void {
    if (this.cdata.pfx === 1) this.target?.addVFX(HIT);
  }

  // A ray

  private growRay(dt: number): void {
    this.passTime += dt;
    const share = this.passTime / this.totalTime;
    this.updateByAnchor();
    if (share < this.endAlpha) {
      this.drawRay(this.easeFunc(share));
      return;
    }
    this.arrive();
    if (!this.cdata.back) this.finish();
    else {
      // totalTime stays, so the ray draws back in the time it took to grow. The hit has been shown
      // already, at full reach.
      this.passTime = 0;
      this.updateFunc = this.drawBack;
    }
  }

  private drawBack(dt: number): void {
    this.passTime += dt;
    this.updateByAnchor();
    const share = this.passTime / this.totalTime;
    if (share < this.endAlpha) {
      // The way back mirrors the way out: with a linear ease and an endAlpha of 1, a share of 0.25
      // leaves 0.75 of the length.
      this.drawRay(this.endAlpha - this.easeFunc(share));
      return;
    }
    const { delay } = this.cdata;
    if (!delay || !this.target) this.finish();
    else {
      this.passTime = 0;
      this.totalTime = delay * TICK_SEC;
      // The ray now points at the feet of the target where it stands at this moment; later steps
      // are not followed.
      this.target.vPos.copyOut(this.vPosEnd);
      this.updateFunc = this.linger;
    }
  }

  private linger(dt: number): void {
    const share = this.passTime / this.totalTime;
    this.passTime += dt;
    if (share > 1) {
      this.finish();
      return;
    }
    this.updateByAnchor();
    this.turn(vec2.subOut(this.vPosEnd, this.vPosBegin, direction));
    if (this.display) this.display.angle = this.endRotation;
    // No length of its own is left, but Ray never gets shorter than its two ends, so these stay
    // visible.
    this.drawRay(0);
  }

  /** Over so much of its way. */
  private drawRay(share: number): void {
    const { clip, display, vPosBegin: from, vPosEnd: to } = this;
    if (display) vec2.toPointOut(from, display);
    // Measured anew each time, because the start may move with the joint.
    if (clip instanceof Ray) clip.length = vec2.distance(from, to) * share;
  }
}

gameCache.register(Projectile, (id) => new Projectile(Number(id)));

/** From the pool. */
export function fetchProjectile(projectileId: number): Projectile {
  table.get('projectile', projectileId); // fails before anything is made
  return gameCache.fetch(Projectile, projectileId) as Projectile;
}
