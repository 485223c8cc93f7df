/**
 * Resource names of icons.
 *
 * @namespace kui
 */

import { NO_PIC } from '#framework/helpers/shared';
import { error } from '#framework/log';

export const TAIL_GREY = '_grey_png';
export const IMG_JPG = '_jpg';
export const R_PNG = '_r_png';
export const R_GREY_PNG = '_r_grey_png';

const PNG = '_png';

/** "HeroA" and "HeroA_png" both give "HeroA_png", with the tail "_grey_png" "HeroA_grey_png". */
export function getIcon(name: string | null | undefined, tail?: string): string {
  if (!name) {
    error('no found pic ', name);
    return NO_PIC;
  }
  if (!name.endsWith(PNG)) return name + (tail || PNG);
  return tail ? name.slice(0, -PNG.length) + tail : name;
}
