/**
 * The texts that the player reads: rows of the table "str" and literal templates, filled with values.
 *
 * @namespace kstd
 */
import type { Label, StyledText } from '#engine/text/label';
import { table } from './table.ts';
import { findFont } from './text/fonts.ts';
import { STYLE_FIELDS, TextScheme } from './text/textScheme.ts';
import { AutoText } from './values/autoText.ts';

export interface StrRow {
  ID: string;
  /** a template */
  TEXT: string;
  /** id of its font */
  FONT?: number;
  /** the part of a skin that shows the text from the beginning */
  SKIN?: string;
  WIDGET?: string;
}

declare module '#framework/tables' {
  interface Tables {
    str: StrRow;
  }
}

type TextField = Pick<Label, 'text' | 'runs' | (typeof STYLE_FIELDS)[number]>;

/** A text that is missing shows its key. */
const findText = (key: string): Pick<StrRow, 'TEXT' | 'FONT'> => table.get('str', key, null) ?? { TEXT: `[${key}]` };

export function str(key: string, ...args: unknown[]): string {
  return str_s(findText(key).TEXT, ...args);
}

export function str_s(template: string, ...args: unknown[]): string {
  return new TextScheme(template).genText(...args);
}

/** Shows the text of a key in a label, with its font. */
export function str_t(label: TextField, key: string, ...args: unknown[]): void {
  const { FONT, TEXT } = findText(key);
  str_ts(label, FONT, TEXT, ...args);
}

/** The same for a literal template. Without a font the label's own style stays. */
export function str_ts(
  label: TextField,
  fontId: number | null | undefined,
  template: string | null | undefined,
  ...args: unknown[]
): void {
  const scheme = new TextScheme(template, fontId ?? null);
  if (scheme.isRich) {
    label.runs = scheme.genFlow(...args);
    return;
  }
  label.text = scheme.genText(...args);
  const font = fontId === undefined || fontId === null ? undefined : findFont(fontId);
  for (const field of STYLE_FIELDS) if (font?.[field]) Object.assign(label, { [field]: font[field] });
}

/** A text that follows the reactive values among its arguments, until `stopWatch`. */
export function str_sd(template: string, ...args: unknown[]): AutoText<string | StyledText[]> {
  return new AutoText(new TextScheme(template), ...args);
}
