/** The steps of a hero's stars, by quality. Every ten of them make a tier. */
import { itemIds } from '#framework/def/items';
import { grouped } from './table.ts';

const TIERS = [undefined, '神', '圣'];

/** The last step, by quality. */
export const TOP_STARS: Record<number, number> = { 1: 3, 2: 3, 3: 3, 4: 5, 5: 5, 6: 10, 7: 15, 8: 20, 9: 25, 10: 25 };

const steps = (quality: number, top: number) =>
  Array.from({ length: top + 1 }, (_, id) => {
    const star = Math.floor(id / 10);
    return {
      id,
      star,
      rank: id % 10,
      name1: TIERS[star],
      ratio: 1.04,
      starGrow: 1 + 0.5 * id,
      starGrowHp: 1 + 0.5 * id,
      cost: id < top ? ([[itemIds.ITEM_GOLD, 2000 * quality * (id + 1)]] as const) : undefined,
      toCostSame: id < top ? 1 : undefined,
    };
  });

export default grouped(
  'heroStar',
  Object.fromEntries(Object.entries(TOP_STARS).map(([quality, top]) => [quality, steps(Number(quality), top)])),
);
