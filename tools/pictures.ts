/**
 * `npm run pictures`: takes a picture of every sample of the gallery (docs/gallery.md), at the size for which the game is
 * drawn, into build/pictures. `npm run pictures buyCount` takes those whose names hold that text, `npm run pictures buyCount en`
 * in English.
 */
import { mkdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { chromium, type JSHandle, type Page } from 'playwright';
import { createServer } from 'vite';
import { findChromium } from './chromium.ts';
import { startLocalServer } from './localServer.ts';

const FOLDER = 'build/pictures';
const SIZE = { width: 800, height: 1422 };

interface Reply {
  code: number;
  init: object;
}

/** What developers' builds put on the page's global object. */
interface Names {
  director: { scene?: object };
  kuser: { init(player: object): void };
  com: {
    getLoginAgent(): {
      useAccount(id: string): void;
      connect(done: (reply: Reply) => void): void;
      queryServerList(done: (reply: Reply) => void): void;
      login(zone: string, done: (reply: Reply) => void): void;
    };
  };
  ktest: {
    loadWorld(): Promise<void>;
    findSamples(): Promise<Map<string, unknown>>;
    showSample(name: string): Promise<number>;
  };
}

/** Past the first scene, with a player who has everything. */
async function enterGame(page: Page, address: string): Promise<JSHandle<Names>> {
  await page.goto(address);
  const isReady = () => {
    const { ktest, director } = globalThis as unknown as Partial<Names>;
    return !!ktest && !!director?.scene;
  };
  await page.waitForFunction(isReady, undefined, { timeout: 120_000 });
  const client = await page.evaluateHandle(() => globalThis as unknown as Names);
  const refusal = await client.evaluate(async ({ ktest, com, kuser }) => {
    await ktest.loadWorld();
    const agent = com.getLoginAgent();
    agent.useAccount('rich');
    for (const step of ['connect', 'queryServerList'] as const) {
      const { code } = await new Promise<Reply>((done) => agent[step](done));
      if (code) return code;
    }
    const reply = await new Promise<Reply>((done) => agent.login('1', done));
    if (!reply.code) kuser.init(reply.init);
    return reply.code;
  });
  if (refusal) throw new Error(`The login was refused with code ${refusal}`);
  return client;
}

async function takePicture(page: Page, client: JSHandle<Names>, name: string): Promise<void> {
  const file = `${name.replaceAll('/', '-')}.png`;
  try {
    await page.waitForTimeout(await client.evaluate(({ ktest }, name) => ktest.showSample(name), name));
    await page.screenshot({ path: join(FOLDER, file) });
    console.log(file);
  } catch (error) {
    process.exitCode = 1;
    console.error(`✗ ${name}: ${(error as Error).message}`);
  }
}

const [wanted = '', language = 'zh_cn'] = process.argv.slice(2);
const game = await startLocalServer('pictures');
const site = await createServer({
  logLevel: 'warn',
  cacheDir: 'build/cache/pictures', // others may serve the page at the same time
  server: { host: '127.0.0.1', port: 0, watch: null, hmr: false }, // what they save meanwhile changes no picture
});
await site.listen();
const browser = await chromium.launch({ executablePath: findChromium() });
try {
  // a quarter until there is something to look at: without a graphics card every frame takes time
  const page = await browser.newPage({ viewport: { width: SIZE.width / 2, height: SIZE.height / 2 } });
  page.on('pageerror', (error) => console.error(error));
  const client = await enterGame(page, `${site.resolvedUrls?.local[0]}?language=${language}`);
  const names = await client.evaluate(async ({ ktest }) => [...(await ktest.findSamples()).keys()]);
  const chosen = names.filter((name) => name.toLowerCase().includes(wanted.toLowerCase()));
  if (!wanted) rmSync(FOLDER, { recursive: true, force: true });
  mkdirSync(FOLDER, { recursive: true });
  await page.setViewportSize(SIZE);
  for (const name of chosen) await takePicture(page, client, name);
  if (!chosen.length) {
    process.exitCode = 1;
    console.error(`✗ No sample has "${wanted}" in its name (docs/gallery.md)`);
  }
} finally {
  await browser.close();
  await site.close();
  await game.close();
}
process.exit();
