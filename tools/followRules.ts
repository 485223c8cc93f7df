/** While the game server runs, its rules follow the sources: a saved route or table row works at once. */
import { resolve } from 'node:path';
import { type ResolvedConfig, runnerImport } from 'vite';
import type { GameServer } from '../server/start.ts';
import { inTurn } from './inTurn.ts';
import { watchFolders } from './watch.ts';

const RULES = 'server/rules.ts';

export function followRules(
  server: GameServer,
  { root, logger }: Pick<ResolvedConfig, 'root' | 'logger'>,
  watch = watchFolders,
): void {
  const inFolder = (...names: string[]) => {
    const folders = names.map((name) => resolve(root, name));
    return (file: string) => folders.some((folder) => file.startsWith(folder));
  };
  const mayBeNew = inFolder('server', 'content/tables');
  /** what the rules are made of, which is known once they have been loaded here */
  let isSource = inFolder('src');

  const renew = inTurn(async () => {
    try {
      const options = { root, configFile: false, logLevel: 'error' } as const;
      const { module, dependencies } = await runnerImport<typeof import('../server/rules.ts')>(RULES, options);
      const sources = new Set(dependencies.map((file) => resolve(root, file)));
      isSource = (file) => sources.has(file);
      server.useHandlers(module.handlers);
      logger.info('The game server has its new rules', { timestamp: true });
    } catch (error) {
      logger.error(`The game server keeps its rules: ${(error as Error).stack}`, { timestamp: true });
    }
  });
  const folders = ['server', 'content/tables', 'src'].map((folder) => resolve(root, folder));
  watch(folders, (file) => {
    if (mayBeNew(file) || isSource(file)) void renew();
  });
}
