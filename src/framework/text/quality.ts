/** @namespace util */
import type { TextStyle } from '#engine/text/style';
import { findFont } from './fonts.ts';

/** What a name stands on: for each there are fonts of their own, from a pale tint to one with a contour. */
export const Ground = { dark: 1, paper: 2, picture: 3 } as const;

/** The font that shows a quality in its colour. */
export function getItemQualityFontId(quality: number, kind: number = Ground.dark): number {
  return 100 * kind + 10 * quality;
}

/** The colours of a quality, to put over another style; undefined when its font has none. */
export function qualityStyle(quality: number, kind?: number): TextStyle | undefined {
  const { textColor, stroke = 0, strokeColor = textColor } = findFont(getItemQualityFontId(quality, kind)) ?? {};
  return textColor === undefined ? undefined : { textColor, stroke, strokeColor };
}
