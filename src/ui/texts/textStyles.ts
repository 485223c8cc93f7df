/**
 * Colours and fonts of labels, from the table "font".
 *
 * @namespace util
 */
import type { TextStyle } from '#engine/text/style';
import { empty } from '#framework/helpers/shared';
import { error } from '#framework/log';
import { type FontRow, findFont } from '#framework/text/fonts';
import { Ground, getItemQualityFontId, qualityStyle } from '#framework/text/quality';

/** A cost that the player cannot meet, and one that is met. */
export const COLOR_LACK = 0x770000;
export const COLOR_ENOUGH = 0x0e7700;

const FIELDS = ['textColor', 'size', 'bold', 'italic', 'stroke', 'strokeColor'] as const;

export function getFont(id: number): FontRow {
  return findFont(id) ?? empty;
}

/** What the font leaves open stays as it is in the label. */
export function useFont(id: number, label: TextStyle): void {
  const font = getFont(id);
  for (const field of FIELDS) if (font[field]) Object.assign(label, { [field]: font[field] });
}

/** Colours a name by the quality of what it names. */
export function setItemQualityColor(label: TextStyle, quality: number, kind: number = Ground.dark): void {
  const style = qualityStyle(quality, kind);
  if (style) Object.assign(label, style);
  else error(`getItemQualityColor: use fail color (${getItemQualityFontId(quality, kind)})`);
}
