/**
 * The mutable vector that everything on the screen is computed with: x to the right, y down, angles in radians. Each
 * operation has a form ending in Out, which writes into the caller's vector, so that frame code allocates nothing.
 *
 * @namespace global
 */
import { nlerp } from '../helpers/numbers.ts';
import { polar } from './polar.ts';

/** Anything with a place; points of the engine are. */
export interface Point {
  x: number;
  y: number;
}

/** Reused by `iterBeizerOut`. */
const scratch: vec2[] = [];

export class vec2 {
  constructor(
    public x = 0,
    public y = 0,
  ) {}

  copy(): vec2 {
    return new vec2(this.x, this.y);
  }

  copyOut(out: vec2): vec2 {
    return out.set(this.x, this.y);
  }

  set(x: number, y: number): this {
    this.x = x;
    this.y = y;
    return this;
  }

  inverse(): vec2 {
    return new vec2(-this.x, -this.y);
  }

  inverseOut(out: vec2): vec2 {
    return out.set(-this.x, -this.y);
  }

  static zero = () => new vec2();
  static zeroOut = (out: vec2) => out.set(0, 0);

  /** The unit vector along x. */
  static one = () => new vec2(1, 0);
  static oneOut = (out: vec2) => out.set(1, 0);

  static equal = (a: Point, b: Point) => a.x === b.x && a.y === b.y;
  static fuzzyEqual = (a: Point, b: Point, eps = 2.3e-16) => vec2.distanceSq(a, b) < eps * eps;

  static toPoint = (v: Point): Point => ({ x: v.x, y: v.y });
  static toPointOut<P extends Point>(v: Point, out: P): P {
    out.x = v.x;
    out.y = v.y;
    return out;
  }

  static len = (v: Point) => Math.hypot(v.x, v.y);
  static lenSq = (v: Point) => v.x * v.x + v.y * v.y;
  static distance = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y);
  static distanceSq = (a: Point, b: Point) => (a.x - b.x) ** 2 + (a.y - b.y) ** 2;

  /** Scales `v` itself to length 1; a zero vector becomes (1, 0). */
  static normalize = (v: vec2) => vec2.normalizeOut(v, v);
  static normalizeOut(v: Point, out?: vec2 | null): vec2 {
    const target = out ?? new vec2();
    const length = vec2.len(v);
    return length ? target.set(v.x / length, v.y / length) : target.set(1, 0);
  }

  static add = (a: Point, b: Point) => vec2.addOut(a, b, new vec2());
  static addOut = (a: Point, b: Point, out: vec2) => out.set(a.x + b.x, a.y + b.y);
  static sub = (a: Point, b: Point) => vec2.subOut(a, b, new vec2());
  static subOut = (a: Point, b: Point, out: vec2) => out.set(a.x - b.x, a.y - b.y);
  static dot = (a: Point, b: Point) => a.x * b.x + a.y * b.y;
  static scale = (v: Point, factor: number) => vec2.scaleOut(v, factor, new vec2());
  static scaleOut = (v: Point, factor: number, out: vec2) => out.set(v.x * factor, v.y * factor);

  /** From `b` to `a`; (1, 0) when they are the same place. */
  static direction = (a: Point, b: Point) => vec2.directionOut(a, b, new vec2());
  static directionOut = (a: Point, b: Point, out: vec2) => (vec2.equal(a, b) ? out.set(1, 0) : vec2.subOut(a, b, out));

  static lerp = (a: Point, b: Point, t: number) => vec2.lerpOut(a, b, t, new vec2());
  static lerpOut = (a: Point, b: Point, t: number, out: vec2) => out.set(nlerp(a.x, b.x, t), nlerp(a.y, b.y, t));
  static middle = (a: Point, b: Point) => vec2.lerp(a, b, 0.5);
  static middleOut = (a: Point, b: Point, out: vec2) => vec2.lerpOut(a, b, 0.5, out);

  /** The quadratic Bezier curve from `p0` to `p2`, drawn towards `p1`. */
  static beizerOut = (p0: Point, p1: Point, p2: Point, t: number, out: vec2) =>
    out.set(nlerp(nlerp(p0.x, p1.x, t), nlerp(p1.x, p2.x, t), t), nlerp(nlerp(p0.y, p1.y, t), nlerp(p1.y, p2.y, t), t));

  /** The Bezier curve of any degree: neighbouring points are interpolated until one is left. */
  static iterBeizerOut(points: readonly Point[], t: number, out: vec2): vec2 {
    for (const [i, point] of points.entries()) {
      scratch[i] ??= new vec2();
      vec2.fromObjectOut(point, scratch[i]);
    }
    for (let left = points.length - 1; left > 0; left--) {
      for (let i = 0; i < left; i++) vec2.lerpOut(scratch[i], scratch[i + 1], t, scratch[i]);
    }
    return scratch[0].copyOut(out);
  }

  static fromArray = (a: readonly number[]) => new vec2(a[0], a[1]);
  static fromArrayOut = (a: readonly number[], out: vec2) => out.set(a[0], a[1]);
  static fromObject = (o: Point) => new vec2(o.x, o.y);
  static fromObjectOut = (o: Point, out: vec2) => out.set(o.x, o.y);

  static fromAngle = (angle: number) => vec2.fromAngleOut(angle, new vec2());
  static fromAngleOut = (angle: number, out: vec2) => out.set(Math.cos(angle), Math.sin(angle));
  static toAngle = (v: Point) => Math.atan2(v.y, v.x);

  static fromPolar = (p: polar) => vec2.fromPolarOut(p, new vec2());
  static fromPolarOut = (p: polar, out: vec2) => out.set(p.radius * Math.cos(p.theta), p.radius * Math.sin(p.theta));
  static toPolar = (v: Point) => vec2.toPolarOut(v, new polar());
  /** The zero vector points down. */
  static toPolarOut = (v: Point, out: polar) => out.set(vec2.len(v), v.x || v.y ? vec2.toAngle(v) : Math.PI / 2);
}

/** Shared by all; never written. */
export const VEC2_ZERO = Object.freeze(vec2.zero());
export const VEC2_ONE = Object.freeze(vec2.one());
export const VEC2_11 = Object.freeze(new vec2(1, 1));
