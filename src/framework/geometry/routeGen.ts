/**
 * Makes route maps, from the console: `editor.getMapData(1).route(0, 5)`.
 *
 * @namespace editor
 */
import { error } from '../log.ts';
import { table } from '../table.ts';
import { RouteMap, type RoutePoint } from './routeMap.ts';
import { type Point, vec2 } from './vec2.ts';

declare module '#framework/tables' {
  interface Tables {
    /** by map: its points */
    mapData: {
      x: number;
      y: number;
      isStart?: boolean;
      north?: number;
      south?: number;
      siege?: number;
      /** the points that it leads to */
      link?: readonly number[];
    };
  }
}

const NOWHERE: RoutePoint = { start: false, event: false };

/** Points that are pinned to a map, and joined by links. */
export class RouteGen {
  private readonly points: vec2[] = [];
  private readonly props: RoutePoint[] = [];
  private readonly links: [a: number, b: number][] = [];

  /** Gives the point's index. */
  pin(point: Point, prop = NOWHERE): number {
    this.props.push(prop);
    return this.points.push(vec2.fromObject(point)) - 1;
  }

  link(a: number, b: number): void {
    this.links.push([a, b], [b, a]);
  }

  gen(): RouteMap {
    const { points, props } = this;
    const far = points.map(() => points.map(() => Number.POSITIVE_INFINITY));
    const next = points.map(() => points.map(() => -1));
    for (const [a, b] of this.links) {
      const length = vec2.distance(points[a], points[b]);
      if (length) [far[a][b], next[a][b]] = [length, b];
    }
    // every way is tried over every point between
    for (const k of points.keys()) {
      for (const i of points.keys()) {
        for (const j of points.keys()) {
          const length = far[i][k] + far[k][j];
          if (i === j || i === k || j === k || length >= far[i][j]) continue;
          [far[i][j], next[i][j]] = [length, next[i][k]];
        }
      }
    }
    return new RouteMap(points, props, next);
  }
}

/** The ways of a map of the table. */
export function getMapData(mapId: number): RouteMap {
  const rows = Object.entries(table.getGroup('mapData', mapId) ?? {});
  const indices = new Map(rows.map(([id], i) => [Number(id), i]));
  const routes = new RouteGen();
  for (const [, { x, y, isStart, north, south, siege }] of rows) {
    routes.pin({ x, y }, { start: !!isStart, event: !!(north || south), north, south, siege });
  }
  for (const [i, [id, { link = [] }]] of rows.entries()) {
    for (const target of link) {
      const other = indices.get(target);
      if (other === undefined) error(`editor.getMapData: link vid not exist.(id=${mapId} vid=${id} link=${target})`);
      else routes.link(i, other);
    }
  }
  return routes.gen();
}
