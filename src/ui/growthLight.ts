/** @namespace global */
import type { Box } from '#engine/display/box';
import { removeTweens, tween } from '#engine/tween';

/** A light sweeps over a bar that has grown, to `width`, and goes out. Times in milliseconds. */
export function playLvupEffect(
  bar: Box,
  width: number,
  delay: number,
  grow = 200,
  hold = 400,
  fade = 200,
  alpha = 1,
): void {
  removeTweens(bar);
  tween(bar)
    .set({ width: 0, alpha })
    .wait(delay)
    .to({ width }, grow, 'cubicInOut')
    .wait(hold)
    .to({ alpha: 0 }, fade, 'cubicInOut');
}
