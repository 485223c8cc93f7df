/** The best thing of a gift, alone in the light: a hero as he stands, or the picture of a thing. */
import type { Group } from '#engine/display/group';
import type { Image } from '#engine/display/image';
import type { Label } from '#engine/text/label';
import { removeTweens, tween } from '#engine/tween';
import { ITEM_CLASS } from '#framework/def/items';
import { table } from '#framework/table';
import { createUIDisplay } from '#hero/figures/figures';
import { emptyBox } from '#ui/emptyBox';
import { getIcon } from '#ui/icons';
import { setItemQualityColor } from '#ui/texts/textStyles';
import type { WidgetHeroStar } from '#ui/widgets/widgetHeroStar';

interface Stage {
  imBox: Image;
  heroBox: Group;
  lbItemName: Label;
  wHeroStar: WidgetHeroStar;
}

/** Between which sizes the picture of a thing breathes; without an answer it lies still. */
export type Pulse = (kind: ITEM_CLASS) => readonly [small: number, large: number] | undefined;

const HALF_PULSE = 500;

/** The answer is the hero's id, if it is one. */
export function showcase(stage: Stage, id: number, heroScale: number, pulse: Pulse): number | undefined {
  const { imBox, heroBox, lbItemName, wHeroStar } = stage;
  const item = table.get('item', id);
  const isStarHero = item.class === ITEM_CLASS.StarHero;
  const hero = isStarHero || item.class === ITEM_CLASS.Hero ? item.source || id : undefined;
  lbItemName.text = item.name;
  setItemQualityColor(lbItemName, item.quality);
  endShowcase(stage);
  emptyBox(heroBox);
  imBox.visible = hero === undefined;
  wHeroStar.setStar(hero === undefined ? 0 : item.quality);
  if (hero !== undefined) {
    heroBox.addChild(createUIDisplay(hero, item.quality, heroScale, item.star ?? 0));
    return hero;
  }
  imBox.source = getIcon(item.icon);
  const [small, large] = pulse(item.class) ?? [1, 1];
  imBox.pressed = small;
  if (large > small) tween(imBox).to({ pressed: large }, HALF_PULSE).to({ pressed: small }, HALF_PULSE).loop();
  return undefined;
}

export function endShowcase({ imBox }: Pick<Stage, 'imBox'>): void {
  removeTweens(imBox);
}
