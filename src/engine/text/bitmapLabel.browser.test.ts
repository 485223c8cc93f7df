/*
 * Shows labels with fonts from both sources: one that the device draws under an installed name,
 * and one that the resources load from a font file. Widths tell whether the right characters are
 * placed, and the renderer's textures tell whether they are shared. Installed fonts and resources
 * outlast a stage, so they are cleared after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Box } from '../display/box.ts';
import { resources } from '../resources/resources.ts';
import { TestStage } from '../testStage.ts';
import { clearBitmapFonts, installBitmapFont } from './bitmapFont.ts';
import { BitmapLabel } from './bitmapLabel.ts';
import { measureText } from './measure.ts';

let screen: TestStage;

beforeEach(async () => {
  screen = await TestStage.open();
});

// The stage closes first, because its labels still show textures of the fonts cleared next.
afterEach(() => {
  screen.close();
  clearBitmapFonts();
  resources.clear();
  vi.restoreAllMocks();
});

const show = (props: Partial<BitmapLabel>) => screen.stage.root.addChild(Object.assign(new BitmapLabel(), props));
const textures = () => screen.stage.renderer.texture.managedTextures.filter(Boolean).length;

test('an installed font draws each character once for all labels, and measures like a label', () => {
  const style = { fontFamily: 'title', bold: true, size: 40, stroke: 3 };
  installBitmapFont('num', style);
  const label = show({ font: 'num', text: '120' });
  expect([label.width, label.height]).toEqual([expect.closeTo(measureText('120', style)), 48]);
  label.letterSpacing = -8;
  // Three characters have two gaps, 2 × -8 = -16; nothing is added after the last one.
  expect(label.width).toBeCloseTo(measureText('120', style) - 16);
  Object.assign(label, { letterSpacing: 0, size: 20 });
  expect(label.width).toBeCloseTo(measureText('120', style) / 2);
  // Uploads the sheet with the digits before counting. The plus sign is new below, but finds room
  // on that same sheet.
  screen.frames(1);
  const before = textures();
  for (let i = 0; i < 100; i++) show({ font: 'num', text: `+${i * 37}` });
  screen.frames(1);
  expect(textures()).toBe(before);
  label.text = '暴击';
  screen.frames(1);
  expect(textures()).toBeLessThanOrEqual(before + 1);
});

const FNT = `info face="f" size=30
common lineHeight=36 base=30
page id=0 file="f.png"
char id=49 x=0 y=0 width=10 height=30 xoffset=1 yoffset=2 xadvance=14 page=0
char id=50 x=10 y=0 width=20 height=30 xoffset=0 yoffset=2 xadvance=22 page=0
`;

test('a font that is a resource shows its text as soon as it is there', async () => {
  const sheet = Object.assign(document.createElement('canvas'), { width: 64, height: 32 });
  const png = await new Promise<Blob | null>((done) => sheet.toBlob(done));
  vi.spyOn(window, 'fetch').mockImplementation(
    async (url) => new Response(`${url}`.endsWith('.fnt') ? FNT : png, { headers: { 'content-type': 'image/png' } }),
  );
  resources.useCatalogue({ version: '1', resources: { f_fnt: { type: 'font', url: 'f.fnt' } }, groups: {} }, '/font/');
  const label = show({ font: 'f_fnt', text: '1 2?' });
  expect(label.width).toBe(0);
  // 14 + 22 = 36: the space and the question mark are not in the font, so they take no width.
  await vi.waitFor(() => expect(label.width).toBe(36));
  expect([label.height, resources.release('f_fnt')]).toEqual([36, false]); // in use
  // Leaving the stage makes the label let go of its font, which can then be released.
  screen.stage.root.removeChild(label);
  expect(resources.release('f_fnt')).toBe(true);
  // A name neither installed nor in the catalogue is answered at once with no font, and the label
  // stays empty.
  expect(new Box().addChild(Object.assign(new BitmapLabel(), { font: 'none_fnt', text: '1' })).width).toBe(0);
});
