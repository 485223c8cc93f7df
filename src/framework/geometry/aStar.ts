/** @namespace kstd */
import { log } from '../log.ts';
import type { Point } from './vec2.ts';

/** A cell that the search has seen: the way from the start so far, the estimate of the rest, their sum. */
export interface PathNode extends Point {
  g: number;
  h: number;
  f: number;
  parent?: PathNode;
}

const STRAIGHT = 10;
const DIAGONAL = 14;

const SIDES = [
  [-1, 0],
  [1, 0],
  [0, -1],
  [0, 1],
];

/** Finds ways over a small grid, given as rows of cells, of which the truthy ones can be walked. */
export class AStar {
  private readonly isHex: boolean;
  private open: PathNode[] = [];
  private closed: PathNode[] = [];
  private found?: PathNode;

  /** With `oddr` 1 the odd rows are shifted to the right, and a cell has six neighbours in place of four. */
  constructor(
    private readonly map: readonly (readonly unknown[])[],
    oddr?: number,
  ) {
    this.isHex = oddr === 1;
  }

  /** Whether there is a way. The start itself need not be walkable. */
  findPath(start: Point, end: Point): boolean {
    const h = this.estimate(start, end);
    this.open = [{ x: start.x, y: start.y, g: 0, h, f: h }];
    this.closed = [];
    this.found = undefined;
    while (this.open.length) {
      // a stable sort: of equal costs the earlier entry stays first
      this.open.sort((a, b) => a.f - b.f);
      const node = this.open.shift() as PathNode;
      this.closed.push(node);
      if (isAt(node, end.x, end.y)) {
        this.found = node;
        return true;
      }
      this.visitNeighbours(node, end);
    }
    return false;
  }

  /** The cells of the way that was found, from the end back to the start; `debug` logs them in walking order. */
  getPath(debug = false): PathNode[] | undefined {
    if (!this.found) return undefined;
    const path: PathNode[] = [];
    for (let node: PathNode | undefined = this.found; node; node = node.parent) path.push(node);
    if (debug) for (const { x, y, g, h, f } of path.toReversed()) log('', { x, y, g, h, f });
    return path;
  }

  private visitNeighbours(node: PathNode, end: Point): void {
    for (const [dx, dy] of SIDES) this.visit(node.x + dx, node.y + dy, STRAIGHT, node, end);
    if (!this.isHex) return;
    const dx = node.y % 2 ? 1 : -1;
    for (const dy of [-1, 1]) this.visit(node.x + dx, node.y + dy, DIAGONAL, node, end);
  }

  private visit(x: number, y: number, cost: number, parent: PathNode, end: Point): void {
    if (this.closed.some((node) => isAt(node, x, y))) return;
    const g = parent.g + cost;
    const known = this.open.find((node) => isAt(node, x, y));
    if (!known) {
      if (!this.map[y]?.[x]) return;
      const h = this.estimate({ x, y }, end);
      this.open.push({ x, y, g, h, f: g + h, parent });
    } else if (g <= known.g) {
      Object.assign(known, { g, f: g + known.h, parent });
    }
  }

  private estimate(from: Point, to: Point): number {
    const dx = Math.abs(to.x - from.x);
    const dy = Math.abs(to.y - from.y);
    if (!this.isHex) return STRAIGHT * (dx + dy);
    return DIAGONAL * Math.min(dx, dy) + STRAIGHT * Math.abs(dy - dx);
  }
}

const isAt = (node: Point, x: number, y: number): boolean => node.x === x && node.y === y;
