/** @namespace kstd */
import { error } from '../log.ts';
import { type Point, vec2 } from './vec2.ts';

/** A place on the way, and whether the way passes through it (1) or is only drawn towards it (0). */
export type PathPoint = [x: number, y: number, kind: 0 | 1];

interface Segment {
  points: Point[];
  length: number;
  /** the share of the whole length that lies before it */
  alph: number;
}

/** A chain of Bezier curves from one solid point to the next, shaped by the virtual points between them. */
export class Path {
  private segments?: Segment[];
  private length = 0;

  private readonly points: PathPoint[];

  /** With points the path is ready at once; without, it waits for them and for `commit`. */
  constructor(points?: PathPoint[]) {
    this.points = points ?? [];
    if (points) this.commit();
  }

  addSolidPoint(x: number, y: number): void {
    this.points.push([x, y, 1]);
  }

  addVirtualPoint(x: number, y: number): void {
    this.points.push([x, y, 0]);
  }

  /** Builds the curves. */
  commit(): void {
    const segments: Segment[] = [];
    let open: Segment | undefined;
    this.length = 0;
    for (const [x, y, kind] of this.points) {
      const point = { x, y };
      if (open) {
        const step = vec2.distance(open.points[open.points.length - 1], point);
        open.points.push(point);
        open.length += step;
        this.length += step;
        if (kind) segments.push(open);
      }
      if (!open || kind) open = { points: [point], length: 0, alph: 0 };
    }
    let before = 0;
    for (const segment of segments) {
      segment.alph = before / this.length || 0; // a path that stays in one place has no length
      before += segment.length;
    }
    this.segments = segments;
  }

  get ready(): boolean {
    return Boolean(this.segments);
  }

  get len(): number {
    return this.length;
  }

  get startVec(): vec2 | undefined {
    return this.vecAt(0);
  }

  get endVec(): vec2 | undefined {
    return this.vecAt(-1);
  }

  toData(): PathPoint[] {
    return this.points;
  }

  /** The place at the fraction `t` of the whole length; nothing, and `out` as it was, for a path without curves. */
  lerpOut(t: number, out: vec2): vec2 | undefined {
    if (!this.segments) {
      error('kstd.Path: path is not built!');
      return out;
    }
    const next = this.segments.findIndex(({ alph }, i) => i > 0 && t < alph);
    const segment = this.segments.at(next - (next > 0 ? 1 : 0));
    if (!segment) return undefined;
    const end = next > 0 ? this.segments[next].alph : 1;
    const local = t < end ? (t - segment.alph) / (end - segment.alph) : 1;
    return vec2.iterBeizerOut(segment.points, local, out);
  }

  private vecAt(place: number): vec2 | undefined {
    const point = this.segments && this.points.at(place);
    return point && vec2.fromArray(point);
  }
}
