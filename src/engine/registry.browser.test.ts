/*
 * A new Pixi container stands at x 0.
 */
import { Container } from 'pixi.js';
import { expect, test } from 'vitest';

test('x', () => {
  expect(new Container().x).toBe(0);
});
