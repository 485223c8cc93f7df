/** Takes a hero off his stand and carries him to another one. One finger does it; others are not heard meanwhile. */
import type { Group } from '#engine/display/group';
import type { Image } from '#engine/display/image';
import { TOUCH, type Touch } from '#engine/touch';
import { removeTweens, tween } from '#engine/tween';
import type { Point } from '#framework/geometry/vec2';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';

const FREE = 'W-YXBZ-Xzhi_png';
const AIM = 'W-YXBZ-Xzhi02_png';
const LIGHT_MS = 160;
const LIFT_MS = 80;
const LIFTED = 1.08;

/**
 * Exists from the moment a hero is taken until cancel(). `from` and `aim` are indexes into the
 * stands.
 */
interface Held {
  finger: number;
  from: number;
  /** the stand that shines */
  aim: number;
  figure: Group;
  /** from the finger to his feet */
  grip: Point;
}

/** A stand holds its base, its light, and a hero or nobody. */
const lightOf = (stand: Group) => stand.children[1] as Image;
/**
 * Accepts undefined because standAt() answers -1 beside the stands, and stands[-1] is undefined.
 * An empty stand gives the same result, so begin() needs one check for both.
 */
const figureOn = (stand: Group | undefined) => stand?.children[2] as Group | undefined;

/** A hero is taller than his stand. */
const covers = (stand: Group, { x, y }: Point): boolean =>
  Math.abs(x - stand.x) <= 100 && y >= stand.y - 100 && y <= stand.y + 50;

/**
 * Knows stands by their index and nothing of teams; onDrop decides what a drop means. The stands'
 * x and y are compared with touches local to `area`, so they must be in its coordinates.
 */
export class HeroDrag {
  private held?: Held;

  constructor(
    private readonly area: Group,
    private readonly stands: readonly Group[],
    private readonly onDrop: (from: number, to: number) => unknown,
  ) {
    area.on(TOUCH.begin, this.begin, this);
    area.on(TOUCH.move, this.move, this);
    for (const end of [TOUCH.end, TOUCH.outside, TOUCH.cancel]) area.on(end, this.end, this);
  }

  private begin(touch: Touch): void {
    if (this.held && !touch.isPrimary) return;
    this.cancel(); // the first finger is down again: its end was lost
    const finger = touch.getLocalPosition(this.area);
    const from = this.standAt(finger);
    const figure = figureOn(this.stands[from]);
    if (!figure) return;
    const { x, y } = this.stands[from];
    // With the stand at (100, 300) and the finger at (110, 270) the grip is (-10, 30). Finger plus
    // grip is (100, 300) again, so the hero does not jump when he is taken.
    const grip = { x: x - finger.x, y: y - finger.y };
    this.held = { finger: touch.pointerId, from, aim: from, figure, grip };
    // His coordinates now count from the area and no longer from his stand, so carry() has to
    // follow at once.
    this.area.addChild(figure);
    sound.play(sounds.lift);
    this.carry(figure, finger, grip);
    // The figure is mirrored at rest, with scaleX at -1. The minus keeps him facing the same way
    // as he grows.
    tween(figure).to({ scaleX: -LIFTED, scaleY: LIFTED }, LIFT_MS);
    this.light(from);
  }

  private move(touch: Touch): void {
    const { held, area } = this;
    // Also returns when nobody is held, since undefined equals no pointer id.
    if (touch.pointerId !== held?.finger) return;
    const finger = touch.getLocalPosition(area);
    const isInside = finger.x >= 0 && finger.y >= 0 && finger.x <= area.width && finger.y <= area.height;
    if (!isInside) {
      this.cancel();
      return;
    }
    this.carry(held.figure, finger, held.grip);
    const aim = this.standAt(finger);
    // Between two stands the last one goes on shining. A drop there still counts as beside them,
    // because end() looks at the finger and not at `aim`.
    if (aim < 0 || aim === held.aim) return;
    lightOf(this.stands[held.aim]).source = FREE;
    lightOf(this.stands[aim]).source = AIM;
    held.aim = aim;
  }

  private end(touch: Touch): void {
    const { held } = this;
    if (touch.pointerId !== held?.finger) return;
    const to = this.standAt(touch.getLocalPosition(this.area));
    // The hero is home and `held` is cleared before onDrop runs, so the receiver finds the stands
    // in order. Dropping him on his own stand is reported too, with equal indexes.
    this.cancel();
    sound.play(sounds.place);
    if (to >= 0) this.onDrop(held.from, to);
  }

  /** Whoever is held goes back to his stand. */
  cancel(): void {
    const { held, stands } = this;
    if (!held) return;
    this.held = undefined;
    // Must come before the reset, or a lift still running would go on writing the scale.
    removeTweens(held.figure);
    Object.assign(held.figure, { x: 0, y: 0, scaleX: -1, scaleY: 1 });
    stands[held.from].addChild(held.figure);
    for (const light of stands.map(lightOf)) {
      removeTweens(light);
      light.visible = false;
    }
  }

  /**
   * A stand at (300, 400) covers x from 200 to 400 and y from 300 to 450. Where two overlap the
   * earlier one wins; -1 means none.
   */
  private standAt(point: Point): number {
    return this.stands.findIndex((stand) => covers(stand, point));
  }

  private carry(figure: Group, finger: Point, grip: Point): void {
    Object.assign(figure, { x: finger.x + grip.x, y: finger.y + grip.y });
  }

  private light(aim: number): void {
    this.stands.map(lightOf).forEach((light, stand) => {
      Object.assign(light, { source: stand === aim ? AIM : FREE, visible: true });
      tween(light).set({ alpha: 0 }).to({ alpha: 1 }, LIGHT_MS);
    });
  }
}
