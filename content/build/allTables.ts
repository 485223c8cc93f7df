/** The tables as they stand in the sources, for tests: tools/tables-plugin.ts has Vite load them. */
import type { TableSource } from '../tables/table.ts';
import { mergeTables } from './tables.ts';

const files = import.meta.glob<TableSource | TableSource[] | undefined>(['../tables/**/*.ts', '!**/*.test.ts'], {
  eager: true,
  import: 'default',
});

const sources = Object.values(files).flatMap((tables) => tables ?? []);

/** By table name, each by row id. */
export const allTables = Object.fromEntries(mergeTables(sources).map(({ name, content }) => [name, content]));
