import type { SpritesheetData } from 'pixi.js';
import sharp from 'sharp';
import { expect, test } from 'vitest';
import { greyed, rasterise } from './bitmap.ts';
import { writeSheet } from './sheet.ts';

const box = (tint: string, width = 40, more = '') =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="20" viewBox="0 0 ${width} 20"><rect x="10" y="4" width="20" height="12" fill="${tint}" ${more}/></svg>`;

/** Writes a sheet into memory, and reads colours out of it as the client would. */
async function open(members: Parameters<typeof writeSheet>[1], look: Parameters<typeof writeSheet>[2]) {
  const files = new Map<string, string | Uint8Array>();
  const entries = await writeSheet('test', members, look, async (path, content) => {
    files.set(path, content);
    return path;
  });
  const { frames, meta } = JSON.parse(files.get('sheet/test.json') as string) as SpritesheetData;
  const image = sharp(files.get(`sheet/${meta.image}`) as Uint8Array).ensureAlpha();
  const { data, info } = await image.raw().toBuffer({ resolveWithObject: true });
  const colourAt = (name: string, x: number, y: number) => {
    const { frame, spriteSourceSize = { x: 0, y: 0 } } = frames[name];
    const place = (frame.y + y - spriteSourceSize.y) * info.width + frame.x + x - spriteSourceSize.x;
    return [...data.subarray(place * 4, place * 4 + 4)];
  };
  return { entries, frames, colourAt };
}

const near = (colour: number[]) => colour.map((part) => expect.closeTo(part, -1.3));

test.each([false, true])('pictures are found where the sheet says, with trim %s', async (trim) => {
  const [red, glass] = [rasterise(box('#ff0000'), 2), rasterise(box('#0000ff', 40, 'opacity=".5"'), 2)];
  const members = [
    { names: ['red_png', 'also_png'], bitmap: red },
    { names: ['glass_png'], bitmap: glass },
    { names: ['grey_png'], bitmap: greyed(red) },
  ];
  const { entries, frames, colourAt } = await open(members, { scale: 2, trim });
  expect(entries.test_json.members?.toSorted()).toEqual(['also_png', 'glass_png', 'grey_png', 'red_png']);
  expect(colourAt('red_png', 40, 20)).toEqual(near([255, 0, 0, 255]));
  expect(colourAt('also_png', 40, 20)).toEqual(near([255, 0, 0, 255]));
  expect(colourAt('glass_png', 40, 20)).toEqual(near([0, 0, 255, 128]));
  expect(colourAt('grey_png', 40, 20)).toEqual(near([61, 61, 61, 255]));
  expect(frames.red_png.frame.w).toBe(trim ? 40 : 80);
  if (trim) expect(frames.red_png.sourceSize).toEqual({ w: 80, h: 40 });
});

test('what stretches is never trimmed, and too many pictures go on a second page', async () => {
  const wide = rasterise(box('#00ff00', 2000));
  const borders = { left: 4, top: 4, right: 4, bottom: 4 };
  const many = Array.from({ length: 120 }, (_, i) => ({ names: [`${i}_png`], bitmap: wide, borders }));
  const { entries, frames } = await open(many, { scale: 1, trim: true });
  expect(frames['0_png']).toMatchObject({ borders, frame: { w: 2000 } });
  expect(Object.keys(entries)).toEqual(['test_json', 'test_2_json']);
});
