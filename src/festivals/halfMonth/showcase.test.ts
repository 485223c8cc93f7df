/*
 * Takes one list of great days through the start, the middle and the end, where a claim on day 7
 * and the third day from the last, 10, change what is shown.
 */
import { expect, test } from 'vitest';
import { showcaseOf } from './showcase.ts';

test.each([
  [2, false, [3, 7, 10, 14]],
  [3, false, [3, 7, 10, 14]],
  [7, false, [7, 10, 14, 15]],
  [7, true, [10, 14, 15]],
  [8, false, [10, 14, 15]],
  [10, false, [10, 14, 15]],
  [14, true, [10, 14, 15]],
])('day %d, claimed: %s', (day, isClaimed, shown) => {
  expect(showcaseOf([3, 7, 10, 14, 15], day, isClaimed)).toEqual(shown);
});
