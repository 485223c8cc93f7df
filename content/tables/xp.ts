/** Levels of players: experience to the next one, and what scales with the level. */
import { itemIds } from '#framework/def/items';
import { table } from './table.ts';

const LEVELS = 120;
const tens = (value: number) => 10 * Math.round(value / 10);

export default table(
  'xp',
  Array.from({ length: LEVELS }, (_, i) => {
    const level = i + 1;
    return {
      id: level,
      level,
      exp: tens(60 * level ** 1.6),
      coin_level: tens(500 + 120 * level ** 1.3),
      Xp_level: tens(40 + 8 * level ** 1.2),
      heroXp_level: tens(200 + 60 * level ** 1.3),
      fixedReward: [[itemIds.ITEM_DIAMOND, level % 10 ? 20 : 100]],
    };
  }),
);
