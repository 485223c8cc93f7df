/**
 * The rules as they stand in the sources now: all routes, with the tables that they read. Vite loads this module, and loads
 * it anew whenever something in it is saved (tools/followRules.ts).
 */
import { allTables } from '#content/build/allTables';
import { table } from '#framework/table';
import { joinRoutes, type Routes } from './answer.ts';

table.bindAll(allTables);

export const handlers = joinRoutes(
  import.meta.glob<{ default?: Routes }>(['./routes/*.ts', '!**/*.test.ts'], { eager: true }),
);
