/** @namespace level */
import { type Point, vec2 } from './vec2.ts';

/** What is at a point of a map. */
export interface RoutePoint {
  start: boolean;
  /** there is something to its north or south */
  event: boolean;
  north?: number;
  south?: number;
  siege?: number;
}

/** The shortest ways between the points of a map. `editor.RouteGen` works them out. */
export class RouteMap {
  /** by point: those that are one step away */
  readonly link: readonly number[][];

  constructor(
    readonly vec: readonly vec2[],
    readonly prop: readonly RoutePoint[],
    /** the next point on the way from one to another; -1 where none leads there */
    readonly map: readonly (readonly number[])[],
  ) {
    this.link = map.map((row, i) => row.flatMap((next, j) => (next === j && i !== j ? j : [])));
  }

  /** -1 when there are no points; of equally near ones the first. */
  searchNearestVec(position: Point): number {
    const distances = this.vec.map((point) => vec2.distanceSq(point, position));
    return distances.indexOf(Math.min(...distances));
  }

  /** Both ends included. Empty when no way leads there. */
  routeVids(from: number, to: number): number[] {
    const ids = [from];
    for (let at = from; at !== to; ids.push(at)) {
      at = this.map[at][to];
      if (at < 0) return [];
    }
    return ids;
  }

  vidsToPath(ids: readonly number[]): vec2[] {
    return ids.map((id) => this.vec[id]);
  }

  route(from: number, to: number): vec2[] {
    return this.vidsToPath(this.routeVids(from, to));
  }

  debug(): void {
    console.table(this.map);
  }
}
