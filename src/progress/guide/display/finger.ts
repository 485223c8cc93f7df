/**
 * The pointing hand.
 *
 * @namespace guide
 */
import { Group } from '#engine/display/group';
import { director } from '#framework/director';
import type { Point } from '#framework/geometry/vec2';
import { getConst } from '#framework/lookups';
import { Armature } from '#ui/animation/armature';
import { loadArmatureRes } from '#ui/animation/armatureRes';
import { emptyBox } from '#ui/emptyBox';

const SKELETON = 'guide_finger';
const SCALE = 0.85;

/** The finger of a step that does not say where it points; any other points downwards. */
export const UPWARDS = 1;

/** Holds the hand, and never takes a touch. */
export class FingerHolder extends Group {
  finger?: Armature;
  private direction = UPWARDS;

  constructor() {
    super();
    this.eventMode = 'none';
  }

  load(): void {
    addFingerAni(this, () => this.point(this.direction));
  }

  point(direction: number): void {
    this.direction = direction;
    this.finger?.play(direction === UPWARDS ? 'up' : 'down', 0);
  }

  empty(): void {
    this.finger = undefined;
    emptyBox(this);
  }
}

/** Puts a hand into the holder, as soon as it is loaded, in place of what is there. */
export function addFingerAni(container: FingerHolder, done: (finger: Armature) => unknown, clear = true): void {
  loadArmatureRes(SKELETON, () => {
    if (clear) container.empty();
    const finger = new Armature(SKELETON);
    Object.assign(finger, { scaleX: SCALE, scaleY: SCALE });
    container.finger = container.addChild(finger);
    done(finger);
  });
}

/** Moves on towards the goal, as far as the finger flies in this frame. True when it has arrived. */
export function fly(from: Point, goal: Point): boolean {
  const step = (director.tickMs * getConst('FIRST_GUIDE_MOVE_SPEED', 1000)) / 1000;
  const [dx, dy] = [goal.x - from.x, goal.y - from.y];
  const distance = Math.hypot(dx, dy);
  const share = distance > step ? step / distance : 1;
  from.x = share === 1 ? goal.x : from.x + dx * share;
  from.y = share === 1 ? goal.y : from.y + dy * share;
  return share === 1;
}
