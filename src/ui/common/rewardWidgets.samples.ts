/*
 * Builds a stepper with a maximum of 12 and steps of 3, and a row of three rewards whose renderer
 * is set before the data.
 */
import { List } from '#engine/lists/list';
import { def } from '#framework/def';
import { WidgetItemAddBtn } from './widgetItemAddBtn.ts';
import { WidgetReward } from './widgetReward.ts';

export const stepper = () => Object.assign(new WidgetItemAddBtn(), { maxNum: 12, stepLength: 3 });

export const rewards = () => {
  const list = new List();
  Object.assign(list, { flow: 'row', gap: 24, itemRenderer: WidgetReward });
  list.data = [
    [def.ITEM_GOLD, 12000],
    [630011, 1],
    [def.ITEM_DIAMOND, 50],
  ];
  return list;
};
