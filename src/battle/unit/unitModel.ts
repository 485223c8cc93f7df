/** @namespace battle */
import { table } from '#framework/table';
import { unitModel } from '#player/login/sceneRes';
import { resourcesOf } from '#ui/animation/skeletonNames';
import { unitOf } from '#ui/rows/items';

/** The row of "model" that shows a hero: he looks better with more stars. */
export function getUnitModel(star: number | undefined, cid: number, quality: number | undefined): number {
  const { model, model10, model20 } = unitOf(cid);
  const models = [model, model10, model20].filter((id) => id !== undefined);
  const step = table.getFromGroup('heroStar', quality ?? 0, star ?? 0, null);
  return models[Math.min(step?.star ?? 0, models.length - 1)];
}

/** The files of his figure. */
export function figureFiles(star: number | undefined, cid: number, quality: number | undefined): string[] {
  if (!table.get('unit', cid, null)) return [];
  const { atlas } = table.get('model', getUnitModel(star, cid, quality), null) ?? {};
  return atlas ? resourcesOf(atlas) : [];
}

unitModel.fill(getUnitModel);
