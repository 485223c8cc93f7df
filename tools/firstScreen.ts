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
    const isThere = () => performance.getEntriesByName('first screen').length > 0;
    await page.waitForFunction(isThere, undefined, { timeout: 60_000 });
    return await page.evaluate(() => {
      const [{ startTime: time }] = performance.getEntriesByName('first screen');
      const entries = [...performance.getEntriesByType('navigation'), ...performance.getEntriesByType('resource')];
      const asked = (entries as PerformanceResourceTiming[]).filter(
        (entry) => entry.startTime < time && entry.name.startsWith(location.origin),
      );
      return {
        time,
        bytes: asked.reduce((sum, { transferSize }) => sum + transferSize, 0),
        files: asked.map(({ name, transferSize, startTime, responseEnd }) => ({
          path: new URL(name).pathname.slice(1) || 'index.html',
          bytes: transferSize,
          from: startTime,
          to: responseEnd,
        })),
      };
    });
  } finally {
    await browser.close();
    await server.close();
  }
}

async function main(folder = 'dist'): Promise<void> {
  const { code, shared, own } = firstFiles(folder);
  const counted = [...code, ...shared, ...own];
  const { time, bytes, files } = await openOnPhone(folder);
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
