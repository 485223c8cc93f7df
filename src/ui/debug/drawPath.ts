/** Adds the picture of a path to `kstd.Path`, which draws nothing itself. */
import { Graphics } from 'pixi.js';
import { Path } from '#framework/geometry/path';
import { vec2 } from '#framework/geometry/vec2';

declare module '#framework/geometry/path' {
  interface Path {
    /** The curve, with its solid and its virtual points. */
    debug(samples?: number): Graphics;
  }
}

const CURVE = 0x00ff00;
const SOLID = 0xffff00;
const VIRTUAL = 0x00ffff;

Path.prototype.debug = function (samples = 200) {
  const picture = new Graphics();
  const place = new vec2();
  for (let i = 0; this.ready && i < samples; i++) {
    if (this.lerpOut(i / samples, place)) picture.circle(place.x, place.y, 4).fill(CURVE);
  }
  for (const [x, y, kind] of this.toData()) picture.circle(x, y, 8).fill(kind ? SOLID : VIRTUAL);
  return picture;
};
