/**
 * The sample world inside Vite. The dev server builds it, and again when something under content/ changes, and then the page
 * loads anew; a release gets the files beside its page.
 */
import { cpSync, createReadStream, statSync } from 'node:fs';
import type { ServerResponse } from 'node:http';
import { extname, join, resolve, sep } from 'node:path';
import type { Plugin, ResolvedConfig, ViteDevServer } from 'vite';
import { cachingOf } from '../server/caching.ts';
import { buildAside } from './buildAside.ts';
import { inTurn } from './inTurn.ts';
import { watchFolders } from './watch.ts';

const TYPES: Record<string, string> = {
  '.json': 'application/json',
  '.webp': 'image/webp',
  '.mp3': 'audio/mpeg',
};

const NAME = 'content';

/** When the files are there for the first time. */
export const contentReady = ({ config }: ViteDevServer): Promise<void> =>
  config.plugins.find(({ name }) => name === NAME)?.api.ready();

export function content(root: string): Plugin {
  const output = resolve(root, 'build/resource');
  let config: ResolvedConfig;
  let ready = Promise.resolve();

  return {
    name: NAME,
    api: { ready: () => ready },
    configResolved: (resolved) => {
      config = resolved;
    },
    configureServer(server) {
      server.middlewares.use('/resource', async (request, response, next) => {
        await ready;
        if (!send(output, request.url ?? '', response)) next();
      });
      // the tests build the world once, before they start their servers
      if (!process.env.VITEST) ready = rebuildOnChange(server, root);
    },
    async writeBundle() {
      await buildAside({ log: (line) => config.logger.info(line) });
      cpSync(output, resolve(root, config.build.outDir, 'resource'), { recursive: true });
    },
  };
}

/** Sends a file of the folder; false when there is none. */
function send(folder: string, url: string, response: ServerResponse): boolean {
  const file = join(folder, url.replace(/[?#].*$/, ''));
  if (!file.startsWith(folder + sep) || !statSync(file, { throwIfNoEntry: false })?.isFile()) return false;
  response.setHeader('Content-Type', TYPES[extname(file)] ?? 'application/octet-stream');
  response.setHeader('Cache-Control', cachingOf(file));
  createReadStream(file).pipe(response);
  return true;
}

/** Gives the end of the first build. */
function rebuildOnChange({ config, ws }: ViteDevServer, root: string): Promise<void> {
  const log = (line: string) => config.logger.info(line, { timestamp: true });
  const build = inTurn(async () => {
    try {
      const changed = await buildAside({ log, keepOld: true });
      if (changed.length) ws.send({ type: 'full-reload' });
    } catch (error) {
      const { message, stack = '' } = error as Error;
      config.logger.error(`The content could not be built: ${message}`);
      ws.send({ type: 'error', err: { message, stack } });
    }
  });
  watchFolders([join(root, 'content')], build);
  return build();
}
