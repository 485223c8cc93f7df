/** The steps of a hero's stars, by quality. Every ten of them make a tier. */
import { grouped } from './table.ts';

const TIERS = [undefined, '神', '圣'];
const BEST_QUALITY = 10;

/** Simple heroes end with the first tier. */
const tiersOf = (quality: number) => (quality < 5 ? 1 : TIERS.length);

const steps = (quality: number) =>
  Array.from({ length: 10 * tiersOf(quality) }, (_, id) => {
    const star = Math.floor(id / 10);
    return { id, star, rank: id % 10, name1: TIERS[star] };
  });

export default grouped(
  'heroStar',
  Object.fromEntries(Array.from({ length: BEST_QUALITY }, (_, i) => [i + 1, steps(i + 1)])),
);
