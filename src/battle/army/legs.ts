import { type Point, vec2 } from '#framework/geometry/vec2';
import { getNdir, getNormalizedDir } from '../unit/geometry.ts';

/** A part of an army's way: to a place, or a turn on the spot. */
export interface Leg {
  pos: vec2;
  /** how it faces there */
  dir: vec2;
  /** index of the given point that it belongs to */
  point: number;
}

/** Before it sets off to a point, an army turns towards it. */
export function legsAlong(points: readonly vec2[], from: vec2, facing: Point): Leg[] {
  const legs: Leg[] = [];
  const start = from.copy();
  for (const [point, pos] of points.entries()) {
    const before = points[point - 1] ?? start;
    const dir = vec2.direction(pos, before);
    if (point) legs.push({ pos: before, dir, point: point - 1 });
    else if (getNdir(dir) !== getNdir(facing)) legs.push({ pos: start, dir: getNormalizedDir(dir).copy(), point });
    legs.push({ pos, dir, point });
  }
  return legs;
}
