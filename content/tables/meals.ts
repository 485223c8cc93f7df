/** Two meals a day for whoever is there, by his own clock. */
import { itemIds } from '#framework/def/items';
import { always } from './calendar.ts';
import { activityTab } from './doors.ts';
import { mealIds, mealsId } from './ids.ts';
import { table, texts } from './table.ts';

/**
 * Sets up two daily meals with equal rewards and different hours, and an always running activity
 * that carries their ids and owns the tab.
 */
const { ITEM_DIAMOND, ITEM_HERO_SOUL } = itemIds;

/**
 * Order matters: the first id becomes the noon meal, the second the evening one.
 */
const [NOON, EVENING] = mealIds;
/**
 * Spread into both rows, so a change to the rewards reaches both meals.
 */
const meal = {
  clientType: 'ActFoodWing',
  customCfg: {
    rewards: [
      [ITEM_DIAMOND, 2],
      [ITEM_HERO_SOUL, 1],
    ] as const,
  },
};

export default [
  table('activity', [
    { ...meal, id: NOON, name: '午膳', hours: [11, 13] },
    { ...meal, id: EVENING, name: '晚膳', hours: [17, 19] },
    { id: mealsId, clientType: 'FoodWings', name: '用膳', customCfg: mealIds, runs: always },
  ]),
  activityTab(mealsId, { icon: 'hub_meals', order: 3 }, 'welfareTab'),
  texts({
    lbDwsyDesc1: '开饭了！',
    lbDwsyDesc2: '每日两餐，趁热入席\n吃饱喝足，再上沙场',
    lbFoodWingTime: '{0} 开席',
  }),
];
