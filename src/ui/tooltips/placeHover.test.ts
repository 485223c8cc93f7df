/*
 * Checks how the target's place on a fixed screen decides the side, the anchor and the pointer of
 * a tooltip.
 */
import { expect, test } from 'vitest';
import { placeHover } from './placeHover.ts';

const screen = { width: 800, height: 1422 };
const panel = { width: 400, height: 200 };
const cell = (x: number, y: number) => ({ x, y, width: 100, height: 80 });

// A cell at x 0 has its middle at 50, less than half the panel's 200, so the pointer is 50 - 210 =
// -160.
test.each([
  ['above its target', cell(350, 700), { bottom: 722, horizontalCenter: 0 }, false, 0],
  ['below one near the top', cell(400, 199), { top: 279, horizontalCenter: 50 }, true, 0],
  ['inside the left edge, pointing at the target', cell(0, 200), { bottom: 1222, left: 10 }, false, -160],
  ['inside the right edge', cell(700, 200), { bottom: 1222, right: 10 }, false, 160],
  ['in the middle when that only just fits', cell(154, 200), { bottom: 1222, horizontalCenter: -196 }, false, 0],
])('a tooltip stands %s', (_, target, edges, below, pointer) => {
  expect(placeHover(target, panel, screen)).toEqual({ panel: edges, below, pointer });
});
