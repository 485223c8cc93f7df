/** The orders that a new lord finds at the gate. The last one is done before he sees the chapel. */
import { itemIds } from '#framework/def/items';
import type { ChestRow } from '#progress/routine/questRoutine';
import type { ItemCount } from '#ui/rows/items';
import { boxId } from './ids.ts';
import { table } from './table.ts';

/**
 * Lists six early orders with one gift each, writes them as quests and publishes their ids in the
 * recruitTasks constant.
 */
const { ITEM_DIAMOND, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_RECRUIT_COST } = itemIds;
const FIRST = 41;

const order = (reach: ChestRow['reach'], count: number, desc: string, gift: ItemCount) => ({
  ...{ reach, count, desc, fixedReward: [gift], reward: [] },
});

/**
 * Ids follow the position, from 41 to 46. An order put in the middle would shift the ids of those
 * after it, so add new ones at the end.
 */
const orders = [
  order('stage', 5, '通关第五关', [ITEM_HERO_RECRUIT, 1]),
  order('stage', 10, '通关第十关', [ITEM_DIAMOND, 50]),
  order('heroLevel', 15, '武将升至十五级', [boxId(3), 1]),
  order('stage', 20, '通关第二十关', [ITEM_RECRUIT_COST, 3]),
  order('level', 18, '主公升至十八级', [ITEM_HERO_SOUL, 30]),
  order('stage', 30, '通关第三十关', [ITEM_HERO_RECRUIT, 2]),
];

export const orderIds = orders.map((_, i) => FIRST + i);

export default [
  table(
    'aquest',
    orders.map((row, i) => ({ id: orderIds[i], ...row })),
  ),
  table('const', { recruitTasks: { value: orderIds } }),
];
