/**
 * Moves and scales a world under a fixed window.
 *
 * @namespace util
 */

import { clock } from '#engine/clock';
import type { Box } from '#engine/display/box';
import { director } from '#framework/director';
import { type Point, vec2 } from '#framework/geometry/vec2';
import { clamp, nlerp } from '#framework/helpers/numbers';
import { noop } from '#framework/helpers/shared';
import { warn } from '#framework/log';
import { Shake } from './shake.ts';

/**
 * Told true at the goal, and false when something else takes the place of the move.
 */
type Ended = (arrived: boolean) => unknown;

/** On its way for a given time, or as a follower. */
interface Move<T> {
  source: T;
  target: T;
  /** seconds; none for a follower */
  total?: number;
  elapsed: number;
  done: Ended;
}

/**
 * Pixels of the world a second, for a follower whose target is slow or stands still.
 */
const LEAST_SPEED = 200;
/** Further away than this it follows twice as fast. */
const FAR = 400;
/**
 * Change of scale a second below which a follower goes straight to its goal.
 */
const ZOOM_STOP = 0.2;
const CENTRE_SECONDS = 0.5;

export class Camera {
  /**
   * May lie outside the bounds during a move; `corner` bounds what is shown, not this value.
   */
  private centre: vec2;
  private zoom = 1;
  private move?: Move<vec2>;
  private scaling?: Move<number>;
  private readonly shake = new Shake();

  // Following
  private followSteady = true;
  private followed?: { target: vec2; at: number };
  private followVelo?: number;
  private tolerance = 0;

  constructor(
    readonly world: Box,
    position: Point,
    public width: number,
    public height: number,
  ) {
    // Only a warning: `clamped` also copes with a world smaller than the window.
    if (width > world.width || height > world.height) warn(`场景太小(${world.width}, ${world.height})`);
    this.centre = this.clamped(position);
    this.place();
  }

  /** The middle of what is seen, in the world. */
  get position(): vec2 {
    return this.centre;
  }
  set position(position: Point) {
    this.endMove();
    this.followSteady = true;
    // The next `followPos` then has no earlier point, and does not take this jump for speed.
    this.followed = undefined;
    this.centre = this.clamped(position);
    this.place();
  }

  get scale(): number {
    return this.zoom;
  }
  set scale(scale: number) {
    this.endScaling();
    this.zoom = scale;
    this.place();
  }

  get view() {
    const { x, y } = this.corner();
    return { x, y, width: this.width / this.zoom, height: this.height / this.zoom };
  }

  /**
   * The corner includes the trembling, so a point is converted to where it is seen in this moment.
   */
  cameraToWorld(point: Point): vec2 {
    return vec2.add(this.corner(), vec2.scale(point, 1 / this.zoom));
  }

  /**
   * With the corner at 400, 400 and scale 2, the point 450, 470 is seen at 100, 140.
   */
  worldToCamera(point: Point): vec2 {
    return vec2.scale(vec2.sub(point, this.corner()), this.zoom);
  }

  /**
   * The goal is not bounded, so the view may stop at the edge before the time is over. With 0
   * seconds it arrives on the next update.
   */
  toPosition(target: Point, seconds: number, done: Ended = noop): void {
    this.endMove();
    this.move = { source: this.centre.copy(), target: vec2.fromObject(target), total: seconds, elapsed: 0, done };
  }

  toScale(target: number, seconds: number, done: Ended = noop): void {
    this.endScaling();
    this.scaling = { source: this.zoom, target, total: seconds, elapsed: 0, done };
  }

  postionCenter(): void {
    this.toPosition({ x: this.world.width / 2, y: this.world.height / 2 }, CENTRE_SECONDS);
  }

  /** Goes after somebody as fast as he goes; within `tolerance` it stands still. */
  followPos(point: Point, tolerance = 0): void {
    const target = vec2.fromObject(point);
    const { followed } = this;
    const at = clock.now();
    // The clock counts milliseconds: 6 pixels in 20 ms are 300 a second. A second call at the same
    // instant would divide by 0, so it keeps the speed known before.
    if (followed && at > followed.at)
      this.followVelo = (vec2.distance(target, followed.target) * 1000) / (at - followed.at);
    this.followed = { target, at };
    this.tolerance = tolerance;
    // Each call replaces the move, so a timed one under way is told false.
    this.endMove();
    this.move = { source: this.centre.copy(), target, elapsed: 0, done: noop };
  }

  followScale(target: number): void {
    this.endScaling();
    this.scaling = { source: this.zoom, target, elapsed: 0, done: noop };
  }

  scheduleShock(delay: number, duration: number): void {
    this.shake.schedule(delay, duration);
  }

  /** Once a frame. */
  update(): void {
    const seconds = director.tickSec;
    // Read before the steps, which clear the fields on arrival; the last frame would otherwise not
    // be placed.
    const { move, scaling } = this;
    if (scaling) this.stepScale(scaling, seconds);
    if (move) this.stepPosition(move, seconds);
    // The shake comes first in the condition, since `||` would skip its update whenever a move is
    // under way.
    if (this.shake.update(seconds) || move || scaling) this.place();
  }

  private stepScale(move: Move<number>, seconds: number): void {
    if (move.total === undefined) {
      const rest = move.target - this.zoom;
      // Goes four times the rest a second, slowing towards the goal. With a rest of 0.5 and a
      // frame of 0.02 s it goes 0.04; a rest of 0.004 or less is closed at once. The bound of 1
      // keeps frames over 0.25 s from overshooting.
      this.zoom = Math.abs(rest) <= ZOOM_STOP * seconds ? move.target : this.zoom + rest * Math.min(seconds * 4, 1);
      if (this.zoom === move.target) this.scaling = undefined;
      return;
    }
    move.elapsed += seconds;
    const part = Math.min(move.elapsed / move.total, 1);
    this.zoom = part < 1 ? nlerp(move.source, move.target, part) : move.target;
    if (part < 1) return;
    // Cleared before `done`, so that the callback can begin another scaling without losing it.
    this.scaling = undefined;
    move.done(true);
  }

  private stepPosition(move: Move<vec2>, seconds: number): void {
    if (move.total === undefined) {
      this.followStep(move, seconds);
      return;
    }
    move.elapsed += seconds;
    const part = Math.min(move.elapsed / move.total, 1);
    // The end is taken from the goal itself, so no rounding from the way there remains.
    this.centre = part < 1 ? vec2.lerp(move.source, move.target, part) : move.target.copy();
    if (part < 1) return;
    this.move = undefined;
    move.done(true);
  }

  private followStep(move: Move<vec2>, seconds: number): void {
    const distance = vec2.distance(this.centre, move.target);
    if (this.followSteady && distance <= this.tolerance) return;
    // Once it has set off it goes all the way to the target; the tolerance holds again after the
    // position has been set directly.
    this.followSteady = false;
    // The factor grows with the square of the distance: 1.25 at 200 and 2 from 400 on. Somebody at
    // 300 a second is followed at 375 from 200 away.
    const speed = Math.max(clamp(1 + (distance / FAR) ** 2, 1, 2) * (this.followVelo ?? 0), LEAST_SPEED);
    // Before any speed has been measured the step is the whole distance, so the first call leads
    // straight to the target.
    const step = this.followVelo === undefined ? distance : speed * seconds;
    if (distance > step) {
      this.centre = vec2.lerp(this.centre, move.target, step / distance);
      return;
    }
    this.centre = move.target.copy();
    this.move = undefined;
  }

  private endMove(): void {
    const { move } = this;
    // Cleared first: a callback that sets the position ends up here again and must not be told
    // twice.
    this.move = undefined;
    move?.done(false);
  }

  private endScaling(): void {
    const { scaling } = this;
    this.scaling = undefined;
    scaling?.done(false);
  }

  /** What is seen lies in the world; a world that is too small lies in what is seen. */
  private clamped({ x, y }: Point): vec2 {
    const { width, height, zoom, world } = this;
    // A window of 400 in a world of 1000 gives 200 to 800. When the world is smaller than what is
    // seen, the two bounds change places, so the smaller has to be sought each time.
    const bound = (value: number, half: number, size: number) =>
      clamp(value, Math.min(half, size - half), Math.max(half, size - half));
    return new vec2(bound(x, width / zoom / 2, world.width), bound(y, height / zoom / 2, world.height));
  }

  private corner(): vec2 {
    const { width, height, zoom } = this;
    // Bounded after the trembling is added, so not even a shake shows what lies beyond the edge,
    // and the centre itself stays untouched.
    const shown = this.clamped(vec2.add(this.centre, this.shake.offset));
    return vec2.sub(shown, { x: width / zoom / 2, y: height / zoom / 2 });
  }

  private place(): void {
    const { world, zoom } = this;
    const corner = this.corner();
    world.scaleX = zoom;
    world.scaleY = zoom;
    // The world moves against the view, in pixels of the window: a corner at 400 with scale 2 puts
    // it at -800.
    world.position.set(-corner.x * zoom, -corner.y * zoom);
  }
}
