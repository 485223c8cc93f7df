/** Levels of players: experience to the next one, and what scales with the level. */
import { itemIds } from '#framework/def/items';
import { hourly, LEVELS, lordExp, taxesPerDay } from './curves.ts';
import { table } from './table.ts';

export default table(
  'xp',
  Array.from({ length: LEVELS }, (_, i) => {
    const level = i + 1;
    const { gold, heroExp, lordExp: own } = hourly(level);
    return {
      id: level,
      level,
      exp: lordExp(level),
      coin_level: gold,
      Xp_level: own,
      heroXp_level: heroExp,
      coin: Math.round(gold / 2),
      heroXp: Math.round(heroExp / 2),
      levyCount: taxesPerDay.find(([from]) => from === level && level > 1)?.[1],
      fixedReward: [[itemIds.ITEM_DIAMOND, level % 10 ? 20 : 100]],
    };
  }),
);
