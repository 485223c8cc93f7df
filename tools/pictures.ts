/**
 * `npm run pictures`: takes a picture of every sample of the gallery (docs/gallery.md), at the size for which the game is
 * drawn, into build/pictures. `npm run pictures buyCount` takes those whose names hold that text, `npm run pictures buyCount en`
 * in English, `npm run pictures buyCount en 820x1180` as on a tablet.
 */
import { mkdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { type SampleBrowser, withSamples } from './sampleBrowser.ts';

const FOLDER = 'build/pictures';

/** The game draws every second frame of the browser. */
async function drawnAnew(): Promise<void> {
  for (let frame = 0; frame < 4; frame++) await new Promise(requestAnimationFrame);
}

async function takePicture({ page, show, look }: SampleBrowser, name: string): Promise<void> {
  const file = `${name.replaceAll('/', '-')}.png`;
  try {
    await page.waitForTimeout(await show(name));
    await look(async () => {
      await page.evaluate(drawnAnew);
      await page.screenshot({ path: join(FOLDER, file) });
    });
    console.log(file);
  } catch (error) {
    process.exitCode = 1;
    console.error(`✗ ${name}: ${(error as Error).message}`);
  }
}

const [wanted = '', language = 'zh_cn', screen = '800x1422'] = process.argv.slice(2);
const [width, height] = screen.split('x').map(Number);
await withSamples(language, async (browser) => {
  const chosen = await browser.names(wanted);
  if (!wanted) rmSync(FOLDER, { recursive: true, force: true });
  mkdirSync(FOLDER, { recursive: true });
  await browser.page.setViewportSize({ width, height });
  for (const name of chosen) await takePicture(browser, name);
  if (!chosen.length) {
    process.exitCode = 1;
    console.error(`✗ No sample has "${wanted}" in its name (docs/gallery.md)`);
  }
});
process.exit();
