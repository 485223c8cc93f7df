/** Somebody half-way through a maze, with an open door to the secret one. */
import type { PlayerDocument } from '#framework/protocol';
import { OneHour, OneMinute } from '#framework/time/serverTime';
import { Cell } from '#modes/maze/rows';
import { enterLayer, secretOf, standOn, stateOf, walk } from '#server/mazeWalk';

/** Setting of who has seen its notice. */
export const knowsOfSecret = { mazeSecretMainTowerNotice: 1 };

const [MAZE, STAGE, LAST_LAYER] = [3, 1, 3];

export function inTheMaze(now: number): Pick<PlayerDocument, 'maze' | 'mazeSecret' | 'mazePassStage' | 'questMaze'> {
  const run = walk(MAZE, STAGE, now - 10 * OneMinute);
  enterLayer(run, LAST_LAYER);
  // two steps from the gate; a guard waits at the end of the bridge
  for (const col of [3, 2]) standOn(run, { row: 5, col });
  stateOf(run, { row: 5, col: 2 }).revolve = 1;
  run.progress = { [Cell.GUARD]: 5, [Cell.CAPTAIN]: 2, [Cell.EVENT]: 4, [Cell.BOX]: 2, [Cell.ITEMS]: 7 };
  const endTime = now + OneHour;
  const met = [
    ...[{ id: 1 }, { id: 4 }, { id: 6 }],
    { id: 7, shopId: 1, buy: {}, endTime },
    { id: 8, questId: 11, resources: { 1: 5000 }, endTime: endTime + 20 * OneMinute },
  ];
  run.events = Object.fromEntries(met.map((event, i) => [now - 9 * OneMinute + i, event]));
  return {
    maze: run,
    mazeSecret: secretOf(run, now - 10 * OneMinute),
    mazePassStage: { 1: { 1: 1, 2: 1, 3: 1 }, 2: { 1: 1, 2: 1, 3: 1 } },
    questMaze: { 1: [2], 2: [3], 11: [1] },
  };
}
