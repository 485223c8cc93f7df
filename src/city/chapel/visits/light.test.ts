/*
 * Checks the way of the light and, for two to eight goods with each place won in turn, that it
 * stops on that place after more than two and less than twenty seconds.
 */
import { expect, test } from 'vitest';
import { Light, wayOver } from './light.ts';

test('the light runs to and fro without staying at an end', () => {
  expect([1, 2, 3, 5].map(wayOver)).toEqual([[0], [0, 1], [0, 1, 2, 1], [0, 1, 2, 3, 4, 3, 2, 1]]);
});

test.each([16, 33, 700])('with frames of %i ms it ends on what was won, after more than two seconds', (frame) => {
  for (let goods = 2; goods <= 8; goods++) {
    for (let won = 0; won < goods; won++) {
      const light = new Light(goods, won);
      // Starts at one frame, because the `advance` that ends the loop doesn't reach the addition.
      let passed = frame;
      while (!light.advance(frame) && passed < 20_000) passed += frame;
      expect([light.place, passed > 2000, passed < 20_000]).toEqual([won, true, true]);
    }
  }
});
