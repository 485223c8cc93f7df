/*
 * Builds purchase panels in three states, all without a real purchase, since each buyFn does
 * nothing.
 */
import { def } from '#framework/def';
import { str } from '#framework/strings';
import { PanelBuyCount } from './panelBuyCount.ts';
import { costFromCostList } from './steppedCost.ts';

const ask = (maxCount: number) =>
  new PanelBuyCount({
    content: str('lbTodayBuyTimes', maxCount),
    maxCount,
    costFn: costFromCostList(def.ITEM_DIAMOND, [10, 20, 50], 0, maxCount),
    buyFn() {},
  });

export const someLeft = () => ask(5);
/**
 * With a maximum of 0 the count becomes min(1, 0) = 0, so number and price both show 0.
 */
export const noneLeft = () => ask(0);
export const ownWords = () =>
  new PanelBuyCount({
    title: '一键挑战',
    okText: '挑战',
    content: '请选择要挑战的次数',
    maxCount: 5,
    costFn: (count) => [[def.ITEM_DIAMOND, count * 1e6]],
    buyFn() {},
  });
