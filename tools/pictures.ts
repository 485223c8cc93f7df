/**
 * `npm run pictures`: takes a picture of every sample of the gallery (docs/gallery.md) into build/pictures: at the size for
 * which the game is drawn, and small beside it as on a long phone and on a tablet. `npm run pictures buyCount` takes those
 * whose names hold that text, `npm run pictures buyCount en` in English, `npm run pictures buyCount en 820x1180` on a screen
 * of that size alone.
 */
import { mkdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import sharp, { type OverlayOptions } from 'sharp';
import { type SampleBrowser, withSamples } from './sampleBrowser.ts';

const FOLDER = 'build/pictures';

/** The game draws every second frame of the browser. */
async function drawnAnew(): Promise<void> {
  for (let frame = 0; frame < 4; frame++) await new Promise(requestAnimationFrame);
}

interface Screen {
  width: number;
  height: number;
}

const DRAWN: Screen = { width: 800, height: 1422 };
const LONG_PHONE: Screen = { width: 400, height: 889 };
const TABLET: Screen = { width: 410, height: 590 };
const GAP = 10;

async function takePicture({ page, show, look }: SampleBrowser, name: string, screen: Screen): Promise<Buffer> {
  await page.setViewportSize(screen);
  await page.waitForTimeout(await show(name));
  return look(async () => {
    await page.evaluate(drawnAnew);
    return page.screenshot();
  });
}

/** The drawn size at the left, long phone and tablet one below the other at the right. */
async function takeAll(browser: SampleBrowser, name: string): Promise<Buffer> {
  const left = DRAWN.width + GAP;
  const places = [
    { screen: DRAWN, left: 0, top: 0 },
    { screen: LONG_PHONE, left, top: 0 },
    { screen: TABLET, left, top: LONG_PHONE.height + GAP },
  ];
  const pictures: OverlayOptions[] = [];
  for (const { screen, left, top } of places) {
    pictures.push({ input: await takePicture(browser, name, screen), left, top });
  }
  const width = left + TABLET.width;
  const height = LONG_PHONE.height + GAP + TABLET.height;
  return sharp({ create: { width, height, channels: 3, background: '#000' } })
    .composite(pictures)
    .png()
    .toBuffer();
}

const [wanted = '', language = 'zh_cn', size] = process.argv.slice(2);
const [width, height] = size?.split('x').map(Number) ?? [];
await withSamples(language, async (browser) => {
  const chosen = await browser.names(wanted);
  if (!wanted) rmSync(FOLDER, { recursive: true, force: true });
  mkdirSync(FOLDER, { recursive: true });
  for (const name of chosen) {
    const file = `${name.replaceAll('/', '-')}.png`;
    try {
      const picture = size ? takePicture(browser, name, { width, height }) : takeAll(browser, name);
      await sharp(await picture).toFile(join(FOLDER, file));
      console.log(file);
    } catch (error) {
      process.exitCode = 1;
      console.error(`✗ ${name}: ${(error as Error).message}`);
    }
  }
  if (!chosen.length) {
    process.exitCode = 1;
    console.error(`✗ No sample has "${wanted}" in its name (docs/gallery.md)`);
  }
});
process.exit();
