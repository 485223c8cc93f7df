/*
 * Leads a single `BarModes` through a chain of views. Each expectation starts from the mode that
 * the lines before it left behind, so their order matters.
 */
import { expect, test } from 'vitest';
import { ScaleMode } from '#ui/layers';
import { BarModes } from './barModes.ts';

const full = (bottom?: number) => ({ bottom, scaleMode: ScaleMode.FULL_SCREEN });

test('the bar follows the full-screen view, and a pop-up only when it says so', () => {
  const modes = new BarModes();
  // The full-screen call comes first because it stores the mode that the other one reads.
  const openFull = (bottom?: number) => [modes.onFullView(full(bottom)), modes.onTopView(full(bottom))];
  expect(openFull(1)).toEqual([1, 1]); // the city
  expect(modes.onTopView({})).toBe(1);
  expect(modes.onTopView({ bottom: 0 })).toBe(0);
  expect(openFull()).toEqual([-1, -1]); // a screen without a word has the way back
  expect(openFull(-2)).toEqual([-1, -1]);
  expect(openFull(0)).toEqual([0, 0]);
  expect(modes.onTopView({ bottom: -2 })).toBe(0);
  expect(openFull(1)).toEqual([1, 1]);
});
