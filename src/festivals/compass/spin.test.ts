import { expect, test } from 'vitest';
import { Spin } from './spin.ts';

test.each([
  [0, 0, 360],
  [0, 1, 45],
  [300, 3, 135],
  [359, 8, 360],
])('from %i degrees to sector %i', (from, sector, rest) => {
  const spin = new Spin(from, sector);
  const seen = [from];
  let seconds = 0;
  for (; !spin.isOver; seconds += 0.016) seen.push(spin.step(0.016));
  const end = 3600 + rest;
  const last = seen.at(-1) as number;
  expect(last - end).toBeGreaterThanOrEqual(0);
  expect(last - end).toBeLessThan(3);
  // nobody knows before the last second, which is the slowest
  const aSecondBefore = seen[seen.length - Math.round(1 / 0.016)];
  expect(last - aSecondBefore).toBeLessThan(270);
  expect(last - aSecondBefore).toBeGreaterThan(45);
  expect(seconds).toBeLessThan(8);
});
