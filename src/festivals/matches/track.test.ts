/*
 * Checks filledTo with steps at 1, 3 and 5 victories: before, on, between and beyond them.
 */
import { expect, test } from 'vitest';
import { filledTo } from './track.ts';

test.each([
  ['nothing yet', 0, 0],
  ['the first step', 1, 50],
  ['half of the way to the third one', 4, 50 + 135 + 67.5],
  ['all of them', 9, 50 + 2 * 135],
])('%s', (_, wins, width) => {
  expect(filledTo(wins, [1, 3, 5], 54)).toBe(width);
});
