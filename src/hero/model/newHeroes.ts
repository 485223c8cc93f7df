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
export const TYPE_OTHERS = 4;
export const TYPE_ACQUIRE = 10;
export const TYPE_EQUIP_SKILL = 11;
export const TYPE_RECOMMEND_NOTHAD = 12;

/** Ways for a hero to grow. */
export const TYPE_FOSTER = 1;
export const TYPE_SKILL = 2;
export const TYPE_EQUIP = 3;
export const TYPE_STAR = 4;
export const TYPE_FETTER = 5;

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

/** His id in the bag, or the item's while the player has none. */
export function getId(cid: number): string | number {
  return kuser.heroManage.herosNotHad[cid] ? cid : (getSid(cid) ?? cid);
}

export function getStrongestHero(cid: number): Hero | undefined {
  const heroes = Object.values(kuser.heroManage.heroes).filter((hero) => hero.cid === cid);
  return heroes.sort((a, b) => b.getProperty().power - a.getProperty().power)[0];
}

export const getHeroStarIcon = (count: number): string => `star_total_0${count}_png`;

/** Heroes bring no pieces for their stars along. */
export const getBirthStarPieceNumber = (_star: number, _id: number): number => 0;
