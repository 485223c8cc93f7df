/** A browser that shows the samples of the gallery, past the first scene and with a player who has everything. */
import { setTimeout as sleep } from 'node:timers/promises';
import { chromium, type JSHandle, type Page } from 'playwright';
import { createServer } from 'vite';
import { findChromium, leaveDrawingOut } from './chromium.ts';
import { startLocalServer } from './localServer.ts';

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
  login: {
    initRealms(reply: Reply, done: (realms?: object) => void): void;
    setRealmData(realms: object): void;
  };
  ktest: {
    loadWorld(): Promise<void>;
    findSamples(): Promise<Map<string, unknown>>;
    showSample(name: string): Promise<number>;
  };
}

async function enterGame(page: Page, address: string): Promise<JSHandle<Names>> {
  await page.goto(address);
  const isReady = () => {
    const { ktest, director } = globalThis as unknown as Partial<Names>;
    return !!ktest && !!director?.scene;
  };
  await page.waitForFunction(isReady, undefined, { timeout: 120_000 });
  const client = await page.evaluateHandle(() => globalThis as unknown as Names);
  const refusal = await client.evaluate(async ({ ktest, com, kuser, login }) => {
    await ktest.loadWorld();
    const agent = com.getLoginAgent();
    agent.useAccount('rich');
    for (const step of ['connect', 'queryServerList'] as const) {
      const reply = await new Promise<Reply>((done) => agent[step](done));
      if (reply.code) return reply.code;
      if (step === 'queryServerList') login.initRealms(reply, (realms) => realms && login.setRealmData(realms));
    }
    const reply = await new Promise<Reply>((done) => agent.login('1', done));
    if (!reply.code) kuser.init(reply.init);
    return reply.code;
  });
  if (refusal) throw new Error(`The login was refused with code ${refusal}`);
  return client;
}

export interface SampleBrowser {
  page: Page;
  /** Only meanwhile is anything drawn. */
  look<T>(seen: () => Promise<T>): Promise<T>;
  /** of all samples whose names hold the text */
  names(text: string): Promise<string[]>;
  /** Shows one; the answer is how many milliseconds a picture of it should wait. */
  show(name: string): Promise<number>;
}

const setSeen = (page: Page, isSeen: boolean) =>
  page.evaluate((isSeen) => {
    Object.assign(globalThis, { isSeen });
  }, isSeen);

/** Runs `use` and closes everything after it. `begin` gets the page before it is opened. */
export async function withSamples(
  language: string,
  use: (browser: SampleBrowser) => Promise<unknown>,
  begin?: (page: Page) => Promise<unknown>,
): Promise<void> {
  const game = await startLocalServer('pictures');
  const site = await createServer({
    logLevel: 'warn',
    experimental: { bundledDev: true }, // the browser would ask for each of many hundred files
    cacheDir: 'build/cache/pictures', // others may serve the page at the same time
    server: { host: '127.0.0.1', port: 0, watch: null, hmr: false }, // what they save meanwhile changes no picture
  });
  await site.listen();
  while (!site.environments.client.bundledDev?.hasBuildOutput) await sleep(50);
  const browser = await chromium.launch({ executablePath: findChromium() });
  try {
    // small until there is something to look at: without a graphics card every frame takes time
    const page = await browser.newPage({ viewport: { width: 400, height: 711 } });
    page.on('pageerror', (error) => console.error(error));
    await page.addInitScript(leaveDrawingOut);
    await begin?.(page);
    const client = await enterGame(page, `${site.resolvedUrls?.local[0]}?language=${language}`);
    await use({
      page,
      async look(seen) {
        await setSeen(page, true);
        const outcome = await seen();
        await setSeen(page, false);
        return outcome;
      },
      names: (text) =>
        client.evaluate(async ({ ktest }, text) => {
          const all = [...(await ktest.findSamples()).keys()];
          return all.filter((name) => name.toLowerCase().includes(text.toLowerCase()));
        }, text),
      show: (name) => client.evaluate(({ ktest }, name) => ktest.showSample(name), name),
    });
  } finally {
    await browser.close();
    await site.close();
    await game.close();
  }
}
