/**
 * What the host page needs beside the client's code: the list of scripts that its own script loads, and the settings of
 * the build. The dev server names the sources in that list, a build the files that it has written.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { HtmlTagDescriptor, Plugin, Rollup } from 'vite';
import type { Manifest } from '../src/boot/page.ts';
import { type Config, config } from '../src/framework/config.ts';
import { firstFiles, LIMIT, SDK_LIMIT, WAY_LIMIT, wayFiles, weigh } from './firstFiles.ts';

const MANIFEST = 'manifest.json';
const SETTINGS = 'virtual:settings';

/** The script that the manifest calls `game`. */
export const GAME = 'src/boot/game.ts';

/** The one that it loads next, and what an edition with a channel SDK starts before it. */
const LOGIN = 'src/boot/login.ts';
const SDK = 'src/boot/sdk.ts';

/** Changes of the configuration from the JSON file that the environment names in SETTINGS, such as an edition's. */
export function readSettings(): Partial<Config> {
  const file = process.env.SETTINGS;
  return file ? JSON.parse(readFileSync(file, 'utf8')) : {};
}

export function page(settings: Partial<Config>): Plugin {
  const hasSdk = !!(settings.useSdk || settings.kexSDK);
  return {
    name: 'page',
    resolveId: (id) => (id === SETTINGS ? `\0${SETTINGS}` : undefined),
    load: (id) => (id === `\0${SETTINGS}` ? `export default ${JSON.stringify(settings)};` : undefined),

    transformIndexHtml: {
      order: 'post',
      handler(html, { bundle = {} }) {
        const policy = ["script-src 'self'", ...codeOrigins(settings)].join(' ');
        return {
          html: html.replace("script-src 'self'", policy),
          tags: scriptsOf(GAME, chunksOf(bundle)).map(preload),
        };
      },
    },

    configureServer(server) {
      server.middlewares.use(`/${MANIFEST}`, (_request, reply) => {
        const manifest: Manifest = {
          initial: [],
          game: [server.config.experimental.bundledDev ? 'assets/game.js' : GAME],
        };
        reply.setHeader('Content-Type', 'application/json').end(JSON.stringify(manifest));
      });
    },

    generateBundle(_options, bundle) {
      const chunks = chunksOf(bundle);
      const scripts = scriptsOf(GAME, chunks);
      if (!scripts.length) return;
      const next = hasSdk ? [SDK, LOGIN] : [LOGIN];
      const soon = new Set(next.flatMap((source) => scriptsOf(source, chunks)));
      for (const path of scripts) soon.delete(path);
      const manifest: Manifest = { initial: scripts.slice(0, -1), game: scripts.slice(-1), soon: [...soon] };
      this.emitFile({ type: 'asset', fileName: MANIFEST, source: JSON.stringify(manifest) });
      // pages that are open already learn from this file that they are outdated
      const version = settings.version ?? config.version;
      this.emitFile({ type: 'asset', fileName: 'config.json', source: JSON.stringify({ version }) });
    },

    writeBundle: {
      order: 'post', // when the content lies there too
      sequential: true,
      handler({ dir = '' }) {
        const { code, shared, own } = firstFiles(dir);
        if (!settings.cdnRoot) nameData(join(dir, MANIFEST), shared, settings.themeUrl ?? config.themeUrl);
        const weights = [code, shared, own].map((files) => weigh(dir, files));
        const total = weights.reduce((sum, weight) => sum + weight);
        const [codeWeight, ...others] = weights.map(kB);
        const text = `The first screen loads ${kB(total)}: ${codeWeight} of code, ${others.join(' of pictures and skins, ')} of texts`;
        const limit = hasSdk ? LIMIT + SDK_LIMIT : LIMIT;
        if (total > limit && !settings.debug)
          this.error(`${text}. It may have ${kB(limit)}: npx tsx tools/firstScreen.ts lists the files`);
        this.info(text);

        const way = wayFiles(dir);
        const [wayCode, wayData] = [way.code, way.data].map((files) => weigh(dir, files));
        const wayText = `The way into the city loads ${kB(wayCode + wayData)}: ${kB(wayCode)} of code, ${kB(wayData)} of pictures, skins, tables and texts`;
        if (wayCode + wayData > WAY_LIMIT && !settings.debug) this.error(`${wayText}. It may have ${kB(WAY_LIMIT)}`);
        this.info(wayText);
      },
    },
  };
}

const chunksOf = (bundle: Rollup.OutputBundle): Rollup.OutputChunk[] =>
  Object.values(bundle).filter((file) => file.type === 'chunk');

/** The chunk that begins with a source, behind those that must be there before it runs. */
function scriptsOf(source: string, chunks: Rollup.OutputChunk[]): string[] {
  const entry = chunks.find(({ facadeModuleId }) => facadeModuleId?.endsWith(source));
  return entry ? [...importedBy(entry, chunks), entry].map(({ fileName }) => fileName) : [];
}

const preload = (script: string): HtmlTagDescriptor => ({
  tag: 'link',
  attrs: { rel: 'modulepreload', href: `./${script}` },
  injectTo: 'head',
});

/** The manifest also names the data that everybody needs, which is there only now. */
function nameData(manifest: string, files: string[], themeUrl: string): void {
  const known: Manifest = JSON.parse(readFileSync(manifest, 'utf8'));
  const data = files.map((file) => (themeUrl.startsWith(`${file}?`) ? themeUrl : file));
  writeFileSync(manifest, JSON.stringify({ ...known, soon: [...(known.soon ?? []), ...data] }));
}

const kB = (bytes: number): string => `${Math.round(bytes / 1000)} kB`;

/** Hosts beside the page's own from which the build lets code come. */
function codeOrigins({ cdnRoot, kexjs, consoleUrl, scriptRoots = [] }: Partial<Config>): string[] {
  const addresses = [cdnRoot, kexjs, consoleUrl, ...scriptRoots].filter((url) => url && URL.canParse(url));
  return [...new Set(addresses.map((url) => new URL(url as string).origin))];
}

/** Keeps helpers of tests out of the client: whatever lies beside the sources is loaded with them. */
export const noTestHelpers: Plugin = {
  name: 'no-test-helpers',
  apply: 'build',
  enforce: 'pre',
  resolveId(id, importer) {
    if (id === 'vitest') this.error(`${importer} is for tests: leave it out in tools/features-plugin.ts`);
  },
};

/** Every chunk that must be there before this one runs, in the order of running. */
function importedBy(chunk: Rollup.OutputChunk, chunks: Rollup.OutputChunk[]): Rollup.OutputChunk[] {
  const found = new Set<Rollup.OutputChunk>();
  const follow = ({ imports }: Rollup.OutputChunk) => {
    for (const file of imports) {
      const imported = chunks.find(({ fileName }) => fileName === file);
      if (!imported || found.has(imported)) continue;
      follow(imported);
      found.add(imported);
    }
  };
  follow(chunk);
  return [...found];
}
