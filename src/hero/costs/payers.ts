import type { HeroRecord } from '#items/records';
import type { MyHero } from '../own/myHero.ts';
import {
  getCostAwakenHeroes,
  getCostSameCountryHeroes,
  getCostSameHeroes,
  getCostSameQualityHeroes,
  type Used,
} from '../own/spendable.ts';
import { type CostSlot, HeroRankUpCostType, type HeroSlot } from './costSlot.ts';
import { countSids } from './countSids.ts';

export const isHeroSlot = (slot: CostSlot): slot is HeroSlot => slot.type !== HeroRankUpCostType.ITEM;

/** Every chosen unit by its sid. */
export const payersOf = (slots: readonly CostSlot[]): string[] =>
  slots.filter(isHeroSlot).flatMap(({ heroData }) => heroData.selectHeros);

/** What is left for a slot: the others have taken theirs, and nobody pays for himself. */
export const takenFor = (slot: CostSlot, slots: readonly CostSlot[], raised: string): Used =>
  countSids([...payersOf(slots.filter((other) => other.slot !== slot.slot)), raised]);

/** Who could pay, the cheapest first. */
export function candidatesFor({ type, heroData }: CostSlot, used: Used): MyHero[] {
  if (!heroData) return [];
  const { quality, country = 0, cid = 0 } = heroData;
  switch (type) {
    case HeroRankUpCostType.QUALITY:
      return getCostSameQualityHeroes(quality, used);
    case HeroRankUpCostType.COUNTY:
      return getCostSameCountryHeroes(quality, country, used);
    case HeroRankUpCostType.SAME:
      return getCostSameHeroes(cid, used);
    case HeroRankUpCostType.Awaken:
      return getCostAwakenHeroes(cid, used);
    default:
      return [];
  }
}

export function choosePayer({ heroData }: HeroSlot, sid: string): void {
  heroData.selectHeros = [sid];
}

/** His own copies are spent on slots that ask for them, and on others only when nobody else is left. */
export function fillSlots(slots: readonly CostSlot[], raised: Pick<HeroRecord, 'cid'> & { sid: string }): void {
  const heroSlots = slots.filter(isHeroSlot);
  const fill = (slot: HeroSlot, suits: (hero: MyHero) => boolean) => {
    const payer = candidatesFor(slot, takenFor(slot, slots, raised.sid)).find(suits);
    if (payer) choosePayer(slot, payer.sid);
  };
  for (const slot of heroSlots) fill(slot, ({ cid }) => slot.type === HeroRankUpCostType.SAME || cid !== raised.cid);
  for (const slot of heroSlots) if (!slot.heroData.selectHeros.length) fill(slot, () => true);
  for (const slot of heroSlots) {
    slot.heroData.hasSelect = candidatesFor(slot, { [raised.sid]: 1 }).length > 0;
  }
}
