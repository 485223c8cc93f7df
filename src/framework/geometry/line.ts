/** @namespace global */
import { type Point, vec2 } from './vec2.ts';

/** The line y = k * x + b. */
export class Line {
  constructor(
    public k: number,
    public b: number,
  ) {}

  /**
   * The slope is rise over run: (0, 1) and (1, 3) give k = 2 and b = 1.
   */
  static cross2point(p1: Point, p2: Point): Line {
    return Line.through(p1, (p2.y - p1.y) / (p2.x - p1.x));
  }

  /** Where two lines meet; nothing for parallels. */
  static crossPoint(l1: Line, l2: Line): Point | undefined {
    // Equal slopes would divide by zero below; a line compared with itself gives nothing either.
    if (l1.k === l2.k) return undefined;
    // Solves k1 * x + b1 = k2 * x + b2 for x.
    const x = (l2.b - l1.b) / (l1.k - l2.k);
    return { x, y: l1.y(x) };
  }

  static center(p1: Point, p2: Point): Point {
    return { x: (p1.x + p2.x) / 2, y: (p1.y + p2.y) / 2 };
  }

  static distance(p1: Point, p2: Point): number {
    return vec2.distance(p1, p2);
  }

  private static through(p: Point, k: number): Line {
    return new Line(k, p.y - k * p.x);
  }

  /**
   * The inverse of `y`, so it needs a slope other than 0.
   */
  x(y: number): number {
    return (y - this.b) / this.k;
  }

  y(x: number): number {
    return this.k * x + this.b;
  }

  /** The perpendicular through `p`. */
  normal(p: Point): Line {
    // Slopes of perpendicular lines multiply to -1: 2 becomes -0.5.
    return Line.through(p, -1 / this.k);
  }
}
