/** @namespace adventure */
import type { Box } from '#engine/display/box';
import { Image } from '#engine/display/image';
import { tween } from '#engine/tween';
import type { Point } from '#framework/geometry/vec2';
import { noop } from '#framework/helpers/shared';

/** A picture that flies to its place in an arc. */
export class FlyImg extends Image {
  private at = 0;

  constructor(
    layer: Box,
    source: Image['source'],
    private readonly begin: Point,
    private readonly end: Point,
  ) {
    // The points are stored as soon as super returns, so the setter of f can already read them and
    // place the picture at its start before it joins the layer.
    super();
    this.source = source;
    this.f = 0;
    layer.addChild(this);
  }

  get f(): number {
    return this.at;
  }
  set f(f: number) {
    this.at = f;
    const { begin, end } = this;
    // The bend lies straight above or below the start. From y 800 to y 200 it is at 300, so
    // halfway through the flight y is 0.25 * 800 + 0.5 * 300 + 0.25 * 200 = 400.
    const mid = { x: begin.x, y: 0.3 * (begin.y + end.y) };
    const bend = (a: number, b: number, c: number) => (1 - f) ** 2 * a + 2 * f * (1 - f) * b + f ** 2 * c;
    this.x = bend(begin.x, mid.x, end.x);
    this.y = bend(begin.y, mid.y, end.y);
  }

  /**
   * Takes 1200 ms with its waits. The picture destroys itself before the callback runs, so the
   * callback must not use it.
   */
  fly(callback: () => unknown = noop): void {
    tween<FlyImg>(this)
      .wait(100)
      .to({ f: 1 }, 500)
      .wait(500)
      .to({ alpha: 0 }, 100)
      .call(() => {
        this.destroy({ children: true });
        callback();
      });
  }
}
