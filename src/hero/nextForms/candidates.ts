/**
 * Whom a hero's next form may consume. Only the one who is raised may be locked, and he may fight or assist.
 *
 * @namespace hero2
 */
import { HeroRankUpCostType } from '../costs/costSlot.ts';
import type { MyHero } from '../own/myHero.ts';
import { sortHeroChange } from '../own/sortHeroChange.ts';
import {
  cheapestFirst,
  getCostSameCountryHeroes,
  getCostSameQualityHeroes,
  heroesLeft,
  type Used,
} from '../own/spendable.ts';

const copiesOf = (itemId: number, used: Used, kind: HeroRankUpCostType): MyHero[] =>
  heroesLeft(used, ({ cid, data }) => cid === itemId && (kind === HeroRankUpCostType.Main || !data.isLock));

/** Those who fight come first. */
export const getCostHeroesByCid = (itemId: number, used: Used = {}, kind = HeroRankUpCostType.SAME): MyHero[] =>
  copiesOf(itemId, used, kind).sort(sortHeroChange);

export const getCostHeroesByCid2 = (itemId: number, used: Used = {}, kind = HeroRankUpCostType.SAME): MyHero[] =>
  cheapestFirst(copiesOf(itemId, used, kind).filter((hero) => hero.isCostItem()));

export const getCostHeroesByCountry = (quality: number, country: number, used: Used = {}): MyHero[] =>
  getCostSameCountryHeroes(quality, country, used);

export const getCostHeroesByQuality = (quality: number, used: Used = {}): MyHero[] =>
  getCostSameQualityHeroes(quality, used);
