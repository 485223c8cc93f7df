/** Where the wanderer goes within a cell, counted from its middle, and how long it takes. */

import type { Box } from '#engine/display/box';
import { tween } from '#engine/tween';
import { Side } from './geometry.ts';

export interface Point {
  x: number;
  y: number;
}

const { UP, RIGHT, DOWN, LEFT } = Side;

const RIM = 100;
const BEYOND = 130;
const STRIDE = 300;
const LONG_STRIDE = 550;
const FADE = 100;

const AWAY: Readonly<Record<Side, Point>> = {
  [UP]: { x: 0, y: -1 },
  [RIGHT]: { x: 1, y: 0 },
  [DOWN]: { x: 0, y: 1 },
  [LEFT]: { x: -1, y: 0 },
};

/** Its rim and what lies beyond it on one side, and the way between them and where he stands. */
export interface Border {
  rim: Point;
  beyond: Point;
  home: Point;
  ms: number;
}

export function borderOf(side: Side): Border {
  const { x, y } = AWAY[side];
  return {
    rim: { x: x * RIM, y: y * RIM },
    beyond: { x: x * BEYOND, y: y * BEYOND },
    home: { x: 0, y: 0 },
    ms: STRIDE,
  };
}

/** The master's slab is four cells large. All is counted from the middle of the lower right one; he stands in their midst. */
export const MIDST: Readonly<Point> = { x: -170, y: -170 };
const [LEFT_COLUMN, UPPER_ROW] = [-340, -338];
/** Where it ends on each side, and where nobody is seen any more. */
const ENDS: Readonly<Record<Side, readonly [rim: number, beyond: number]>> = {
  [UP]: [-430, -460],
  [RIGHT]: [100, 130],
  [DOWN]: [100, 130],
  [LEFT]: [-430, -460],
};

/** `down`, `right`: of the cell outside, from the lower right quarter. */
export function masterBorder(down: number, right: number): Border & { side: Side } {
  const side = down === -2 ? UP : right === 1 ? RIGHT : down === 1 ? DOWN : LEFT;
  const isAcross = side === UP || side === DOWN;
  const at = (end: number): Point =>
    isAcross ? { x: right < 0 ? LEFT_COLUMN : 0, y: end } : { x: end, y: down < 0 ? UPPER_ROW : 0 };
  const [rim, beyond] = ENDS[side];
  return { side, rim: at(rim), beyond: at(beyond), home: MIDST, ms: LONG_STRIDE };
}

export function walkOut(who: Box, { rim, beyond, ms }: Border, then: () => unknown): void {
  tween<Box>(who)
    .to(rim, ms)
    .to({ ...beyond, alpha: 0 }, FADE)
    .call(then);
}

export function walkIn(who: Box, { rim, beyond, home, ms }: Border, then: () => unknown): void {
  tween<Box>(who)
    .set({ ...beyond, alpha: 0, visible: true })
    .to({ ...rim, alpha: 1 }, FADE)
    .to(home, ms)
    .call(then);
}
