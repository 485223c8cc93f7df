/**
 * Everything that takes long to make: pixels and samples. Each painter is given all that it needs as plain data, so that it
 * can work in a process of its own (workshop.ts).
 */
import type { Write } from '../files.ts';
import { type Bitmap, encode, encodeFlat, rasterise } from './bitmap.ts';
import { drawEffect, drawFigure, drawMovingPicture } from './effects.ts';
import { drawFont } from './fonts.ts';
import { drawRigs } from './rigs.ts';
import { drawSheet } from './sheet.ts';
import { drawSound } from './sounds.ts';

interface ImageDrawing {
  path: string;
  svg: string;
  scale: number;
  quality: number | 'flat';
}

async function drawImage({ path, svg, scale, quality }: ImageDrawing, write: Write): Promise<string> {
  const bitmap: Bitmap = rasterise(svg, scale);
  return write(path, await (quality === 'flat' ? encodeFlat(bitmap) : encode(bitmap, quality)));
}

export const painters = {
  sheet: drawSheet,
  image: drawImage,
  effect: drawEffect,
  figure: drawFigure,
  moving: drawMovingPicture,
  rigs: drawRigs,
  font: drawFont,
  sound: drawSound,
};

type Painters = typeof painters;
export type Craft = keyof Painters;
export type Order<C extends Craft> = Parameters<Painters[C]>[0];
export type Work<C extends Craft> = Awaited<ReturnType<Painters[C]>>;
