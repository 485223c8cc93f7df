/*
 * Checks the arithmetic of moving and growing with plain numbers, without a renderer.
 */
import { expect, test } from 'vitest';
import { grow, move } from './movement.ts';

// The third item is still outside at 120 but already heading back, so it must not turn again.
test.each([
  ['inside', { x: 50, y: 50, vx: 100, vy: 100 }, [60, 60, 100, 100], []],
  ['over the right edge', { x: 95, y: 50, vx: 100, vy: 100 }, [105, 60, -100, 100], ['right']],
  ['on its way back', { x: 130, y: 50, vx: -100, vy: 100 }, [120, 60, -100, 100], []],
  ['over a corner', { x: 5, y: 5, vx: -100, vy: -100 }, [-5, -5, 100, 100], ['left', 'top']],
])('an item %s', (_where, item, place, edges) => {
  const hit: string[] = [];
  move(item, 0.1, { width: 100, height: 100 }, (edge) => hit.push(edge));
  expect([Object.values(item), hit]).toEqual([place, edges]);
});

test('a scale that would pass 2 begins anew', () => {
  // 1 + 2 * 0.5 is exactly 2 and stays; 1.99 + 0.04 is over 2 and restarts at 0.1.
  expect([grow(1, 0.5), grow(1.99, 0.02)]).toEqual([2, 0.1]);
});
