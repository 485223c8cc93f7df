/** @namespace hero2 */
import type { Box } from '#engine/display/box';
import { isAnswered } from '#framework/answered';
import { def } from '#framework/def';
import { ITEM_CLASS } from '#framework/def/items';
import { dispatchEvent } from '#framework/events';
import { table } from '#framework/table';
import { Armature } from '#ui/animation/armature';
import { MClip } from '#ui/animation/mclip';
import { openHeroDetail } from '#ui/tooltips/hoverItem';

declare module '#ui/rows/items' {
  interface UnitRow {
    /** a figure of his own: a clip, or a skeleton */
    atlas?: string;
    atlasDB?: string;
  }
}

/** What "openHeroDetail" shows. */
export const HeroDetailType = { MyHero: 1, LackHero: 2, OtherHero: 3 } as const;

/** Shows a hero's details for an item that is one, or that is one with stars. */
export function openHeroDetailType(itemId: number): boolean {
  const row = table.get('item', itemId, null);
  const isHero = row?.class === ITEM_CLASS.Hero;
  const source = row?.class === ITEM_CLASS.StarHero ? table.get('item', row.source ?? 0, null) : null;
  if (!isAnswered(def.OPEN_HERO_DETAIL) || !(isHero || source?.class === ITEM_CLASS.Hero)) return false;
  if (isHero) dispatchEvent(def.OPEN_HERO_DETAIL, HeroDetailType.LackHero, itemId);
  else dispatchEvent(def.OPEN_HERO_DETAIL, HeroDetailType.LackHero, source?.id, row?.star);
  return true;
}
openHeroDetail.fill(openHeroDetailType);

const STANDING = 'idle';

/** His figure grows twice, where it has both drawings. */
function modelOf(cid: number, star: number): number | undefined {
  const { model, model10, model20 } = table.get('unit', cid);
  if (!model10 || !model20 || star < 10) return model;
  return star < 20 ? model10 : model20;
}

/** Standing, and without ears for touches. */
export function getHeroIdle(cid: number, scale = 1, star = 1): Box {
  const { atlas, atlasDB } = table.get('unit', cid);
  const skeleton = atlasDB ?? (atlas ? undefined : table.get('model', modelOf(cid, star) ?? 0, null)?.atlas);
  const figure = skeleton ? new Armature(skeleton) : new MClip(STANDING, atlas);
  if (figure instanceof Armature) figure.play(STANDING, 0);
  figure.scaleX = scale;
  figure.scaleY = scale;
  figure.eventMode = 'none';
  return figure;
}
