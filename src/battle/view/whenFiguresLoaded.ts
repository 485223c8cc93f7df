/** The files of everybody who fights, and of the numbers that fly up. */

import { clock } from '#engine/clock';
import { resources } from '#engine/resources/resources';
import { LOAD_TIMEOUT_SEC } from '#ui/animation/armature';
import { fetchAhead } from '#ui/animation/fetchAhead';
import { armiesOf, type BattleRecord } from '../record/record.ts';
import { figureFiles } from '../unit/unitModel.ts';
import { NUMBER_FONTS } from '../vis/floatText.ts';

function filesOf(record: BattleRecord): string[] {
  const units = armiesOf(record).flat();
  return [...units.flatMap(({ hid, star, quality }) => figureFiles(star, hid, quality)), ...NUMBER_FONTS];
}

/** Before the armies are made: each unit asks for all that its skills show, and the fight would wait for that too. */
export const fetchFigures = (record: BattleRecord): void => fetchAhead(filesOf(record));

/** Calls once: when all are there, or when the player has waited long enough. The answer is for who no longer waits. */
export function whenFiguresLoaded(record: BattleRecord, done: () => unknown): () => void {
  const missing = [...new Set(filesOf(record))].filter((name) => resources.has(name) && !resources.get(name));
  let isOver = false;
  const stop = () => {
    isOver = true;
    clock.clearTimer(limit);
  };
  const end = () => {
    if (isOver) return;
    stop();
    done();
  };
  const limit = clock.setTimeout(end, null, LOAD_TIMEOUT_SEC * 1000);
  if (missing.length) Promise.allSettled(missing.map((name) => resources.getAsync(name))).then(end);
  else end();
  return stop;
}
