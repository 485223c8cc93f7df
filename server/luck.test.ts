/*
 * Checks `drawOne` by counting many draws against the weights, and by giving it rows of which none
 * can be drawn.
 */
import { expect, test } from 'vitest';
import { chanceOf } from './fight/chance.ts';
import { drawOne } from './luck.ts';

const rows = [{ weight: 0 }, { weight: 70 }, { weight: 29.5 }, { weight: 0.5 }];

test('each is drawn as often as its weight says', () => {
  const chance = chanceOf(1);
  const drawn = new Map<object | undefined, number>();
  for (let i = 0; i < 10_000; i++) {
    // The weights add up to 100, so 10,000 draws should give about 7000, 2950 and 50.
    const row = drawOne(chance, rows, ({ weight }) => weight);
    drawn.set(row, (drawn.get(row) ?? 0) + 1);
  }
  const [none = 0, most, some, few] = rows.map((row) => drawn.get(row));
  expect(none).toBe(0);
  // A precision of -2.3 allows a distance of 10^2.3 / 2, just under 100 draws either way.
  expect(most).toBeCloseTo(7000, -2.3);
  expect(some).toBeCloseTo(2950, -2.3);
  expect(few).toBeGreaterThan(25);
  expect(few).toBeLessThan(80);
});

test('where nothing is left, nothing is drawn', () => {
  expect(
    drawOne(
      () => 0.5,
      [{ weight: 0 }],
      ({ weight }) => weight,
    ),
  ).toBeUndefined();
});
