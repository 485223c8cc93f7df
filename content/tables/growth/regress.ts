/** Taking back a step of growth. */
import { itemIds } from '#framework/def/items';
import { table, toast } from '../table.ts';

export default [
  /** of each step, whatever it was */
  table('const', { REGRESS_COST: { value: [[itemIds.ITEM_GOLD, 20_000]] } }),
  table('msg', [toast(21021, '没有可以回退的了')]),
];
