/** The best heroes awaken, when copies of them give themselves up. */
import { itemIds } from '#framework/def/items';
import { originals } from '../cast.ts';
import { starGold, starSouls } from '../curves.ts';
import { grouped } from '../table.ts';
import { isMagic } from './properties.ts';

const BEST = 7;

/** What a hero has in all, level after level: each one lifts something else. */
const RISES = [
  { attack: 200, hpMax: 2000 },
  { attack: 200, hpMax: 2000, crtRat: 0.03, allEffect: 0.03 },
  { attack: 600, hpMax: 6000, crtRat: 0.03, allEffect: 0.03 },
  { attack: 600, hpMax: 6000, crtRat: 0.06, allEffect: 0.08 },
  { attack: 600, hpMax: 6000, crtRat: 0.1, allEffect: 0.18 },
];

const levels = (hero: number, job: number) =>
  RISES.map(({ attack, allEffect, ...effect }, i) => {
    const level = i + 1;
    const cost = [
      [itemIds.ITEM_GOLD, starGold(BEST, 3 * level)],
      [itemIds.ITEM_HERO_SOUL, starSouls(BEST, 3 * level)],
    ] as const;
    const bodyCost = level < 4 ? 1 : 2;
    return {
      id: level,
      effect: { [isMagic(job) ? 'magAtk' : 'phyAtk']: attack, ...effect },
      allEffect,
      cost,
      bodyCost,
      downGain: [...cost, [hero, bodyCost] as const],
    };
  });

const best = originals.filter(({ quality }) => quality === BEST);

export default grouped('heroAwaken', Object.fromEntries(best.map(({ id, figure }) => [id, levels(id, figure.job)])));
