/** `npm start` plays a publisher for pages that name an edition (docs/channels.md). Builds know nothing of it. */
import { build } from 'esbuild';
import type { Plugin } from 'vite';

const PATH = '/publisher.js';

/** The file that stands for the script of a publisher's own. */
export const SDK_FILE = 'publisher/sdk.js';
export const SDK_SCRIPT = 'publisher.script();';

/** What plays him in the page. */
export async function publisherScript(): Promise<string> {
  const { outputFiles } = await build({ entryPoints: ['src/sdk/fakePublisher.ts'], bundle: true, write: false });
  return outputFiles[0].text;
}

export const publisher: Plugin = {
  name: 'publisher',
  apply: (_config, { command }) => command === 'serve' && !process.env.VITEST,
  transformIndexHtml: () => [{ tag: 'script', attrs: { src: `.${PATH}` }, injectTo: 'head-prepend' }],
  configureServer(server) {
    server.middlewares.use(`/${SDK_FILE}`, (_request, reply) => {
      reply.setHeader('Content-Type', 'text/javascript').end(SDK_SCRIPT);
    });
    server.middlewares.use(PATH, (_request, reply) => {
      publisherScript().then((script) => reply.setHeader('Content-Type', 'text/javascript').end(script));
    });
  },
};
