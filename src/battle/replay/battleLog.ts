/** What developers read of a fight, when the build says so. */
import { config } from '#framework/config';
import { log } from '#framework/log';
import { table } from '#framework/table';
import type { PropertyRow } from '#ui/texts/propertyTexts';
import type { UnitRecord } from '../record/record.ts';

const isOn = (): boolean => config.debug && config.battleLog;

export function battleLog(...line: unknown[]): void {
  if (isOn()) log(...(line as [unknown]));
}

/** The properties of a side: a line for each of them, a column for each position. */
export function logProperties(title: string, units: readonly UnitRecord[]): void {
  if (!isOn()) return;
  log(title);
  const keys = new Set(units.flatMap(({ property }) => Object.keys(property ?? {})));
  log('', ...units.map(({ pos }) => pos));
  for (const key of keys) {
    const row = table.get('plist', key, null);
    log(row?.name ?? key, ...units.map(({ property }) => valueText(row, property?.[key])));
  }
}

function valueText(row: PropertyRow | null, value?: number): string | number | undefined {
  if (value === undefined) return undefined;
  if (row?.display === 1) return Math.floor(value);
  return row?.display === 2 ? `${(value * 100).toFixed(2)}%` : value;
}
