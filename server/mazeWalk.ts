/** Layers of the maze, and where somebody stands on them. */
import { deepCopy } from '#framework/helpers/records';
import { table } from '#framework/table';
import { OneHour } from '#framework/time/serverTime';
import { cellsOf, type Slab } from '#modes/maze/geometry';
import { type CellState, type MazeRun, SECRET_BOARD, type SecretMaze } from '#modes/maze/records';
import { Cell, type CellRow } from '#modes/maze/rows';

declare module '#modes/maze/rows' {
  interface MazeLayerRow {
    /** as he finds it */
    map: MazeRun['map'];
  }
}

export const slabsOf = ({ ids, layer, map }: MazeRun): Slab[] =>
  cellsOf(ids[layer - 1]).map((td) => ({ td, rotation: map[td.row]?.[td.col]?.revolve ?? 0 }));

type Place = Pick<CellRow, 'row' | 'col'>;

export function stateOf(run: MazeRun, { row, col }: Place): CellState {
  run.map[row] ??= {};
  run.map[row][col] ??= {};
  return run.map[row][col];
}

/** He stands there, and has been there. */
export function standOn(run: MazeRun, cell: Place): void {
  run.row = cell.row;
  run.col = cell.col;
  stateOf(run, cell).isEnter = true;
}

const START = [Cell.GATE, Cell.SECRET_EXIT];

/** All layers begin on their gate, the secret one on its way out. */
export function enterLayer(run: MazeRun, layer: number): void {
  const { type, stage, ids } = run;
  const start = cellsOf(ids[layer - 1]).find((cell) => START.includes(cell.type));
  if (!start) throw new Error(`The board ${ids[layer - 1]} has no beginning`);
  run.layer = layer;
  run.map = ids[0] === SECRET_BOARD ? {} : deepCopy(table.getFromGroup('mazeLayer', type, stage)[layer].map);
  standOn(run, start);
}

export function walk(type: number, stage: number, time: number, ids = boardsOf(type, stage)): MazeRun {
  const run = { type, stage, layer: 1, ids, row: 0, col: 0, map: {}, events: {}, progress: {}, time };
  enterLayer(run, 1);
  return run;
}

/** Of each layer. */
export const boardsOf = (type: number, stage: number): number[] =>
  Object.values(table.get('maze', type).ids).map((boards) => boards[stage - 1]);

/** The one that a beaten master leaves behind, for an hour. */
export const secretOf = ({ type, stage, time }: MazeRun, now: number): SecretMaze => ({
  ...walk(type, stage, time, [SECRET_BOARD]),
  secretEndTime: now + OneHour,
});
