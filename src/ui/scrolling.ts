/** @namespace kui */
import { clamp } from '#framework/helpers/numbers';

export interface ScrollRequest {
  /** index of the row to show */
  idx: number;
  /** height of a row, or width in a horizontal list */
  ph: number;
  gap?: number;
  /** space before the first row and after the last */
  top?: number;
  bottom?: number;
  /** number of rows */
  tn: number;
  /** height, or width, of the visible area */
  sh: number;
}

/** The scroll position that shows a row: 1 at the start of the area, 2 in the middle, anything else at the end. */
export function calcScrollV({ idx, ph, gap = 0, top = 0, bottom = 0, tn, sh }: ScrollRequest, alignment = 1): number {
  if (idx < 1) return 0;
  const most = tn * ph + (tn - 1) * gap + top + bottom - sh;
  const start = idx * (ph + gap) + top;
  const room = alignment === 1 ? 0 : alignment === 2 ? (sh - ph) / 2 : sh - ph;
  return clamp(start - room, 0, Math.max(most, 0));
}
