/** How fine a piece is: ten levels fill the bar, then it begins anew in another colour. */
import type { Image } from '#engine/display/image';
import type { Label } from '#engine/text/label';
import { str } from '#framework/strings';

const ROUND = 10;

interface RefineBar {
  imProgress: Image;
  imBadge: Image;
  lbBadge: Label;
}

export function showRefineBar({ imProgress, imBadge, lbBadge }: RefineBar, level: number): void {
  const share = level > 0 && level % ROUND === 0 ? 1 : (level % ROUND) / ROUND;
  imProgress.clipRect = { x: 0, y: 0, width: imProgress.width * share, height: imProgress.height };
  imBadge.source = level > ROUND ? 'Z-ZBJL-ZY2_png' : 'Z-ZBJL-ZY_png';
  lbBadge.text = `${str('lbRefine')} ${level}`;
}
