/** The steps of a hero's stars, by quality. Every ten of them make a tier. */
import { itemIds } from '#framework/def/items';
import type { HeroCount } from '#hero/rows';
import { starGold, starSouls } from '../curves.ts';
import { grouped } from '../table.ts';

const TIERS = [undefined, '神', '圣'];

/** The last step, by quality. */
export const topStars: Record<number, number> = { 2: 3, 3: 3, 4: 5, 5: 5, 6: 10, 7: 15, 8: 20, 9: 25, 10: 25 };

/** Heroes that a step consumes: the first one none, every fifth one a copy, the others simple ones. */
function consumed(quality: number, step: number): Record<string, HeroCount> {
  if (step % 5 === 4) return { toCostSame: 1 + Math.floor(step / 10) };
  const fodder = Math.min(quality - 1, 3 + Math.floor(step / 5));
  if (step === 0 || fodder < 3) return {};
  const count = 1 + Math.floor(step / 8);
  return step % 2 ? { toCostCountry: [count, fodder] } : { toCostHero: [count, fodder] };
}

/** A hero who has given himself up comes back as souls: fewer than a step with nobody takes. */
const SOULS = 4;
const unitsOf = (count: HeroCount = 0): number => (typeof count === 'number' ? count : count[0]);

const priceOf = (quality: number, step: number) =>
  [
    [itemIds.ITEM_GOLD, starGold(quality, step)],
    [itemIds.ITEM_HERO_SOUL, starSouls(quality, step)],
  ] as const;

/** What it gives to take this step back: all things that it took, and souls for the heroes. */
function returned(quality: number, step: number) {
  const [gold, [soul, count]] = priceOf(quality, step - 1);
  const heroes = Object.values(consumed(quality, step - 1)).reduce<number>((sum, units) => sum + unitsOf(units), 0);
  return [gold, [soul, count + SOULS * heroes]] as const;
}

const steps = (quality: number, top: number) =>
  Array.from({ length: top + 1 }, (_, id) => {
    const tier = Math.floor(id / 10);
    const step = {
      id,
      star: tier,
      rank: id % 10,
      name1: TIERS[tier],
      ratio: 1.04,
      starGrow: 1 + id / 2,
      starGrowHp: 1 + id / 2,
      score: 100 * quality + 40 * id,
      backward: id ? returned(quality, id) : undefined,
    };
    return id === top ? step : { ...step, cost: priceOf(quality, id), ...consumed(quality, id) };
  });

export default grouped(
  'heroStar',
  Object.fromEntries(Object.entries(topStars).map(([quality, top]) => [quality, steps(Number(quality), top)])),
);
