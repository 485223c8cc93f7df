/*
 * Checks that list prices are cut to whole numbers while current prices are rounded up: 99 at a
 * factor of 0.95 is 94.05 and costs 95.
 */
import { expect, test } from 'vitest';
import { type HideShopRow, listPriceOf, priceOf } from './offers.ts';

test.each([
  [100, 0.5, 0.8, 200, 80],
  [99, 0.9, 0.95, 110, 95],
  [100, 1, 0.07, 100, 7], // 7.000000000000001 in binary
])('goods for %i, at %f of their price, cost with a factor of %f', (price, discount, granted, before, now) => {
  const goods = { cost: [2, price], discount } as unknown as HideShopRow;
  expect([listPriceOf(goods), priceOf(goods, { lifeTs: 1, discount: granted })]).toEqual([before, now]);
});
