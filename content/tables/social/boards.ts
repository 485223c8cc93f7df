/** What worshipping the first of a board brings. */
import { itemIds } from '#framework/def/items';
import { table } from '../table.ts';

const reward = 5001;

export default [
  table('const', { WORSHIP_REWARD: { value: reward } }),
  table('reward', [{ id: reward, type: 1, award: [[itemIds.ITEM_GOLD, 2000]] }]),
];
