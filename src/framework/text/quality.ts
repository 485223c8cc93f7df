/** @namespace util */
import type { TextStyle } from '#engine/text/style';
import { findFont } from './fonts.ts';

/** The font that shows a quality in its colour; there are several kinds, for different backgrounds. */
export function getItemQualityFontId(quality: number, kind = 1): number {
  return 100 * kind + 10 * quality;
}

/** The colours of a quality, to put over another style; undefined when its font has none. */
export function qualityStyle(quality: number, kind?: number): TextStyle | undefined {
  const { textColor, stroke = 0, strokeColor = textColor } = findFont(getItemQualityFontId(quality, kind)) ?? {};
  return textColor === undefined ? undefined : { textColor, stroke, strokeColor };
}
