/*
 * Runs showHalfBars for a ladder of three milestones at several values of progress and compares
 * how far each half is filled. A half that does not exist at an end of the ladder is expected as
 * undefined.
 */
import { expect, test } from 'vitest';
import { Box } from '#engine/display/box';
import { showHalfBars } from './milestones.ts';

/** Milestones at 10, 20 and 40: how far the halves of each are filled, above its point and below it. */
test.each([
  [
    9,
    [
      [undefined, 0],
      [0, 0],
      [0, undefined],
    ],
  ],
  [
    12,
    [
      [undefined, 0.4],
      [0, 0],
      [0, undefined],
    ],
  ],
  [
    15,
    [
      [undefined, 1],
      [0, 0],
      [0, undefined],
    ],
  ],
  [
    18,
    [
      [undefined, 1],
      [0.6, 0],
      [0, undefined],
    ],
  ],
  [
    25,
    [
      [undefined, 1],
      [1, 0.5],
      [0, undefined],
    ],
  ],
  [
    50,
    [
      [undefined, 1],
      [1, 1],
      [1, undefined],
    ],
  ],
])('at %d', (progress, filled) => {
  const marks = [10, 20, 40];
  const shares = marks.map((at, i) => {
    // The ground is 1 high, so the clip height equals the filled share. At 18, the upper half of
    // 20 starts at 15 and is 5 long: (18 - 15) / 5 = 0.6.
    const [up, down] = [0, 1].map(() => [new Box(), Object.assign(new Box(), { width: 10, height: 1 })] as const);
    showHalfBars(progress, { before: marks[i - 1], at, after: marks[i + 1] }, up, down);
    return [up, down].map(([bar, ground]) => (ground.visible ? bar.clipRect?.height : undefined));
  });
  expect(shares).toEqual(filled);
});
