/** What a reveal shows: skeletons and pictures. Who knows that one comes loads them before, so that no stage is empty. */
import { Component } from '#engine/display/component';
import { Image } from '#engine/display/image';
import { noop } from '#framework/helpers/shared';
import { table } from '#framework/table';
import { unitModel } from '#player/login/sceneRes';
import { loadArmatureRes } from '#ui/animation/armatureRes';
import { loadMovieClipRes } from '#ui/animation/clipRes';
import { unitOf } from '#ui/rows/items';

/** A hero as he is revealed. */
interface Shown {
  cid: number;
  star: number;
}

export const LIGHT = 'bornguang';
export const RARITY = 'pinzhi';
/** The atlas of its light. */
export const SHAPE_LIGHT = 'effect_gacha_light_2';

export function figureOf({ cid, star }: Shown): string | undefined {
  const model = unitModel(star, cid, table.get('item', cid).quality);
  return model === undefined ? undefined : table.get('model', model, null)?.atlas;
}

export const filesOf = (hero: Shown): string[] => [LIGHT, RARITY, figureOf(hero)].filter((file) => file !== undefined);

export const landOf = ({ cid }: Shown): string => `T-YXZL-BJing0${unitOf(cid).country}_png`;

export function loadReveal(heroes: readonly Shown[]): void {
  if (!heroes.length) return;
  for (const file of new Set(heroes.flatMap(filesOf))) loadArmatureRes(file, noop);
  // a skin asks for its pictures as soon as it is built
  new Component('PanelNewHero').destroy({ children: true });
  for (const hero of heroes) Object.assign(new Image(), { source: landOf(hero) }).destroy();
}

/** The same for who reaches a new tier, which `PanelGetNewHero` shows. */
export function loadNewShape(hero: Shown): void {
  const figure = figureOf(hero);
  if (figure) loadArmatureRes(figure, noop);
  loadMovieClipRes(SHAPE_LIGHT, noop);
  new Component('PanelGetNewHero').destroy({ children: true });
}
