/** @namespace com */
import { getArrIv, sum } from '#framework/helpers/lists';
import type { ItemCount } from '../rows/items.ts';

/** What a count of something costs. */
export type CostFunction = (count: number) => readonly [ItemCount];

/**
 * Prices that change from one purchase to the next: `prices[start]` is that of the next one, and the last price goes on
 * for ever, also in place of a price of 0. `most` caps the count.
 */
export function costFromCostList(itemId: number, prices: readonly number[], start: number, most: number): CostFunction {
  return (count) => {
    let total = 0;
    for (let step = 0; step < Math.min(count, most); step++) total += prices[start + step] || (prices.at(-1) ?? 0);
    return [[itemId, total]];
  };
}

/** What further purchases cost for who has made so many today: each has its price, a free one too, and the last goes on. */
export function costOfPurchases(itemId: number, prices: readonly number[], bought: number): CostFunction {
  const priceOf = (_: unknown, i: number) => getArrIv(prices, bought + i);
  return (count) => [[itemId, sum(Array.from({ length: count }, priceOf))]];
}
