/** Drawings turned into pixels. */
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { renderAsync } from '@resvg/resvg-js';
import sharp, { type Sharp } from 'sharp';

/** Pixels as red, green, blue and alpha, the colours multiplied by the alpha. */
export interface Bitmap {
  width: number;
  height: number;
  pixels: Uint8Array;
}

export interface Box {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** The title face: a file of a package, so that every machine draws the same. */
const fontFile = () =>
  join(
    dirname(createRequire(import.meta.url).resolve('@expo-google-fonts/noto-serif-sc/package.json')),
    '700Bold/NotoSerifSC_700Bold.ttf',
  );

export async function rasterise(svg: string, scale = 1): Promise<Bitmap> {
  const fontFiles = svg.includes('<text') ? [fontFile()] : [];
  const { width, height, pixels } = await renderAsync(svg, {
    fitTo: { mode: 'zoom', value: scale },
    font: { loadSystemFonts: false, fontFiles, defaultFontFamily: 'Noto Serif SC' },
  });
  return { width, height, pixels };
}

/**
 * Many small drawings at once, one below the other and then cut apart. Pictures with words need it: the font is read anew
 * for every call.
 */
export async function rasteriseAll(svgs: string[], scale: number): Promise<Bitmap[]> {
  let [width, height] = [0, 0];
  const boxes: Box[] = [];
  const placed = svgs.map((svg) => {
    const [w, h] = ['width', 'height'].map((side) =>
      Math.ceil(Number(new RegExp(`^<svg[^>]* ${side}="([\\d.]+)"`).exec(svg)?.[1]) * scale),
    );
    boxes.push({ left: 0, top: height, width: w, height: h });
    const nested = svg.replace(/ width="[^"]*" height="[^"]*"/, ` y="${height}" width="${w}" height="${h}"`);
    width = Math.max(width, w);
    height += h;
    return nested;
  });
  const all = await rasterise(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${placed.join('')}</svg>`,
  );
  return boxes.map((box) => {
    const bitmap = { width: box.width, height: box.height, pixels: new Uint8Array(box.width * box.height * 4) };
    copyInto(bitmap, all, box, 0, 0);
    return bitmap;
  });
}

/** A copy without colour, a little darker, for what cannot be used yet. */
export function greyed({ width, height, pixels }: Bitmap): Bitmap {
  const grey = new Uint8Array(pixels.length);
  for (let i = 0; i < pixels.length; i += 4) {
    grey[i] = grey[i + 1] = grey[i + 2] = 0.8 * (0.299 * pixels[i] + 0.587 * pixels[i + 1] + 0.114 * pixels[i + 2]);
    grey[i + 3] = pixels[i + 3];
  }
  return { width, height, pixels: grey };
}

/** The smallest box that holds everything visible; one pixel when there is nothing. */
export function visibleBox({ width, height, pixels }: Bitmap): Box {
  const isRowEmpty = (y: number) => {
    for (let i = y * width * 4 + 3; i < (y + 1) * width * 4; i += 4) if (pixels[i]) return false;
    return true;
  };
  const isColumnEmpty = (x: number, top: number, bottom: number) => {
    for (let y = top; y < bottom; y++) if (pixels[(y * width + x) * 4 + 3]) return false;
    return true;
  };
  let [left, top, right, bottom] = [0, 0, width, height];
  while (top < height - 1 && isRowEmpty(top)) top++;
  while (bottom > top + 1 && isRowEmpty(bottom - 1)) bottom--;
  while (left < width - 1 && isColumnEmpty(left, top, bottom)) left++;
  while (right > left + 1 && isColumnEmpty(right - 1, top, bottom)) right--;
  return { left, top, width: right - left, height: bottom - top };
}

export const wholeBox = ({ width, height }: Bitmap): Box => ({ left: 0, top: 0, width, height });

/** Copies a part of one bitmap into another. */
export function copyInto(
  target: Bitmap,
  source: Bitmap,
  { left, top, width, height }: Box,
  x: number,
  y: number,
): void {
  for (let row = 0; row < height; row++) {
    const from = ((top + row) * source.width + left) * 4;
    target.pixels.set(source.pixels.subarray(from, from + width * 4), ((y + row) * target.width + x) * 4);
  }
}

/** A WebP file. `crisp` keeps the edges of strong colours sharp. */
export function encode(bitmap: Bitmap, quality: number, crisp = false): Promise<Buffer> {
  return straighten(bitmap).webp({ quality, smartSubsample: crisp }).toBuffer();
}

/** A WebP file of 256 colours without any loss: half as large for flat drawings, and sharper. Soft lights get rings. */
export async function encodeFlat(bitmap: Bitmap): Promise<Buffer> {
  const reduced = await straighten(bitmap).png({ palette: true, dither: 0.3 }).toBuffer();
  return sharp(reduced).webp({ lossless: true, effort: 6 }).toBuffer();
}

/** With the colours no longer multiplied by the alpha. */
function straighten({ width, height, pixels }: Bitmap): Sharp {
  const straight = Buffer.from(pixels);
  for (let i = 0; i < straight.length; i += 4) {
    const alpha = straight[i + 3];
    if (alpha === 255 || !alpha) continue;
    for (let k = i; k < i + 3; k++) straight[k] = Math.min(255, (straight[k] * 255) / alpha);
  }
  return sharp(straight, { raw: { width, height, channels: 4 } });
}
