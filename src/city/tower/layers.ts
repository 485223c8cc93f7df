/** How the layers of the city move: together with the main one, each at a speed of its own. */

/** What stands beyond both ends of a layer, for pulling it too far. */
export const MARGIN = 80;

/** How far the main layer can be scrolled. */
export const rangeOf = (width: number, view: number): number => width - 2 * MARGIN - view;

/** Where a layer stands when the main one is scrolled by so many pixels. */
export type Place = (scroll: number) => number;

export const mainPlace: Place = (scroll) => -scroll - MARGIN;

/** Is pulled too far together with the main layer. At the right end both begin at the same place. */
export function bouncingPlace(width: number, view: number, range: number): Place {
  const ratio = rangeOf(width, view) / range;
  const start = -(MARGIN + range * (1 - ratio));
  return (scroll) => start - scroll * ratio;
}

/** Never shows what lies beyond its edges. */
export function clampedPlace(width: number, view: number, range: number): Place {
  const end = width - view;
  return (scroll) => -Math.max(0, Math.min((scroll * end) / range, end));
}
