/** Heroes of a reward have a moment of their own. */
import { port } from '#engine/port';
import { ITEM_CLASS } from '#framework/def/items';
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';

interface NewHero {
  cid: number;
  star: number;
}

/** Those whom the player sees for the first time. Each is told once. */
export const getNewHeroList = port((_reward: readonly ItemCount[]): NewHero[] => []);
/** Answers whether they are shown. */
export const reveal = port((_heroes: NewHero[]): boolean => false);

export function revealNewHeroes(reward: readonly ItemCount[]): void {
  const heroes = getNewHeroList(reward);
  if (heroes.length) reveal(heroes);
}

/** Each hero who comes with stars. True when that says it all. */
export function revealStarHeroes(reward: readonly ItemCount[]): boolean {
  const heroes = reward.flatMap(([id]) => {
    const row = table.get('item', id);
    return row.class === ITEM_CLASS.StarHero ? { cid: row.id, star: row.star ?? 0 } : [];
  });
  const shown = heroes.filter((hero) => reveal([hero]));
  return shown.length > 0 && reward.length === 1;
}
