/** @namespace global */
import { randomFloat } from '../helpers/random.ts';
import { type Point, vec2 } from './vec2.ts';

/** A place at exactly `radius` from `centre`, in any direction. */
export const randomDist = (centre: Point, radius: number): vec2 => randomDistOut(centre, radius, new vec2());

export function randomDistOut(centre: Point, radius: number, out: vec2): vec2 {
  const angle = randomFloat(0, 2 * Math.PI);
  return out.set(centre.x + radius * Math.cos(angle), centre.y + radius * Math.sin(angle));
}
