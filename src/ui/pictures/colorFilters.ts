/**
 * Filters of display objects, at most one of each kind. A filter is drawn apart: one on a whole group is much cheaper
 * than one on each of its pictures.
 *
 * @namespace util
 */
import { ColorMatrixFilter, type Container, type Filter } from 'pixi.js';
import { type ColorMatrix, MATRIX_LOCKED } from './colorMatrices.ts';

// biome-ignore lint/suspicious/noExplicitAny: filters are made from all kinds of options
type Kind<F extends Filter = Filter> = new (...options: any[]) => F;

const filtersOf = (object: Container): readonly Filter[] => object.filters ?? [];

export function colorFilter(matrix: ColorMatrix): ColorMatrixFilter {
  const filter = new ColorMatrixFilter();
  const values = matrix.map((value, i) => (i % 5 === 4 ? value / 255 : value));
  filter.matrix = values as unknown as ColorMatrixFilter['matrix'];
  return filter;
}

export function getFilter<F extends Filter>(object: Container, kind: Kind<F>): F | undefined {
  return filtersOf(object).find((filter) => filter.constructor === kind) as F | undefined;
}

/** Answers false, which is what the object's filter is now. */
export function removeFilter(object: Container, kind: Kind): false {
  object.filters = filtersOf(object).filter((filter) => filter.constructor !== kind);
  return false;
}

/** Takes the place of any filter of the same kind. */
export function setFilter(object: Container, filter: Filter): void {
  removeFilter(object, filter.constructor as Kind);
  object.filters = [...filtersOf(object), filter];
}

export function setColorMatrix(object: Container, matrix: ColorMatrix): void {
  setFilter(object, colorFilter(matrix));
}

/** The filters of a picture that shows something locked. */
export function imageGrey(): Filter[] {
  return [colorFilter(MATRIX_LOCKED)];
}
