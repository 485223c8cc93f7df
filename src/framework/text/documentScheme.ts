/** @namespace global */
import type { TextStyle } from '#engine/text/style';
import { findFont } from './fonts.ts';
import { type Format, plainFormats } from './formats.ts';
import { TextScheme as Scheme } from './textScheme.ts';

const brown = (size: number, textColor = 0x7a2f13): TextStyle => ({ bold: true, size, textColor });
const song = (size: number, bold = true) => ({
  ...{ bold, size, lineSpacing: 8, textColor: 0x000201, fontFamily: '宋体' },
});

/** Notices are shown before the tables are there. */
const BUILT_IN: Readonly<Record<string, TextStyle>> = {
  401: brown(20, 0xde4e00),
  500: brown(20),
  501: brown(22),
  502: brown(20),
  510: brown(20, 0xde4e00),
  511: brown(20, 0xc40000),
  1901: brown(22, 0x60421f),
  11: song(29, false),
  12: song(29),
  13: song(36),
};

/**
 * A row of the table "font" goes before the built-in style of the same id. An id found in neither
 * gives undefined, as does a name that is no number.
 */
export function documentFont(id: number | string): TextStyle | undefined {
  return findFont(id) ?? BUILT_IN[Number(id)];
}

/** The templates of notices and other documents. */
export class TextScheme extends Scheme {
  /**
   * The base constructor already calls this while it reads the template, so it must not rely on
   * fields of this class.
   */
  protected override findFont(id: number | string): TextStyle | undefined {
    return documentFont(id);
  }

  /**
   * Without the item and quest formats, which read other tables; a placeholder that asks for one
   * shows "?".
   */
  protected override get formats(): Readonly<Record<string, Format>> {
    return plainFormats;
  }
}
