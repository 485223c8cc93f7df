/** The best heroes awaken, when copies of them give themselves up. */
import { itemIds } from '#framework/def/items';
import { originals } from '../cast.ts';
import { starGold, starSouls } from '../curves.ts';
import { grouped } from '../table.ts';
import { isMagic } from './properties.ts';

const LEVELS = 5;
const BEST = 7;

const levels = (job: number) =>
  Array.from({ length: LEVELS }, (_, i) => {
    const level = i + 1;
    return {
      id: level,
      effect: { [isMagic(job) ? 'magAtk' : 'phyAtk']: 200 * level, hpMax: 2000 * level, crtRat: 0.01 * level },
      allEffect: 0.03 * level,
      cost: [
        [itemIds.ITEM_GOLD, starGold(BEST, 3 * level)],
        [itemIds.ITEM_HERO_SOUL, starSouls(BEST, 3 * level)],
      ] as const,
      bodyCost: level,
    };
  });

const best = originals.filter(({ quality }) => quality === BEST);

export default grouped('heroAwaken', Object.fromEntries(best.map(({ id, figure }) => [id, levels(figure.job)])));
