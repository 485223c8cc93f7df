/**
 * What screens of all kinds ask of the player's heroes.
 *
 * @namespace util
 */
import { port } from '#engine/port';
import { above } from '#framework/kuser';
import { table } from '#framework/table';

export interface HeroView {
  getFullName(star?: number): string;
}

/** Shows a hero at level 1 that the player need not have: `hero.Hero.fromCid`. */
export const heroFromCid = port(
  (cid: number): HeroView => ({
    getFullName: () => table.get('item', cid, null)?.name ?? '',
  }),
);

/** The hero of an item, or of the item that it is made from. */
export function genHeroByCid(cid: number): HeroView {
  return heroFromCid(table.get('item', cid, null)?.source || cid);
}

/** The troops that these heroes have now, or could have. Heroes of others count nothing. */
export function getArmyTroop(heroIds: readonly (string | number)[], current = false): number {
  return heroIds.reduce<number>((sum, id) => {
    const hero = above.heroManage.heroes[id];
    return hero ? sum + ((current ? hero.data.tp : hero.getProperty().tpMax) ?? 0) : sum;
  }, 0);
}

/** Whether the main formation lacks no troops. */
export function isFullTroop(): boolean {
  const ids = Object.keys(above.embattle.dsMainEmbattle.value ?? {});
  return ids.every((id) => getArmyTroop([id], true) >= getArmyTroop([id]));
}
