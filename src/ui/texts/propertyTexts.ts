/**
 * The heroes' properties with their values.
 *
 * @namespace util
 */
import type { Label } from '#engine/text/label';
import { exact, toPercent } from '#framework/helpers/numbers';
import { str, str_t } from '#framework/strings';
import { table } from '#framework/table';

export interface PropertyRow {
  name: string;
  /** how its values are shown: 1 whole numbers, 2 percents, 3 two decimals; others as they are */
  display?: number;
}

declare module '#framework/tables' {
  interface Tables {
    plist: PropertyRow;
  }
}

export function getPropName(key: string): string {
  return table.get('plist', key, null)?.name ?? `<${key}>`;
}

export function getPropStr(property: string | PropertyRow, value: number): string {
  const row = typeof property === 'string' ? table.get('plist', property, null) : property;
  switch (row?.display) {
    case 1:
      return String(Math.floor(exact(value)));
    case 2:
      return toPercent(value);
    case 3:
      return value.toFixed(2);
    default:
      return String(value);
  }
}

/** Interface texts of a line, by mode. Those from 2 on set their own fonts. */
const LINES = ['setHeroProperty', 'propertyAdd', 'usSetHeroProperty', 'usHeroPropertyHover', 'propertyAdd2'];
const FIRST_WITH_FONTS = 2;

/** Writes each property into its label. */
export function setHeroProperty(labels: Record<string, Label>, values: Record<string, number>, mode = 0): void {
  for (const [key, label] of Object.entries(labels)) {
    setHeroProperty1label(label, key, shownValue(table.get('plist', key), values[key]), mode);
  }
}

/** Writes one line with the value as it is. Mode 3 shows a pair of values. */
export function setHeroProperty1label(
  label: Label,
  key: string,
  value: number | string | readonly [unknown, unknown],
  mode = 0,
): void {
  const { name } = table.get('plist', key);
  const values = mode === 3 && Array.isArray(value) ? value : [value];
  if (mode < FIRST_WITH_FONTS) label.text = str(LINES[mode], name, ...values);
  else str_t(label, LINES[mode], name, ...values);
}

/** Cut, not rounded: a line never promises more than the hero has. */
function shownValue({ display }: PropertyRow, value: number): number | string {
  if (display === 1) return Math.floor(exact(value));
  if (display === 2) return `${Math.floor(exact(value * 10_000)) / 100}%`;
  return display === 3 ? Math.floor(exact(value * 100)) / 100 : value;
}
