/** @namespace com */
import type { ItemCount } from '../rows/items.ts';

/** What a count of something costs. */
export type CostFunction = (count: number) => readonly [ItemCount];

/**
 * Prices that change from one purchase to the next: `prices[start]` is that of the next one, and the last price goes on
 * for ever. `most` caps the count.
 */
export function costFromCostList(itemId: number, prices: readonly number[], start: number, most: number): CostFunction {
  return (count) => {
    let total = 0;
    for (let step = 0; step < Math.min(count, most); step++) total += prices[start + step] || (prices.at(-1) ?? 0);
    return [[itemId, total]];
  };
}
