/** Drawings turned into pixels. */
import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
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

/** The title face. It is read anew for every drawing with words, so it holds only the letters that somebody may need. */
const FONT = resolve('content/art/fonts/NotoSerifSC-Bold.ttf');
const LETTERS = resolve('content/art/fonts/letters.txt');

let letters: Set<string> | undefined;

/** A letter that the face lacks would leave a gap. */
function checkLetters(svg: string): void {
  letters ??= new Set(readFileSync(LETTERS, 'utf8'));
  const texts = [...svg.matchAll(/>([^<>]+)<\/text>/g)].map(([, text]) => text.replace(/&#?\w+;/g, ''));
  const missing = [...texts.join('')].filter((letter) => !letters?.has(letter));
  if (missing.length) throw new Error(`The title face lacks ${missing.join(' ')} (docs/content.md, "The title face")`);
}

/**
 * A shape that lets something through is drawn on a layer of its own, and where that lies outside of the picture the library
 * gives up. One that has a single colour is the same without a layer.
 */
const withoutLayers = (svg: string): string =>
  svg.replace(/<(?:path|circle|ellipse|rect)\b[^>]* opacity="[^>]*>/g, (shape) => {
    const colours = shape.match(/ (?:fill|stroke)="(?!none)/g);
    if (colours?.length !== 1 || /-opacity=/.test(shape)) return shape;
    return shape.replace(/ opacity="([^"]*)"/, ' fill-opacity="$1" stroke-opacity="$1"');
  });

export function rasterise(svg: string, scale = 1): Bitmap {
  const hasWords = svg.includes('<text');
  if (hasWords) checkLetters(svg);
  const { width, height, pixels } = new Resvg(withoutLayers(svg), {
    fitTo: { mode: 'zoom', value: scale },
    font: {
      loadSystemFonts: false,
      fontFiles: hasWords ? [FONT] : [],
      defaultFontFamily: 'Noto Serif SC',
    },
  }).render();
  return { width, height, pixels };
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

/** Files are a few hundredths larger than with the greatest effort, and made in half the time. */
const EFFORT = 2;

/** A WebP file. `crisp` keeps the edges of strong colours sharp. */
export function encode(bitmap: Bitmap, quality: number, crisp = false): Promise<Buffer> {
  return straighten(bitmap).webp({ quality, smartSubsample: crisp, effort: EFFORT }).toBuffer();
}

/** A WebP file of 256 colours without any loss: half as large for flat drawings, and sharper. Soft lights get rings. */
export async function encodeFlat(bitmap: Bitmap): Promise<Buffer> {
  const reduced = await straighten(bitmap).png({ palette: true, dither: 0.3, compressionLevel: 0 }).toBuffer();
  return sharp(reduced).webp({ lossless: true, effort: EFFORT }).toBuffer();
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
