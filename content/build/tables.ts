/** Writes the config tables, one set for each language. */
import type { TableSource } from '../tables/table.ts';
import type { Entries, Output } from './output.ts';
import { packTable } from './packTable.ts';
import { rateArmies } from './rateArmies.ts';

/** A bundle is closed when it has grown to this many characters. */
const BUNDLE = 200_000;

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

/** The bundles "mdata-1" and so on, with the tables in the order of their names, capitals first. */
export async function makeTables(
  tables: TableSource[],
  say: (text: string, where: string) => string,
  output: Output,
): Promise<Entries> {
  const bundles: string[][] = [[]];
  let size = 0;
  for (const { name, content } of tables) {
    const translated = translate(content, (text) => say(text, `table ${name}`)) as Record<string, unknown>;
    if (size >= BUNDLE) {
      bundles.push([]);
      size = 0;
    }
    const text = `${JSON.stringify(name)}:${JSON.stringify(packTable(translated))}`;
    bundles[bundles.length - 1].push(text);
    size += text.length;
  }
  const entries = bundles.map(async (bundle, i) => {
    const text = `{${bundle.join(',')}}`;
    const url = await output.once(`table ${text}`, (write) => write(`table/mdata-${i + 1}.json`, text));
    return [`mdata-${i + 1}_json`, { type: 'json', url }];
  });
  return Object.fromEntries(await Promise.all(entries));
}
