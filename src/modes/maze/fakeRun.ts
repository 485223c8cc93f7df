/** For tests and samples: a player who walks through the maze. */
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { getServerTime, OneHour } from '#framework/time/serverTime';
import { cellsOf } from './geometry.ts';
import type { MazeRun } from './records.ts';
import { Cell } from './rows.ts';

/** Whom he has met, by their keys. */
export const [PEDLAR, TEACHER] = [4, 5];
/**
 * The first three have no `endTime`, so openEventsOf leaves them out; the other two make its list.
 */
const events = (): MazeRun['events'] => {
  // The pedlar has the full hour. The teacher's time is the mean of this and now, so he leaves
  // after half an hour.
  const endTime = getServerTime() + OneHour;
  return {
    ...{ 1: { id: 1 }, 2: { id: 4 }, 3: { id: 6 } },
    [PEDLAR]: { id: 7, shopId: 1, buy: { 2: 1 }, endTime },
    [TEACHER]: { id: 8, questId: 11, resources: { 1: 5000 }, endTime: endTime / 2 + getServerTime() / 2 },
  };
};

/** He stands at the beginning of a layer; `lit`: he has been everywhere. */
export function walk(type: number, stage: number, layer = 1, lit = false): MazeRun {
  // One board for each layer; stages count from 1, hence the index.
  const ids = Object.values(table.get('maze', type).ids).map((all) => all[stage - 1]);
  const { map } = table.getFromGroup('mazeLayer', type, stage)[layer] as unknown as MazeRun;
  const cells = cellsOf(ids[layer - 1]);
  // A board without a gate starts him in its first corner.
  const { row, col } = cells.find((cell) => cell.type === Cell.GATE) ?? { row: 1, col: 1 };
  const states: MazeRun['map'] = {};
  for (const cell of cells) {
    states[cell.row] ??= {};
    const isEnter = lit || (cell.row === row && cell.col === col);
    states[cell.row][cell.col] = { ...map[cell.row]?.[cell.col], isEnter };
  }
  // With the master beaten, shownType turns the gate into stairs.
  const progress: MazeRun['progress'] = lit ? { [Cell.MASTER]: 1 } : {};
  // Equal to the time of the secret maze, if there is one, because cellViewsOf compares the two
  // for `secretEnter`.
  const time = kuser.remote.data.mazeSecret?.time ?? 0;
  const run = { type, stage, layer, ids, row, col, map: states, events: events(), progress, time };
  kuser.remote.apply({ maze: run });
  return run;
}
