/** The sample world's config tables, which hold what the server's rules ask for: prices, rewards, conditions. */
import { readdirSync } from 'node:fs';
import { keptTables } from '#content/build/keptTables';
import { mergeTables } from '#content/build/tables';
import type { TableSource } from '#content/tables/table';

/** By table name, each by row id. */
export type TableRows = Record<string, Record<string, unknown>>;

const FOLDER = new URL('../content/tables/', import.meta.url);

let loaded: Promise<TableRows> | undefined;

/** Once for all servers of a process. */
export function loadTables(): Promise<TableRows> {
  loaded ??= load();
  return loaded;
}

async function load(): Promise<TableRows> {
  const kept = keptTables();
  if (kept) return JSON.parse(kept.tables);
  const files = readdirSync(FOLDER, { recursive: true, encoding: 'utf8' }).filter((file) => /^[^.]+\.ts$/.test(file));
  const modules: { default?: TableSource | TableSource[] }[] = await Promise.all(
    files.map((file) => import(new URL(file, FOLDER).href)),
  );
  const tables = mergeTables(modules.flatMap((module) => module.default ?? []));
  return Object.fromEntries(tables.map(({ name, content }) => [name, content]));
}
