/** @namespace kstd */
import type { TextStyle } from '#engine/text/style';
import { table } from '../table.ts';

/** A row of the table "font": it serves as a style as it is. */
export interface FontRow extends TextStyle {
  ID?: number;
}

declare module '#framework/tables' {
  interface Tables {
    font: FontRow;
  }
}

export const FAIL_COLOR = 0xff0000;

/** Makes a forgotten font visible on the screen. */
export const FAIL_FONT: TextStyle = { size: 24, bold: true, textColor: FAIL_COLOR };

export function findFont(id: number | string): FontRow | undefined {
  return table.get('font', id, null) ?? undefined;
}
