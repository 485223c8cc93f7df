/** @namespace com */
import { getArrIv, sum } from '#framework/helpers/lists';
import type { ItemCount } from '../rows/items.ts';

/** What a count of something costs. */
export type CostFunction = (count: number) => readonly [ItemCount];

/** Each purchase has a price of its own. */
const sumOf = (itemId: number, count: number, priceOf: (step: number) => number): readonly [ItemCount] => [
  [itemId, sum(Array.from({ length: count }, (_, step) => priceOf(step)))],
];

/**
 * Prices that change from one purchase to the next: `prices[start]` is that of the next one, and the last price goes on
 * for ever, also in place of a price of 0. `most` caps the count.
 */
export function costFromCostList(itemId: number, prices: readonly number[], start: number, most: number): CostFunction {
  const priceOf = (step: number) => prices[start + step] || (prices.at(-1) ?? 0);
  return (count) => sumOf(itemId, Math.min(count, most), priceOf);
}

/** The same for who has bought so many today, but a price of 0 is free. */
export const costOfPurchases =
  (itemId: number, prices: readonly number[], bought: number): CostFunction =>
  (count) =>
    sumOf(itemId, count, (step) => getArrIv(prices, bought + step) ?? 0);
