/**
 * Flies an object along a curve, as rewards fly to their counters:
 *
 *     const flight = FlyTo.flyToNode(icon, this.imBag, 0, 0, 600, true);
 *     tween(icon).to({ alpha: 0.3 }, flight.time * 1000);
 *
 * @namespace kui
 */
import type { Box } from '#engine/display/box';
import { director } from '#framework/director';
import { Entity } from '#framework/entities/entity';
import { type Point, vec2 } from '#framework/geometry/vec2';
import { assert } from '#framework/log';

export class FlyTo extends Entity {
  /** pixels per second; counts for the next end that is set */
  velo = 800;
  /** how long the flight takes, in seconds */
  time = 0;
  removesObject = false;
  finishCallback: (() => unknown) | undefined;

  private passed = 0;
  private readonly start = new vec2();
  private readonly control = new vec2();
  private readonly end = new vec2();
  private readonly place = new vec2();

  /** To a point of the object's parent. */
  static flyToPos(object: Box, x: number, y: number, speed = 0): FlyTo {
    const flight = new FlyTo(object, speed);
    flight.setEndPos(x, y);
    return flight.takeOff();
  }

  /** To the anchor point of another object, or a place beside it. */
  static flyToNode(
    object: Box,
    node: Box,
    dx = 0,
    dy = 0,
    speed = 0,
    removesObject = false,
    finishCallback?: () => unknown,
  ): FlyTo {
    const flight = new FlyTo(object, speed);
    flight.setEndNode(node, dx, dy);
    return Object.assign(flight, { removesObject, finishCallback }).takeOff();
  }

  constructor(
    private readonly object: Box,
    speed = 0,
  ) {
    super();
    if (speed) this.velo = speed;
  }

  private takeOff(): this {
    director.scene.container.addEntity(this);
    return this;
  }

  setEndPos(x: number, y: number): void {
    assert(!this.isStart, 'FlyTo: setEndPos before onCreate!');
    const { object, start, control, end } = this;
    vec2.fromObjectOut(object, start);
    end.set(x, y);
    const distance = vec2.distance(start, end);
    this.time = distance / this.velo;
    vec2.middleOut(start, end, control);
    this.bend(distance / 2, object.parent ? object.parent.toLocal(control, object) : object.toGlobal(control));
  }

  setEndNode(node: Box, dx = 0, dy = 0): void {
    assert(!this.isStart, 'FlyTo: setEndNode before onCreate!');
    const { x, y } = node.toGlobal({ x: node.anchorX, y: node.anchorY });
    const place = { x: x + dx, y: y + dy };
    const end = this.object.parent?.toLocal(place) ?? place;
    this.setEndPos(end.x, end.y);
  }

  /** Draws the curve towards the middle of the screen. */
  private bend(by: number, seen: Point): void {
    const { start, control, end } = this;
    if (Math.abs(end.x - start.x) > Math.abs(end.y - start.y)) control.y += seen.y > director.height / 2 ? -by : by;
    else control.x += seen.x > director.width / 2 ? -by : by;
  }

  protected override onCreate(): void {}

  protected override onUpdate(): void {
    const { object, start, control, end, place, time } = this;
    this.passed += director.tickSec;
    if (this.passed < time) {
      vec2.toPointOut(vec2.beizerOut(start, control, end, this.passed / time, place), object);
      return;
    }
    vec2.toPointOut(end, object);
    if (this.removesObject) object.removeFromParent();
    const { finishCallback } = this;
    this.finishCallback = undefined;
    finishCallback?.();
    this.finish();
  }

  protected override onDestroy(): void {}
}
