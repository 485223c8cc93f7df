/*
 * Checks how far a bar of milestones is filled, and how an entry in `claim` is read.
 */
import { expect, test } from 'vitest';
import { claims } from './offers.ts';
import { shareAlong } from './shareAlong.ts';

test.each([
  [0, 0],
  [3, 15], // half-way to the first one
  [6, 30],
  [5.99, 29.95],
  [53, 80], // half-way to the second one
  [100, 130],
  [649, 229.9],
  [650, 260],
  [1000, 260],
])('%d paid fill %d of 260', (paid, filled) => {
  // 53 lies half-way between 6 and 100: 30 + 100 * 47 / 94 = 80.
  const way = { width: 260, first: 30, step: 100 };
  expect(shareAlong(paid, [6, 100, 650], way) * 260).toBeCloseTo(filled, 0);
});

test('a bar without milestones, or with one that costs nothing, is drawn', () => {
  const way = { width: 260, first: 30, step: 100 };
  // 0 is not below a milestone of 0, so the division by its distance is never reached.
  expect([shareAlong(5, [], way), shareAlong(0, [0], way)]).toEqual([0, 1]);
});

test('rewards wait until none is left, and one that is not reached has no entry', () => {
  expect([undefined, 2, 0, -1].map(claims.waiting)).toEqual(['going', 'claim', 'done', 'done']);
});
