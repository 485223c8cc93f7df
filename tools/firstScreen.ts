/**
 * How long a player waits until he can touch something. `npx tsx tools/firstScreen.ts` opens the page of `npm run build` on a
 * slow phone. It fails when that takes too long, weighs too much, or loads what the build does not count (firstFiles.ts).
 */
import { fileURLToPath } from 'node:url';
import { chromium } from 'playwright';
import { startServer } from '#server/start';
import { findChromium, leaveDrawingOut } from './chromium.ts';
import { firstFiles, LIMIT } from './firstFiles.ts';

/** In milliseconds, on the phone below. */
const PATIENCE = 3000;

/** Four times slower than this machine, on a line of 1.6 Mbit/s. */
const PHONE = { slower: 4, latency: 150, bytesPerSecond: 200_000 };

/** What else this machine does can only make it slower, so the fastest counts. */
const TRIES = 3;

/**
 * The client sets them when all has come that the login screen waits for, and when it stands (main.ts). What the screen asks
 * for while it is made may come in between on a busy machine, but nobody waits for it.
 */
const MARKS = { files: 'first files', screen: 'first screen' };

interface Opening {
  /** until the login screen could be touched, in milliseconds */
  time: number;
  bytes: number;
  files: { path: string; bytes: number; from: number; to: number }[];
}

/** Opens a built page on the slow phone. */
export async function openOnPhone(folder: string): Promise<Opening> {
  const server = await startServer({ page: folder });
  const browser = await chromium.launch({ executablePath: findChromium() });
  try {
    const page = await browser.newPage({ viewport: { width: 400, height: 711 } });
    await page.addInitScript(leaveDrawingOut);
    await page.addInitScript(tellWhenItStands);
    const stands = page.waitForEvent('console', {
      predicate: (line) => line.text() === MARKS.screen,
      timeout: 120_000,
    });
    const protocol = await page.context().newCDPSession(page);
    const { slower, latency, bytesPerSecond } = PHONE;
    await protocol.send('Emulation.setCPUThrottlingRate', { rate: slower });
    await protocol.send('Network.enable');
    await protocol.send('Network.emulateNetworkConditions', {
      offline: false,
      latency,
      downloadThroughput: bytesPerSecond,
      uploadThroughput: bytesPerSecond,
    });
    const { host, port } = server;
    await page.goto(`http://${host}:${port}/?${new URLSearchParams({ host, port: String(port) })}`);
    await stands;
    return await page.evaluate((marks) => {
      const [files, time] = [marks.files, marks.screen].map((mark) => performance.getEntriesByName(mark)[0].startTime);
      const entries = [...performance.getEntriesByType('navigation'), ...performance.getEntriesByType('resource')];
      const awaited = (entries as PerformanceResourceTiming[]).filter(
        // a file that is taken out of the browser's cache later weighs nothing
        (entry) => entry.responseEnd < files && entry.transferSize && entry.name.startsWith(location.origin),
      );
      return {
        time,
        bytes: awaited.reduce((sum, { transferSize }) => sum + transferSize, 0),
        files: awaited.map(({ name, transferSize, startTime, responseEnd }) => ({
          path: new URL(name).pathname.slice(1) || 'index.html',
          bytes: transferSize,
          from: startTime,
          to: responseEnd,
        })),
      };
    }, MARKS);
  } finally {
    await browser.close();
    await server.close();
  }
}

/** Runs in the page. To ask it again and again would take its time. */
function tellWhenItStands(): void {
  new PerformanceObserver((marks) => {
    for (const { name } of marks.getEntries()) console.log(name);
  }).observe({ type: 'mark' });
}

async function main(folder = 'dist'): Promise<void> {
  const { code, shared, own } = firstFiles(folder);
  const counted = [...code, ...shared, ...own];
  const openings: Opening[] = [];
  for (let i = 0; i < TRIES; i++) openings.push(await openOnPhone(folder));
  const [{ time, bytes, files }] = openings.sort((a, b) => a.time - b.time);
  for (const { path, ...figures } of files) {
    const [size, from, to] = [figures.bytes, figures.from, figures.to].map((figure) =>
      String(Math.round(figure)).padStart(7),
    );
    console.log(`${size} bytes  ${from} to ${to} ms  ${path}`);
  }
  console.log(`The login screen stands after ${Math.round(time)} ms and ${Math.round(bytes / 1000)} kB`);
  const unknown = files.map(({ path }) => path).filter((path) => !counted.includes(path));
  if (unknown.length) console.error(`The build does not count ${unknown.join(', ')}`);
  process.exit(time > PATIENCE || bytes > LIMIT || unknown.length ? 1 : 0);
}

if (process.argv[1] === fileURLToPath(import.meta.url)) await main(process.argv[2]);
