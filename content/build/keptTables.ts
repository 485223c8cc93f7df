/**
 * The tables of the sample world as they were last put together for tests (tools/tables-plugin.ts). To rate all enemies
 * takes seconds, which each run of a single test would pay, and each game server in one.
 */
import { mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';

const KEPT = 'build/cache/tables.json';

export interface KeptTables {
  /** as text, by table name */
  tables: string;
  /** the files that they are made of */
  dependencies: string[];
}

/** Another one after any change in the files that the tables are made of, after a new one, and in a copy of the folder. */
function stateOf(dependencies: string[]): string {
  const times = dependencies.map((file) => `${file} ${statSync(file, { throwIfNoEntry: false })?.mtimeMs}`);
  return [process.cwd(), ...readdirSync('content/tables', { recursive: true }), ...times].sort().join('\n');
}

/** Nothing when they are not what the sources say now. */
export function keptTables(): KeptTables | undefined {
  try {
    const { state, ...kept } = JSON.parse(readFileSync(KEPT, 'utf8')) as KeptTables & { state: string };
    return state === stateOf(kept.dependencies) ? kept : undefined;
  } catch {
    return undefined;
  }
}

export function keepTables(kept: KeptTables): void {
  mkdirSync('build/cache', { recursive: true });
  writeFileSync(KEPT, JSON.stringify({ ...kept, state: stateOf(kept.dependencies) }));
}
