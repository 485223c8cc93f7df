/** The stars of a battle of the campaign: those that are won, and those that are still dark. */
import type { Box } from '#engine/display/box';
import { Image } from '#engine/display/image';
import { emptyBox } from '#ui/emptyBox';

const MOST = 3;

export const starSource = (isWon: boolean): string => (isWon ? 'YZZL_star_small_png' : 'YZZL_star_grey_png');

/** `size`: of each of them, where it is not that of the picture. */
export function showStars(row: Box, won: number, size?: number): void {
  emptyBox(row);
  for (let n = 0; n < MOST; n++) {
    const star = row.addChild(new Image());
    star.source = starSource(n < won);
    if (size) Object.assign(star, { width: size, height: size });
  }
}
