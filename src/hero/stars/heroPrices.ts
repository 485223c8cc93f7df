/** Whom a step of the stars consumes. The server asks for the same. */
import type { HeroStarRow } from '#ui/texts/heroTexts';
import { type HeroPrice, HeroRankUpCostType } from '../costs/costSlot.ts';
import { heroCount } from '../own/heroCount.ts';

/** Whoever is raised: which hero he is, how good, and of which faction. */
export interface Raised {
  cid: number;
  quality: number;
  country?: number;
}

export function starPrices(step: HeroStarRow, { cid, quality, country }: Raised): HeroPrice[] {
  const { toCostHero, toCostCountry, toCostSame } = step;
  const kinds = [
    { type: HeroRankUpCostType.QUALITY, wanted: toCostHero },
    { type: HeroRankUpCostType.COUNTY, wanted: toCostCountry, country },
    { type: HeroRankUpCostType.SAME, wanted: toCostSame, cid },
  ] as const;
  return kinds.map(({ wanted, ...kind }) => {
    const [units, of] = heroCount(wanted, quality);
    return { ...kind, units, quality: of };
  });
}
