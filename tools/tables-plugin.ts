/** For tests: `virtual:tables` holds the sample world's tables as they stand in the sources, packed up as one module. */
import { mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import type { Plugin } from 'vite';
import { runnerImport } from 'vite';

const TABLES = 'virtual:tables';
const SOURCE = 'content/build/allTables.ts';
/** They take seconds, which each run of a single test would pay. */
const KEPT = 'build/cache/tables.json';

interface Packed {
  tables: string;
  dependencies: string[];
  state: string;
}

/** Another one after any change in the files that the tables are made of, and after a new one. */
function stateOf(dependencies: string[]): string {
  const times = dependencies.map((file) => `${file} ${statSync(file, { throwIfNoEntry: false })?.mtimeMs}`);
  return [...readdirSync('content/tables', { recursive: true }), ...times].sort().join('\n');
}

function kept(): Packed | undefined {
  try {
    const packed = JSON.parse(readFileSync(KEPT, 'utf8')) as Packed;
    return packed.state === stateOf(packed.dependencies) ? packed : undefined;
  } catch {
    return undefined;
  }
}

async function pack(): Promise<Packed> {
  const { module, dependencies } = await runnerImport<typeof import('../content/build/allTables.ts')>(SOURCE, {
    configFile: false,
    logLevel: 'error',
  });
  const packed = { tables: JSON.stringify(module.allTables), dependencies, state: stateOf(dependencies) };
  mkdirSync('build/cache', { recursive: true });
  writeFileSync(KEPT, JSON.stringify(packed));
  return packed;
}

export const tables: Plugin = {
  name: 'tables',
  resolveId: (id) => (id === TABLES ? `\0${TABLES}` : undefined),
  async load(id) {
    if (id !== `\0${TABLES}`) return undefined;
    const { tables, dependencies } = kept() ?? (await pack());
    for (const file of dependencies) this.addWatchFile(file); // `vitest watch` runs the tests of a changed row again
    const code = `export default JSON.parse(${JSON.stringify(tables)});`;
    return { code, map: { mappings: '' } }; // there is nothing to look at, and a map of it would be large
  },
};
