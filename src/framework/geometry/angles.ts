/** @namespace global */
import { vec2 } from './vec2.ts';

/**
 * Radians and degrees differ by the factor 180 / π, so π radians become 180 degrees.
 */
export const radToDeg = (radians: number): number => (radians * 180) / Math.PI;
export const degToRad = (degrees: number): number => (degrees * Math.PI) / 180;

/** The same direction within -180 to 180. */
export const normalizeDegree = (degrees: number): number => normalize(degrees, 180);
/**
 * Both ends of the range count as normal, so -π and π stay as they are although they are one
 * direction.
 */
export const normalizeRadian = (radians: number): number => normalize(radians, Math.PI);

/** Keeps the direction `dir` within `maxRad` of `axis`. */
export function pointTo(dir: vec2, axis: vec2, maxRad: number, out: vec2): vec2 {
  // The difference is normalized because the raw one can jump by a full turn: axis 3 and direction
  // -3 give 6, which becomes about -0.28. A positive `off` means that `dir` has the smaller angle,
  // so the nearer edge is `axisAngle - maxRad`. A turned result has length 1, an unturned one
  // keeps its own.
  const axisAngle = vec2.toAngle(axis);
  const off = normalizeRadian(axisAngle - vec2.toAngle(dir));
  if (Math.abs(off) <= maxRad) return dir.copyOut(out);
  return vec2.fromAngleOut(off > 0 ? axisAngle - maxRad : axisAngle + maxRad, out);
}

function normalize(angle: number, half: number): number {
  if (Math.abs(angle) <= half) return angle;
  // Adding `half` rounds to the nearest whole turn: 400 gives floor(580 / 360) = 1, hence 40.
  const turns = Math.floor((Math.abs(angle) + half) / (2 * half));
  return angle - Math.sign(angle) * turns * 2 * half;
}
