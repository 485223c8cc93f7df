/** For tests: `virtual:tables` holds the sample world's tables as they stand in the sources, packed up as one module. */
import type { Plugin } from 'vite';
import { runnerImport } from 'vite';
import { type KeptTables, keepTables, keptTables } from '../content/build/keptTables.ts';

const TABLES = 'virtual:tables';
const SOURCE = 'content/build/allTables.ts';

async function pack(): Promise<KeptTables> {
  const { module, dependencies } = await runnerImport<typeof import('../content/build/allTables.ts')>(SOURCE, {
    configFile: false,
    logLevel: 'error',
  });
  const packed = { tables: JSON.stringify(module.allTables), dependencies };
  keepTables(packed);
  return packed;
}

export const tables: Plugin = {
  name: 'tables',
  resolveId: (id) => (id === TABLES ? `\0${TABLES}` : undefined),
  async load(id) {
    if (id !== `\0${TABLES}`) return undefined;
    const { tables, dependencies } = keptTables() ?? (await pack());
    for (const file of dependencies) this.addWatchFile(file); // `vitest watch` runs the tests of a changed row again
    const code = `export default JSON.parse(${JSON.stringify(tables)});`;
    return { code, map: { mappings: '' } }; // there is nothing to look at, and a map of it would be large
  },
};
