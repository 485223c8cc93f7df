import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';
import { content } from './tools/content-plugin.ts';
import { lightEngine } from './tools/engine-plugin.ts';
import { features } from './tools/features-plugin.ts';
import { namespaces } from './tools/namespaces.ts';
import { GAME, noTestHelpers, page, readSettings } from './tools/page-plugin.ts';
import { publisher } from './tools/publisher-plugin.ts';
import { tables } from './tools/tables-plugin.ts';

const root = fileURLToPath(new URL('.', import.meta.url));
const src = fileURLToPath(new URL('src', import.meta.url));

export default defineConfig(({ command }) => {
  const settings = { debug: command === 'serve' && !process.env.VITEST, ...readSettings() };
  return {
    base: './', // a build runs from any folder
    define: { __DEBUG_BUILD__: String(settings.debug) },
    plugins: [
      namespaces(src),
      page(settings),
      features(src),
      content(root),
      tables,
      lightEngine,
      noTestHelpers,
      publisher,
    ],
    appType: 'mpa', // a file that is missing is missing
    server: { watch: { ignored: [`${root}build/**`, `${root}dist/**`] } },
    // found while a page loads, they would have it load anew
    optimizeDeps: { include: ['pixi.js', 'pixi.js/events', 'pixi.js/filters', 'pixi.js/unsafe-eval', 'lz-string'] },
    build: {
      target: 'es2022',
      chunkSizeWarningLimit: 1000,
      rolldownOptions: {
        input: ['index.html', GAME],
        // the renderer comes as a chain of many small files otherwise
        output: { codeSplitting: { groups: [{ name: 'engine', test: /node_modules[\\/]pixi\.js/ }] } },
      },
    },
  };
});
