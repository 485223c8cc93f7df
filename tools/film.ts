/**
 * `npm run film blades`: films each sample whose name holds that text, a picture every 100 ms of the game's time, and lays
 * them side by side in build/pictures. `npm run film blades 2000 24 50` begins after two seconds and takes 24 pictures,
 * one every 50 ms; `npm run film blades 0 12 100 200,300,400,300` only that part of the screen, as large as it is.
 */
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from 'playwright';
import sharp from 'sharp';
import { type SampleBrowser, withSamples } from './sampleBrowser.ts';

const FOLDER = 'build/pictures';
const SIZE = { width: 400, height: 711 };
const COLUMNS = 6;
/** so long pictures may take to come, and a draw to bring its prize; only then time stands still */
const LOADING = 9000;
const CLOSES = 1000;
/** the end of each step in which the picture is drawn: a frame of the game at least */
const DRAWN = 40;

const [wanted = '', from = '0', count = '12', every = '100', area] = process.argv.slice(2);
const [x, y, width, height] = area?.split(',').map(Number) ?? [0, 0, SIZE.width, SIZE.height];
const clip = { x, y, width, height };

/** Nothing moves from now on but by `clock.runFor`. It jumps a little, so that the moment is not over already. */
const stopTime = async (page: Page) => page.clock.pauseAt((await page.evaluate(() => Date.now())) + 3000);

/** Lets time pass until something is done. */
async function passTime(page: Page, done: Promise<unknown>): Promise<void> {
  let waits = true;
  const end = () => {
    waits = false;
  };
  done.then(end, end);
  while (waits) await page.clock.runFor(20);
  await done;
}

async function film({ page, show, look }: SampleBrowser, name: string): Promise<void> {
  await show(name);
  await page.waitForTimeout(LOADING);
  // what the first showing has won would lie over the second one
  await page.evaluate('director.scene.closeAllPanel()');
  await page.waitForTimeout(CLOSES);
  await stopTime(page);
  await passTime(page, show(name)); // now with everything there
  if (Number(from)) await page.clock.runFor(Number(from));
  const pictures: Buffer[] = [];
  for (let i = 0; i < Number(count); i++) {
    await page.clock.runFor(Math.max(0, Number(every) - DRAWN));
    pictures.push(
      await look(async () => {
        await page.clock.runFor(Math.min(DRAWN, Number(every)));
        return page.screenshot({ clip });
      }),
    );
  }
  await page.clock.resume();
  const rows = Math.ceil(pictures.length / COLUMNS);
  const file = `film-${name.replaceAll('/', '-')}.png`;
  await sharp({ create: { width: width * COLUMNS, height: height * rows, channels: 3, background: '#000' } })
    .composite(
      pictures.map((input, i) => ({ input, left: (i % COLUMNS) * width, top: Math.floor(i / COLUMNS) * height })),
    )
    .png()
    .toFile(join(FOLDER, file));
  console.log(file);
}

await withSamples(
  'zh_cn',
  async (browser) => {
    mkdirSync(FOLDER, { recursive: true });
    await browser.page.setViewportSize(area ? { width: 2 * SIZE.width, height: 2 * SIZE.height } : SIZE);
    const names = await browser.names(wanted);
    for (const name of names) await film(browser, name);
    if (!names.length) throw new Error(`No sample has "${wanted}" in its name (docs/gallery.md)`);
  },
  (page) => page.clock.install(),
);
process.exit();
