/** The files of everybody who fights, and of the numbers that fly up. */

import { clock } from '#engine/clock';
import { resources } from '#engine/resources/resources';
import { table } from '#framework/table';
import { unitModel } from '#player/login/sceneRes';
import { LOAD_TIMEOUT_SEC } from '#ui/animation/armature';
import { armiesOf, type BattleRecord } from '../record/record.ts';
import { NUMBER_FONTS } from '../vis/floatText.ts';

function skeletonsOf(record: BattleRecord): string[] {
  const models = armiesOf(record)
    .flat()
    .map(({ hid, star = 0, quality = 0 }) => unitModel(star, hid, quality) ?? table.get('unit', hid, null)?.model ?? 0);
  return [...new Set(models)].flatMap((model) => table.get('model', model, null)?.atlas ?? []);
}

/** Calls once: when all are there, or when the player has waited long enough. The answer is for who no longer waits. */
export function whenFiguresLoaded(record: BattleRecord, done: () => unknown): () => void {
  const figures = skeletonsOf(record).flatMap((name) => [`${name}_tex_json`, `${name}_tex_png`, `${name}_ske_json`]);
  const missing = [...figures, ...NUMBER_FONTS].filter((name) => resources.has(name) && !resources.get(name));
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
