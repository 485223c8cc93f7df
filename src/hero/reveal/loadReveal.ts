/** The skeletons that a reveal plays. Who knows that one comes loads them before. */
import { noop } from '#framework/helpers/shared';
import { table } from '#framework/table';
import { unitModel } from '#player/login/sceneRes';
import { loadArmatureRes } from '#ui/animation/armatureRes';

/** A hero as he is revealed. */
interface Shown {
  cid: number;
  star: number;
}

export const LIGHT = 'bornguang';
export const RARITY = 'pinzhi';

export function figureOf({ cid, star }: Shown): string | undefined {
  const model = unitModel(star, cid, table.get('item', cid).quality);
  return model === undefined ? undefined : table.get('model', model, null)?.atlas;
}

export const filesOf = (hero: Shown): string[] => [LIGHT, RARITY, figureOf(hero)].filter((file) => file !== undefined);

export function loadReveal(heroes: readonly Shown[]): void {
  for (const file of new Set(heroes.flatMap(filesOf))) loadArmatureRes(file, noop);
}
