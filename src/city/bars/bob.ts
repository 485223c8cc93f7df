import type { Box } from '#engine/display/box';
import { removeTweens, tween } from '#engine/tween';

const HEIGHT = 20;
const MS = 1000;

/** Moves something up and down for ever, or lets it stand at that height. */
export function bob(box: Box, y: number, moves: boolean): void {
  removeTweens(box);
  box.y = y;
  if (moves) {
    tween(box)
      .to({ y: y - HEIGHT }, MS, 'sineInOut')
      .to({ y }, MS, 'sineInOut')
      .loop();
  }
}
