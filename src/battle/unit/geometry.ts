/**
 * The battlefield is a plane seen from above at an angle: what lies behind something is drawn 0.65 as far away as it is.
 *
 * @namespace battle
 */
import { type Point, vec2 } from '#framework/geometry/vec2';

export const DGRID = 120;
/** between the centres of two armies */
export const FDIST = 300;
export const Y_ASPECT = 0.65;
/** Makes a distance on the screen one on the ground. */
export const RY_ASPECT = 1 / Y_ASPECT;

const DIRECTIONS = [
  [1, 1],
  [-1, 1],
  [-1, -1],
  [1, -1],
].map(([x, y]) => Object.freeze(vec2.normalizeOut({ x, y: y * Y_ASPECT })));

/** Which of the four ways somebody faces: 0 right and down, 1 left and down, 2 left and up, 3 right and up. */
export function getNdir({ x, y }: Point): number {
  if (y > 0) return x > 0 ? 0 : 1;
  return x > 0 ? 3 : 2;
}

/** Shared by all; never written. */
export const getDir = (ndir: number): Readonly<vec2> => DIRECTIONS[ndir];
export const getNormalizedDir = (v: Point): Readonly<vec2> => getDir(getNdir(v));

const way = new vec2();

/** One step straight to a place on the screen, facing it. True when `pos` has got there. */
export function walk(pos: vec2, dir: vec2, goal: Point, step: number): boolean {
  vec2.subOut(goal, pos, way);
  if (vec2.len(way) <= step) {
    vec2.fromObjectOut(goal, pos);
    return true;
  }
  vec2.normalizeOut(way, dir);
  vec2.addOut(pos, vec2.scaleOut(dir, step, way), pos);
  return false;
}

/** How far it is on the ground. */
export const groundDistance = (a: Point, b: Point): number => Math.hypot(b.x - a.x, (b.y - a.y) * RY_ASPECT);

/**
 * One step of somebody who wants to strike, along the ground. False when the target is within reach already. The game
 * server's fighters walk by it too: a record knows no places.
 */
export function approach(pos: vec2, dir: vec2, target: Point, reach: number, step: number): boolean {
  if (groundDistance(pos, target) <= reach) return false;
  vec2.normalizeOut(way.set(target.x - pos.x, (target.y - pos.y) * RY_ASPECT), dir);
  vec2.addOut(pos, vec2.scaleOut(dir, step, way), pos);
  return true;
}

/** A layout as it stands for each way of facing. */
function turned(layout: readonly (readonly [x: number, y: number])[]): vec2[][] {
  return DIRECTIONS.map((_, ndir) => {
    const turn = (ndir * Math.PI) / 2 - Math.PI / 4;
    return layout.map(([x, y]) => {
      const angle = Math.atan2(y, x) + turn;
      const length = Math.hypot(x, y);
      return Object.freeze(new vec2(length * Math.cos(angle), Y_ASPECT * length * Math.sin(angle)));
    });
  });
}

/** How the figures of a unit stand. */
export enum UnitForm {
  NONE,
  SQUARE,
  ATTACK,
  MECHANIC,
  COUNT,
}

const unitForms = [
  [[0, 0]],
  [
    [0, 0],
    [-30, -30],
    [30, -30],
    [0, -30],
    [-15, -45],
    [-45, -45],
    [15, -45],
  ],
  [
    [0, 0],
    [-30, 20],
    [30, 20],
    [-60, 20],
    [60, 20],
    [-45, 5],
    [45, 5],
  ],
  [
    [0, 0],
    [0, -60],
  ],
].map((layout) => turned(layout as [number, number][]));

/** The place of a figure around its unit's point; that of the hero is the point itself. */
export const getUnitForm = (form: UnitForm, ndir: number, index: number): Readonly<vec2> =>
  unitForms[form][ndir][index];

const rows = [0, 1, 2];
const grid = (width: number) =>
  turned(rows.flatMap((row) => rows.map((column) => [(column - 1) * width, (1 - row) * DGRID] as const)));
const [fullGrid, halfGrid] = [grid(DGRID), grid(DGRID / 2)];

/** One of nine places in three rows. */
export const getArmyForm = (ndir: number, slot: number, half = false): Readonly<vec2> =>
  (half ? halfGrid : fullGrid)[ndir][slot];
