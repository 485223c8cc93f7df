/**
 * Colour matrices: four rows for red, green, blue and alpha, each with the weights of these four and an offset from 0
 * to 255.
 *
 * @namespace util
 */
export type ColorMatrix = readonly number[];

type Weights = readonly [red: number, green: number, blue: number];

const KEEP_ALPHA = [0, 0, 0, 1, 0];

/** How bright the eye takes each colour to be. */
const LUMINANCE: Weights = [0.299, 0.587, 0.114];

const rows = (...colors: readonly (Weights | undefined)[]): ColorMatrix => [
  ...colors.flatMap((weights = [0, 0, 0]) => [...weights, 0, 0]),
  ...KEEP_ALPHA,
];
const scaled = (weights: Weights, by: number): Weights => [weights[0] * by, weights[1] * by, weights[2] * by];
const shade = (by: number): ColorMatrix => rows([by, 0, 0], [0, by, 0], [0, 0, by]);
const components = (color: number): Weights => [(color >> 16) & 0xff, (color >> 8) & 0xff, color & 0xff];

export const MATRIX_SHADE = shade(0.6);
export const MATRIX_SHADE2 = shade(0.8);

const darkGrey = scaled(LUMINANCE, 0.8);
export const MATRIX_GREY = rows(darkGrey, darkGrey, darkGrey);

/** What locked things look like. */
export const MATRIX_LOCKED = rows([0.3, 0.6, 0], [0.3, 0.6, 0], [0.3, 0.6, 0]);

/** Paints the whole shape in one colour. */
export function fillColorMatrix(color: number): ColorMatrix {
  return [...components(color).flatMap((offset) => [0, 0, 0, 0, offset]), ...KEEP_ALPHA];
}

/** Shades of one colour in place of all others. */
export function overlayColorMatrix(color: number): ColorMatrix {
  return rows(...components(color).map((component) => scaled(LUMINANCE, component / 255)));
}
