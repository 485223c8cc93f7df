/** Levels of heroes and of their skills. */
import { itemIds } from '#framework/def/items';
import { heroExp, LEVELS, skillGold } from '../curves.ts';
import { grouped, table } from '../table.ts';

/** Simple heroes stop growing early. */
const lastLevels: Record<number, number> = { 2: 40, 3: 60, 4: 80, 5: 100 };

const levels = (quality: number) => {
  const last = lastLevels[quality] ?? LEVELS;
  return Array.from({ length: last }, (_, i) => ({
    id: i + 1,
    cost: i + 1 < last ? ([[itemIds.ITEM_HERO_EXP, heroExp(quality, i + 1)]] as const) : undefined,
  }));
};

const QUALITIES = [2, 3, 4, 5, 6, 7, 8, 9, 10];

export default [
  grouped('heroXp', Object.fromEntries(QUALITIES.map((quality) => [quality, levels(quality)]))),
  table(
    'skillUp',
    Array.from({ length: LEVELS }, (_, i) => ({
      id: i + 1,
      cost: i + 1 < LEVELS ? ([[itemIds.ITEM_GOLD, skillGold(i + 1)]] as const) : [],
      needLevel: i + 2,
    })),
  ),
];
