/**
 * For tests: the tables of the sample world. They are there in every test (tools/testSetup.ts), and what one changes ends
 * with it.
 */
import worldTables from 'virtual:tables';
import { noop } from './helpers/shared.ts';
import type { Key } from './table/store.ts';
import { unpack } from './table/unpack.ts';
import { table } from './table.ts';
import type { Tables } from './tables.ts';

/** Rows of tables that no feature has declared may hold anything. */
type Fields<Name> = Name extends keyof Tables ? Partial<Tables[Name]> : Record<string, unknown>;

const world = Object.fromEntries(Object.entries(worldTables).map(([name, rows]) => [name, unpack(rows)]));

/** Each as the world has it. */
export function useTables(): void {
  table.clear();
  table.bindAll(world);
}

/**
 * Changes the row that a test is about: the given fields replace its own, `null` takes it away. A row that stands in a
 * group is named by both.
 *
 *     changeRow('const', 'LEVY_BUY_COST', { value: [20] });
 *     changeRow('headFrame', [3, 1], { vip: 9 });
 */
export function changeRow<Name extends string>(
  name: Name,
  id: Key | [group: Key, id: Key],
  fields: Fields<Name> | null,
): void {
  const path = Array.isArray(id) ? id : [id];
  bindTable(name, change(table.getAll(name), path, fields));
}

function change(rows: object = {}, [id, ...deeper]: Key[], fields: object | null): object {
  const { [id]: before, ...others } = rows as Record<Key, object>;
  if (deeper.length) return { ...others, [id]: change(before, deeper, fields) };
  return fields ? { ...others, [id]: { ...before, ...fields } } : others;
}

/** In place of a whole table, where a test is about all of its rows. */
export function replaceTable<Name extends string>(
  name: Name,
  rows: Record<Key, Fields<Name>> | Record<Key, Record<Key, Fields<Name>>>,
): void {
  bindTable(name, rows);
}

function bindTable(name: string, rows: object): void {
  table.bind(name, rows);
  table.finish(noop); // what is made of it changes along
}
