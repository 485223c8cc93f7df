/**
 * The geometry of a board: how slabs are turned, which lie beside each other, and where one may step. The screen and the
 * server ask the same functions, so that both always agree.
 */
import { table } from '#framework/table';
import { MazeCode } from './codes.ts';
import { Cell, type CellRow } from './rows.ts';

/** Clockwise from above; also the way one goes. */
export enum Side {
  UP,
  RIGHT,
  DOWN,
  LEFT,
}

/** A cell as it lies now: `rotation` counts quarter turns clockwise. */
export interface Slab {
  td: CellRow;
  rotation: number;
}

/** The two slabs that touch: of the master's four, those at the border. */
export interface Step {
  from: Slab;
  to: Slab;
  direction: Side;
}

const SIDES = 4;
const STEPS = [
  [-1, 0],
  [0, 1],
  [1, 0],
  [0, -1],
] as const;

/** Row by row. */
export const cellsOf = (board: number): CellRow[] =>
  Object.values(table.getGroup('mazeIds', board) ?? {}).flatMap((row) => Object.values(row));

export const turned = (rotation: number): number => ((rotation % SIDES) + SIDES) % SIDES;

export const hasDoor = ({ td, rotation }: Slab, side: Side): boolean => !!td.door[turned(side - rotation)];

const isMaster = ({ td }: Slab): boolean => td.type === Cell.MASTER;

/** The master's slab is reached as a whole, from each of the eight cells around it. */
export const isSamePlace = (a: Slab, b: Slab): boolean => a === b || (isMaster(a) && isMaster(b));

/** Which way `to` lies from `from`, if they touch. */
function directionOf({ td: from }: Slab, { td: to }: Slab): Side | undefined {
  const side = STEPS.findIndex(([down, right]) => from.row + down === to.row && from.col + right === to.col);
  return side < 0 ? undefined : side;
}

/** Where `at` and `to` touch, whether their doors meet or not. */
export function isAdjacent(slabs: readonly Slab[], at: Slab, to: Slab): Step | undefined {
  if (isSamePlace(at, to)) return undefined;
  const placeOf = (slab: Slab) => (isMaster(slab) ? slabs.filter(isMaster) : [slab]);
  for (const from of placeOf(at)) {
    for (const target of placeOf(to)) {
      const direction = directionOf(from, target);
      if (direction !== undefined) return { from, to: target, direction };
    }
  }
  return undefined;
}

export const hasDoorGoto = ({ from, to, direction }: Step): boolean =>
  hasDoor(from, direction) && hasDoor(to, turned(direction + 2));

/** The step from one cell to another, or the code that says why there is none. */
export function stepBetween(slabs: readonly Slab[], at: Slab, to: Slab): Step | { code: number } {
  const step = to.td.type === Cell.HOLE ? undefined : isAdjacent(slabs, at, to);
  if (!step) return { code: MazeCode.TOO_FAR };
  return hasDoorGoto(step) ? step : { code: MazeCode.NO_DOORS };
}

/** Who stands on the master's slab stands on its lower right quarter, as the server sees it. */
const ANCHOR = 2;
export const isAnchor = ({ td }: Slab): boolean => isMaster({ td, rotation: 0 }) && td.bossPos === ANCHOR;
export const anchorOf = <S extends Slab>(slabs: readonly S[], slab: S): S =>
  isMaster(slab) ? (slabs.find(isAnchor) ?? slab) : slab;

/** What a cell is by now: the gate opens when the master is beaten. */
export function shownType({ type }: Pick<CellRow, 'type'>, isMasterBeaten: boolean): Cell {
  if (type !== Cell.GATE) return type;
  return isMasterBeaten ? Cell.STAIRS : Cell.PLAIN;
}

/** Stairs, gates and the master's slab lie fast, as does all of the secret maze. */
export const canTurn = (type: Cell, isSecret: boolean): boolean =>
  !isSecret && type !== Cell.STAIRS && type !== Cell.MASTER && type !== Cell.HOLE;
