/** Heroes of a reward have a moment of their own, as soon as there is a panel that gives it to them. */
import { port } from '#engine/port';
import { classByName, createByName } from '#engine/registry';
import { pushView } from '#framework/actions/actionView';
import { ITEM_CLASS } from '#framework/def/items';
import { table } from '#framework/table';
import type { ItemCount } from '#ui/util/items';
import type { View } from '#ui/view';

interface NewHero {
  cid: number;
  star: number;
}

const PANEL = 'hero.PanelNewHero';

/** Those whom the player sees for the first time. Each is told once. */
export const getNewHeroList = port((_reward: readonly ItemCount[]): NewHero[] => []);

const canReveal = () => !!classByName(PANEL);
const reveal = (heroes: NewHero[]) => pushView(createByName<View>(PANEL, heroes));

export function revealNewHeroes(reward: readonly ItemCount[]): void {
  const heroes = canReveal() ? getNewHeroList(reward) : [];
  if (heroes.length) reveal(heroes);
}

/** Each hero who comes with stars. True when that says it all. */
export function revealStarHeroes(reward: readonly ItemCount[]): boolean {
  if (!canReveal()) return false;
  const heroes = reward.flatMap(([id]) => {
    const row = table.get('item', id);
    return row.class === ITEM_CLASS.StarHero ? { cid: row.id, star: row.star ?? 0 } : [];
  });
  for (const hero of heroes) reveal([hero]);
  return heroes.length > 0 && reward.length === 1;
}
