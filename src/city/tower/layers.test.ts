/*
 * Checks where layers stand, with a view 800 wide and a main layer of 2560, which leaves 2560 -
 * 160 - 800 = 1600 to scroll.
 */
import { expect, test } from 'vitest';
import { bouncingPlace, clampedPlace, mainPlace, rangeOf } from './layers.ts';

const VIEW = 800;
const range = rangeOf(2560, VIEW);

test('layers that bounce stand with the main one at its right end, and move at speeds of their own', () => {
  const [far, near] = [2080, 2880].map((width) => bouncingPlace(width, VIEW, range));
  expect([mainPlace, far, near].map((place) => place(range))).toEqual([-1680, -1680, -1680]);
  const way = (place: (scroll: number) => number) => place(0) - place(range);
  expect([mainPlace, far, near].map(way)).toEqual([1600, 1120, 1920]);
  // The near layer moves 1920 / 1600 = 1.2 times as fast, so 80 too far becomes 96.
  expect(near(range + 80)).toBe(-1680 - 96);
});

test('layers at the edge never show what lies beyond them', () => {
  const sky = clampedPlace(1440, VIEW, range);
  // Adding 0 turns -0 into 0, which toEqual tells apart.
  expect([-80, 0, range / 2, range, range + 80].map((scroll) => sky(scroll) + 0)).toEqual([0, 0, -320, -640, -640]);
});
