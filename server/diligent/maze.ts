/** His runs through the maze: all that he can reach, its master last, and out again. What he has won once he sweeps. */
import { table } from '#framework/table';
import { anchorOf, type Slab } from '#modes/maze/geometry';
import type { MazeRun } from '#modes/maze/records';
import { Cell } from '#modes/maze/rows';
import { route } from '#net/route';
import { slabsOf } from '#server/mazeWalk';
import type { Diligent } from './diligent.ts';
import { wayBetween } from './mazeWay.ts';

/**
 * Opens stages of the maze, walks their layers and sweeps once no new stage can be opened. For
 * each layer explore visits what is worth a visit, with goTo turning slabs and moving step by step
 * along the way found by wayBetween. Then walk heads for the stairs, or for the gate on the last
 * layer. Progress is read from the run in the player's document, which the requests are expected
 * to update in place.
 */
const EMPTY = [Cell.HOLE, Cell.PLAIN, Cell.GATE, Cell.STAIRS];
const GUARDED = [Cell.GUARD, Cell.CAPTAIN, Cell.MASTER];
/** Boxes last: some wait until guards have fallen. */
const LATE = [Cell.BOX, Cell.MASTER_BOX];

/** False where a guard, or a lock, keeps him back. */
async function goTo(me: Diligent, run: MazeRun, { td }: Slab): Promise<boolean> {
  const slabs = slabsOf(run);
  const at = (row: number, col: number) => slabs.find((slab) => slab.td.row === row && slab.td.col === col) as Slab;
  const board = { slabs, isMasterBeaten: !!run.progress[Cell.MASTER] };
  // No way becomes an empty one, for which the loop does nothing and the method answers false.
  const way = wayBetween(board, at(run.row, run.col), at(td.row, td.col)) ?? [];
  for (const { td: step, rotation } of way) {
    const place = { row: step.row, col: step.col };
    // Each request is one quarter turn: from rotation 3 to 1 it counts 3, 4 and stops at 5, as 5 %
    // 4 is 1, so two are sent.
    for (let turned = at(step.row, step.col).rotation; turned % 4 !== rotation; turned++)
      await me.ask(route.mazeRevolve, place);
    const isNew = !run.map[step.row]?.[step.col]?.isEnter;
    const order = { mid: run.ids[run.layer - 1], ...place };
    // A guard's slab needs a fight at the first entry; later it is an ordinary move.
    const isGuarded = isNew && GUARDED.includes(step.type);
    if (!(isGuarded ? await me.fight(route.mazeMove, order) : await me.ask(route.mazeMove, order))) return false;
    // If he stands elsewhere than planned, the rest of the way no longer starts where he is.
    if (run.row !== step.row || run.col !== step.col) return false;
  }
  return way.length > 0;
}

async function explore(me: Diligent, run: MazeRun): Promise<void> {
  const slabs = slabsOf(run);
  // A slab that belongs to another anchor is dropped, so a place made of several slabs is one
  // goal.
  const goals = slabs.filter((slab) => !EMPTY.includes(slab.td.type) && anchorOf(slabs, slab) === slab);
  const isLate = ({ td }: Slab) => Number(LATE.includes(td.type));
  // Sorting is stable, so apart from the late boxes the order stays. A goal may have been entered
  // on the way to another, hence the check right before going.
  for (const goal of goals.sort((a, b) => isLate(a) - isLate(b)))
    if (!run.map[goal.td.row]?.[goal.td.col]?.isEnter) await goTo(me, run, goal);
}

async function walk(me: Diligent): Promise<void> {
  for (let { maze: run } = me.document; run; run = me.document.maze) {
    const { layer } = run;
    await explore(me, run);
    const isLast = layer === run.ids.length;
    const out = slabsOf(run).find(({ td }) => td.type === (isLast ? Cell.GATE : Cell.STAIRS)) as Slab;
    await goTo(me, run, out);
    // After the gate the run may be gone, and then the layer differs and the loop ends by its own
    // condition. The same layer means that the way out was not reached.
    if (me.document.maze?.layer === layer) break; // its master was too strong
  }
  if (me.document.maze) await me.ask(route.mazeClose);
}

export const walkMaze = (me: Diligent): Promise<void> =>
  me.doing('maze', async () => {
    if (!me.isOpen('maze')) return;
    const { document } = me;
    const stages = Object.values(table.getAll('maze') ?? {}).flatMap(({ type, showReward }) =>
      showReward.map((_, i) => ({ type, stage: i + 1 })),
    );
    const isPassed = ({ type, stage }: (typeof stages)[0]) => !!document.mazePassStage?.[type]?.[stage];
    // An unbeaten stage may be tried repeatedly, as long as mazeOpen is granted. Otherwise the
    // last beaten stage in table order is swept until that is refused too.
    for (;;) {
      const next = stages.find((one) => !isPassed(one));
      if (next && (await me.ask(route.mazeOpen, next))) {
        await walk(me);
        if (isPassed(next)) me.write(`has beaten stage ${next.stage} of maze ${next.type}`);
      } else {
        const best = stages.findLast(isPassed);
        if (!best || !(await me.ask(route.mazeSaodang, best))) return;
      }
    }
  });
