/** How fine a piece is: ten levels fill the bar, then it begins anew in another colour. */
import type { Image } from '#engine/display/image';
import { showShare } from '#engine/display/showShare';
import type { Label } from '#engine/text/label';
import { str } from '#framework/strings';

const ROUND = 10;

interface RefineBar {
  imProgress: Image;
  imBadge: Image;
  lbBadge: Label;
}

export function showRefineBar({ imProgress, imBadge, lbBadge }: RefineBar, level: number): void {
  showShare(imProgress, level > 0 && level % ROUND === 0 ? 1 : (level % ROUND) / ROUND);
  imBadge.source = level > ROUND ? 'Z-ZBJL-ZY2_png' : 'Z-ZBJL-ZY_png';
  lbBadge.text = `${str('lbRefine')} ${level}`;
}
