/** The name of a land on its ribbon. */
import type { Image } from '#engine/display/image';
import type { Label } from '#engine/text/label';
import { pub } from '#framework/pub';
import { FIRST_OF_SEASON, landOf } from './records.ts';

/**
 * Dresses a panel's title with the ribbon and the name of a land.
 */
const LONG_WORDS = 30;

export function showLandName(
  { imTitleBg, lbTitle }: { imTitleBg: Image; lbTitle: Label },
  area: number,
  season: number,
): void {
  // Lands from 8 on share one ribbon: land 11 gives yxjs_title08_png, as land 8 does.
  imTitleBg.source = `yxjs_title0${Math.min(area, FIRST_OF_SEASON)}_png`;
  lbTitle.text = landOf(area, season)?.name ?? '';
  if (pub.isLongLauage) lbTitle.size = LONG_WORDS;
}
