/**
 * `npm run bench`: runs every `*.bench.ts` beside the sources (src/engine/bench.ts) in Chromium, and writes what things
 * cost into docs/bench.md. `npm run bench panel` runs those whose names hold that text, and only shows the results.
 */
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { type Browser, chromium } from 'playwright';
import { build, createServer, type Plugin } from 'vite';
import type { Result } from '../src/engine/bench.ts';
import { findChromium } from './chromium.ts';
import { firstFiles, wayFiles, weigh } from './firstFiles.ts';

const FILE = 'docs/bench.md';
const PAGE = 'build/bench';

/** An empty page. With these headers the browser's clock is exact to 5 instead of 100 µs. */
const page: Plugin = {
  name: 'bench-page',
  configureServer({ middlewares }) {
    middlewares.use('/bench', (_request, reply) => {
      reply.setHeader('Cross-Origin-Opener-Policy', 'same-origin');
      reply.setHeader('Cross-Origin-Embedder-Policy', 'require-corp');
      // The empty icon keeps the browser from asking for one, which would end in an error on the
      // console.
      reply.setHeader('Content-Type', 'text/html').end('<!doctype html><link rel="icon" href="data:,">');
    });
  },
};

/**
 * Each file gets a page of its own, so no module state is carried over from one bench to the next.
 * The function given to `evaluate` runs in the browser and sees nothing of this scope, so the
 * paths go in as an argument and the results come back as plain data.
 */
async function run(file: string, address: string, browser: Browser): Promise<Result[]> {
  const page = await browser.newPage();
  page.on('pageerror', (error) => {
    throw error; // the bench would wait for ever for what does not come
  });
  page.on('console', (message) => message.type() === 'error' && console.error(message.text()));
  await page.goto(`${address}bench`);
  const modules = ['engine/bench.ts', file].map((path) => `/src/${path}`);
  const results = await page.evaluate(async (modules) => {
    const [{ Bench }, { default: measure }] = await Promise.all(modules.map((path) => import(path)));
    const bench = new Bench();
    await measure(bench);
    return bench.results;
  }, modules);
  await page.close();
  return results;
}

const wanted = process.argv[2] ?? '';
const files = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.bench.ts') && file.includes(wanted))
  .map((file) => file.replaceAll('\\', '/'))
  .sort();
/**
 * Port 0 takes any free one, so the address is read from `resolvedUrls` later. Without watching
 * and hot updates no saved file can reload a page while it measures.
 */
const site = await createServer({
  plugins: [page],
  server: { host: '127.0.0.1', port: 0, watch: null, hmr: false },
  logLevel: 'warn',
});
await site.listen();
const browser = await chromium.launch({
  executablePath: findChromium(),
  args: ['--js-flags=--expose-gc', '--enable-precise-memory-info'],
});
const lines = ['| | |', '|---|---|'];
function show({ what, figure, unit }: Result): void {
  // Two significant digits below 10, whole numbers from there on: 3.456 becomes 3.5, 0.01234
  // becomes 0.012, and 12.6 becomes 13.
  const number = figure < 10 ? Number(figure.toPrecision(2)) : Math.round(figure);
  lines.push(`| ${what} | ${`${number} ${unit}`.trim()} |`);
  console.log(lines[lines.length - 1]);
}
// One after another, so that two benches never compete for the processor.
for (const file of files)
  for (const result of await run(file, site.resolvedUrls?.local[0] ?? '', browser)) show(result);
await browser.close();
await site.close();

if (!wanted) {
  await build({ build: { outDir: PAGE, emptyOutDir: true }, logLevel: 'warn' });
  const { code, shared, own } = firstFiles(PAGE);
  const measure = (what: string, files: string[]) =>
    show({ what, figure: weigh(PAGE, files) / 1000, unit: 'kB, zipped' });
  measure('The first screen loads code', code);
  measure('… pictures and skins', shared);
  measure('… texts', own);
  const way = wayFiles(PAGE);
  measure('The way from there into the city loads code', way.code);
  measure('… pictures, skins, tables and texts', way.data);
  // The pattern is greedy: it takes all from the first line that begins with a bar to the last one
  // that ends with a bar, so text between two tables would go too. The replacement is a function
  // because `$` in a plain string would have a meaning of its own.
  writeFileSync(
    FILE,
    readFileSync(FILE, 'utf8').replace(/\n\|[\s\S]*\|\n/, () => `\n${lines.join('\n')}\n`),
  );
}
process.exit();
