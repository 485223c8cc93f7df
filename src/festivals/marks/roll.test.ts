/*
 * Rolls a full globe with five seeds, frame by frame, and checks that bubbles stay inside, that
 * the roll ends in time, and that each lies where it should.
 */
import { expect, test } from 'vitest';
import { chanceOf } from '#server/fight/chance';
import { EXIT, newToken, Roll, STOPS } from './roll.ts';

const FRAME = 0.016;
const RADIUS = 220;

test.each([1, 2, 3, 4, 5])('every bubble finds a place of its own, and the drawn one the way out (%i)', (seed) => {
  const chance = chanceOf(seed);
  const tokens = STOPS.map((stop, i) => newToken(i, i % 4 ? 42 : 52, stop, chance));
  const drawn = tokens[seed];
  const roll = new Roll(tokens, drawn, 2, chance);
  let seconds = 0;
  while (!roll.step(FRAME)) {
    seconds += FRAME;
    for (const token of tokens) {
      // Bubbles on their way to a place are exempt; the 1 allows for rounding.
      if (!token.target) expect(Math.hypot(token.x, token.y) + token.radius).toBeLessThan(RADIUS + 1);
    }
    expect(seconds).toBeLessThan(10);
  }
  expect(seconds).toBeGreaterThan(2);
  expect([drawn.x, drawn.y]).toEqual(EXIT);
  const others = tokens.filter((token) => token !== drawn).map(({ x, y }) => `${x} ${y}`);
  // Fifteen others take the first fifteen stops. Who gets which is chance, so both sides are
  // sorted.
  expect(others.sort()).toEqual(
    STOPS.slice(0, -1)
      .map(([x, y]) => `${x} ${y}`)
      .sort(),
  );
});
