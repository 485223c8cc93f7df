/** The ways in which the stars of `WidgetHeroStar` can stand. */

export interface StarMode {
  /** the measure of the row that never changes */
  fixed: { width: number } | { height: number };
  /** from one star to the next */
  step: number;
  /** of one star */
  size: number;
  images: StarImages;
}

/** The first five stars, and those that lie over them. */
type StarImages = readonly [string, string];

const PLAIN: StarImages = ['W-YX-XX01_png', 'W-YX-XX02_png'];
export const BIG: StarImages = ['W-YX-XX01-d_png', 'W-YX-XX02-d_png'];

export const starModes: Record<number, StarMode> = {
  1: { fixed: { height: 40 }, step: 41, size: 40, images: PLAIN },
  2: { fixed: { width: 41 }, step: 40, size: 40, images: PLAIN },
  3: { fixed: { width: 63 }, step: 61, size: 61, images: PLAIN },
  4: { fixed: { height: 40 }, step: 23, size: 23, images: ['JXYXLB-star01_png', 'JXYXLB-star02_png'] },
};
