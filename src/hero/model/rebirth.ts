/**
 * A hero who begins anew, for diamonds.
 *
 * @namespace hero
 */
import { def } from '#framework/def';
import { getConst } from '#framework/lookups';
import { toast } from '#ui/messages/toast';
import type { ItemCount } from '#ui/rows/items';
import type { Hero } from './hero.ts';

/** Whether anything has been put into him. If not, the player is told when `tell` is set. */
export function judgeHeroCouldReborn({ data, iData }: Hero, tell = false): boolean {
  const { exp = 0, level, skills = {} } = data;
  const hasGrown = exp > 0 || [level, iData?.quality ?? 0, ...Object.values(skills)].some((reached) => reached > 1);
  if (!hasGrown && tell) toast('lbHeroCanotReborn1');
  return hasGrown;
}

/** The last row that he is strong enough for. */
export function calcRebornCost(hero: Hero): ItemCount {
  const prices = getConst<readonly (readonly [power: number, diamonds: number])[]>('HERO_REBORN_COST', []);
  const { power } = hero.getProperty();
  return [def.ITEM_DIAMOND, prices.findLast(([least]) => least <= power)?.[1] ?? 0];
}
