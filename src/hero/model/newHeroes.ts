/**
 * Heroes whom the player has just won, and what heroes are called.
 *
 * @namespace hero
 */
import { ITEM_CLASS } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { getSid } from '#items/bag/lookups';
import * as rewards from '#items/rewards/newHeroes';
import type { ItemCount } from '#ui/rows/items';
import { Hero, type HeroData } from './hero.ts';

/** What an icon says of its hero. */
export const TYPE_HAD = 1;
export const TYPE_NOT_HAD = 2;
export const TYPE_RECOMMEND = 3;

const HEROES: readonly number[] = [ITEM_CLASS.Hero, ITEM_CLASS.StarHero];

/** Those of a reward whom the player has never had; each is revealed once for good. */
export function getNewHeroList(reward: readonly ItemCount[]): { cid: number; star: number }[] {
  const least = getConst('NewHeroQuality', 6);
  const special = getConst<readonly number[]>('SpecialHeroShow', []);
  return reward.flatMap(([cid]) => {
    const row = table.get('item', cid, null);
    if (!row || !HEROES.includes(row.class) || (row.quality < least && !special.includes(cid))) return [];
    if (!kuser.heroManage.herosNotHadDict[cid] || kuser.getData(`h_${cid}`)) return [];
    kuser.setData(`h_${cid}`, 1);
    return [{ cid, star: 1 }];
  });
}

rewards.getNewHeroList.fill(getNewHeroList);

/** Of a hero, of his data, or of an item. */
export function getHeroName(hero: Hero | HeroData | number, star?: number): string {
  if (typeof hero === 'number') return table.get('item', hero).name;
  return (hero instanceof Hero ? hero : new Hero(hero)).getFullName(star);
}

/** Both attacks are called the same. */
export function getPropName(key: string): string {
  return key === 'phyAtk' || key === 'magAtk' ? str('lbPropAtk') : table.get('plist', key).name;
}

/** The player's own, or the one out of the tables; -1 is the newest of several. */
export function getHero(cid: number, index = 0): Hero | undefined {
  const { herosNotHad, heroes } = kuser.heroManage;
  return herosNotHad[cid] ?? heroes[getSid(cid, index) ?? ''];
}
