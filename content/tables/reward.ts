/** Lists of awards: 1 all of it, 2 one of several lists, 4 multiples of what the player's level is worth. */
import { itemIds } from '#framework/def/items';
import { table } from './table.ts';

const { ITEM_DIAMOND, ITEM_GOLD, ITEM_HERO_EXP, ITEM_HERO_RECRUIT, ITEM_HORN } = itemIds;

export default table('reward', [
  {
    id: 1,
    type: 1,
    award: [
      [ITEM_GOLD, 10_000],
      [ITEM_DIAMOND, 50],
    ],
  },
  { id: 2, type: 1, award: [[ITEM_HERO_RECRUIT, 1]] },
  { id: 3, type: 2, award: [[[ITEM_HORN, 2]], [[ITEM_HERO_RECRUIT, 1]]] },
  {
    id: 4,
    type: 4,
    award: [
      [ITEM_GOLD, 2],
      [ITEM_HERO_EXP, 1],
    ],
  },
]);
