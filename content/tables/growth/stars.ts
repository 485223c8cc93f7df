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
    };
    if (id === top) return step;
    const cost = [
      [itemIds.ITEM_GOLD, starGold(quality, id)],
      [itemIds.ITEM_HERO_SOUL, starSouls(quality, id)],
    ] as const;
    return { ...step, cost, ...consumed(quality, id) };
  });

export default grouped(
  'heroStar',
  Object.fromEntries(Object.entries(topStars).map(([quality, top]) => [quality, steps(Number(quality), top)])),
);
