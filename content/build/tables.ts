/** Writes the config tables, one set for each language. */
import { laterFile } from '../../src/framework/table/files.ts';
import type { TableSource } from '../tables/table.ts';
import type { Entries, Output } from './output.ts';
import { packTable } from './packTable.ts';
import { rateArmies } from './rateArmies.ts';

/** A bundle is closed when it has grown to this many characters. */
const BUNDLE = 200_000;

/** Large ones that only fights read, and what leads to them. Each has a file of its own, which comes when the city stands. */
const LATER = ['army'];

/** The texts of a table in another language, also those that only put others together: "[{0}]{1}". */
function translate(value: unknown, say: (text: string) => string): unknown {
  if (typeof value === 'string') return say(value);
  if (Array.isArray(value)) return value.map((part) => translate(part, say));
  if (!value || typeof value !== 'object') return value;
  return Object.fromEntries(Object.entries(value).map(([field, part]) => [field, translate(part, say)]));
}

/** One table for each name, from all the files that hold rows of it. */
export function mergeTables(sources: TableSource[]): TableSource[] {
  const merged = new Map<string, TableSource>();
  for (const { name, grouped, content } of sources) {
    const table = merged.get(name) ?? { name, grouped, content: {} };
    merged.set(name, table);
    addRows(table.content, content, name, grouped);
  }
  const tables = [...merged.values()].sort((a, b) => (a.name < b.name ? -1 : 1));
  rateArmies(tables);
  return tables;
}

function addRows(to: Record<string, object>, from: Record<string, object>, table: string, grouped: boolean): void {
  for (const [id, row] of Object.entries(from)) {
    if (!Object.hasOwn(to, id)) to[id] = grouped ? { ...row } : row;
    else if (grouped) addRows(to[id] as typeof to, row as typeof from, `${table}, group ${id}`, false);
    else throw new Error(`The table ${table} has two rows with the id ${id}`);
  }
}

export interface TableFiles {
  /** "mdata-1" and so on, with the tables in the order of their names, capitals first */
  bundles: Entries;
  later: Entries;
}

export async function makeTables(
  tables: TableSource[],
  say: (text: string, where: string) => string,
  output: Output,
): Promise<TableFiles> {
  const bundles: string[][] = [[]];
  const later: [name: string, text: string][] = [];
  let size = 0;
  for (const { name, content } of tables) {
    const translated = translate(content, (text) => say(text, `table ${name}`)) as Record<string, unknown>;
    const packed = JSON.stringify(packTable(translated));
    if (LATER.includes(name)) {
      later.push([laterFile(name), packed]);
      continue;
    }
    if (size >= BUNDLE) {
      bundles.push([]);
      size = 0;
    }
    const text = `${JSON.stringify(name)}:${packed}`;
    bundles[bundles.length - 1].push(text);
    size += text.length;
  }
  const writeAll = async (files: [resource: string, text: string][]): Promise<Entries> => {
    const entries = files.map(async ([name, text]) => {
      const path = `table/${name.replace(/_json$/, '')}.json`;
      return [name, { type: 'json', url: await output.once(`table ${text}`, (write) => write(path, text)) }];
    });
    return Object.fromEntries(await Promise.all(entries));
  };
  return {
    bundles: await writeAll(bundles.map((bundle, i) => [`mdata-${i + 1}_json`, `{${bundle.join(',')}}`])),
    later: await writeAll(later),
  };
}
