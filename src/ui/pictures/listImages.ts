/**
 * Pictures that lists of all kinds share.
 *
 * @namespace util
 */
import type { Image } from '#engine/display/image';
import type { Label } from '#engine/text/label';

/** Every other row is darker. */
export function getItemRendererBg(row: number): string {
  return row % 2 ? 'list_bd_1_png' : 'list_bd_2_png';
}

export function getStarImg(big?: boolean): string {
  return big ? 'star_big_png' : 'star_small_png';
}

/** The mark of a place in an arena team, from 0. */
export function getArenaPosImg(index: number): string | undefined {
  return ['array_mark_1_png', 'array_mark_2_png', 'array_mark_3_png'][index];
}

/** The first three ranks have medals, all others show their number. */
export function setRank(
  rank: number,
  image: Pick<Image, 'source' | 'visible'>,
  label: Pick<Label, 'text' | 'visible'>,
) {
  const medal = ['ranking_1st_png', 'ranking_2nd_png', 'ranking_3rd_png'][rank - 1];
  image.visible = !!medal;
  label.visible = !medal;
  if (medal) image.source = medal;
  else label.text = String(rank);
}
