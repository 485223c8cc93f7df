/*
 * Checks the light's way round a ring of 20 cells, including the full extra round when the target
 * is the light's own cell or too near.
 */
import { expect, test } from 'vitest';
import { wayTo } from './way.ts';

test.each([
  ['the next side', 7, 3, 3, [3, 4, 5, 6, 7]],
  ['behind the light', 1, 18, 3, [18, 19, 0, 1]],
  ['where the light is', 4, 4, 3, Array.from({ length: 21 }, (_, i) => (4 + i) % 20)],
  ['too near', 5, 4, 4, Array.from({ length: 22 }, (_, i) => (4 + i) % 20)],
])('the way to a cell: %s', (_case, target, start, extra, way) => {
  expect(wayTo(target, start, 20, extra)).toEqual(way);
});
