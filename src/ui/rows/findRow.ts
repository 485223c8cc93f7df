/**
 * Rows that are found by a field other than their id.
 *
 * @namespace util
 */
import { getAttr } from '#framework/helpers/records';
import { table } from '#framework/table';

export interface FunctionOpenRow {
  id: number;
  /** of `def.OpenKey` */
  key: string;
  /** kind of the condition (1: the player's level), and how far he has to be; one that is not known never holds */
  type: number;
  count: number;
  title: string;
}

declare module '#framework/tables' {
  interface Tables {
    functionOpen: FunctionOpenRow;
  }
}

/** The rule that opens a feature. */
export function getFuncOpenByKey(key: string): FunctionOpenRow | undefined {
  return Object.values(table.getAll('functionOpen') ?? {}).find((row) => row.key === key);
}

/** The first row whose field has the value. `grouped`: the rows stand in groups. */
export function getTableDate<R extends object>(
  name: string,
  field: string,
  value: unknown,
  grouped = false,
): R | undefined {
  const entries = Object.values(table.getAll<object>(name) ?? {});
  const rows = grouped ? entries.flatMap((group) => Object.values(group)) : entries;
  return rows.find((row) => getAttr(row, field) === value) as R | undefined;
}
