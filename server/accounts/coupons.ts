/** Gift codes; each player may use each of them once. */
import type { ItemPair } from '#server/bag';

export const coupons = new Map<string, ItemPair[]>([
  [
    'YANHAI666',
    [
      [1, 66_666],
      [2, 666],
    ],
  ],
  ['TAOYUAN', [[8, 3]]],
]);
