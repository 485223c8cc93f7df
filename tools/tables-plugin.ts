/** For tests: `virtual:tables` holds the sample world's tables as they stand in the sources, packed up as one module. */
import type { Plugin } from 'vite';
import { runnerImport } from 'vite';

const TABLES = 'virtual:tables';
const SOURCE = 'content/build/allTables.ts';

export const tables: Plugin = {
  name: 'tables',
  resolveId: (id) => (id === TABLES ? `\0${TABLES}` : undefined),
  async load(id) {
    if (id !== `\0${TABLES}`) return undefined;
    const { module, dependencies } = await runnerImport<typeof import('../content/build/allTables.ts')>(SOURCE, {
      configFile: false,
      logLevel: 'error',
    });
    for (const file of dependencies) this.addWatchFile(file); // `vitest watch` runs the tests of a changed row again
    const code = `export default JSON.parse(${JSON.stringify(JSON.stringify(module.allTables))});`;
    return { code, map: { mappings: '' } }; // there is nothing to look at, and a map of it would be large
  },
};
