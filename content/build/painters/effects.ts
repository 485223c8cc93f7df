/** Draws effects, figures, and pictures that move as a whole. */
import type { AtlasJson } from '../../../src/engine/skeleton/format.ts';
import type { Write } from '../files.ts';
import type { Entries } from '../output.ts';
import { type Bitmap, type Box, encode, rasterise, visibleBox, wholeBox } from './bitmap.ts';
import { type DrawnEffect, type Frame, MOTIONS, oneSlot, writeSkeleton } from './moves.ts';
import { pack } from './sheet.ts';

const QUALITY = 80;

export interface EffectDrawings {
  name: string;
  /** width and height */
  size: number;
  loop: boolean;
  /** one drawing for each frame */
  svgs: string[];
}

function packFrames({ size, svgs }: EffectDrawings): { sheet: Bitmap; frames: Frame[] } {
  const bitmaps = svgs.map((svg) => rasterise(svg));
  const pages = pack(bitmaps.map((bitmap, index) => ({ bitmap, index, box: visibleBox(bitmap) })));
  if (pages.length > 1) throw new Error('An effect does not fit into one sheet');
  const [{ sheet, spots }] = pages;
  const frames: Frame[] = [];
  const place = (box: Box) => ({ x: box.left - size / 2, y: box.top - size / 2 });
  for (const { picture, ...spot } of spots) frames[picture.index] = { spot, ...place(picture.box) };
  return { sheet, frames };
}

export async function drawEffect(effect: EffectDrawings, write: Write): Promise<DrawnEffect> {
  const { name, loop } = effect;
  const { sheet, frames } = packFrames(effect);
  return { url: await write(`effect/${name}.webp`, await encode(sheet, QUALITY)), loop, frames };
}

/** Skeletons have more pixels than their atlas descriptions say: heroes stand about 270 design pixels tall. */
const SCALE = 1.5;

export interface MovingPicture {
  name: string;
  /** one for all animations, or one for each */
  svgs: string[];
  /** in design pixels; as drawn when it is missing */
  width?: number;
  motion: keyof typeof MOTIONS;
  animations: string[];
}

/** Pictures as a skeleton that moves as a whole around its middle. */
export async function drawMovingPicture(
  { name, svgs, width, motion, animations }: MovingPicture,
  write: Write,
): Promise<Entries> {
  const bitmaps = svgs.map((svg) => {
    const drawn = Number(/width="([\d.]+)"/.exec(svg)?.[1]);
    return rasterise(svg, width ? (SCALE * width) / drawn : SCALE);
  });
  const [{ sheet, spots }] = pack(bitmaps.map((bitmap, i) => ({ bitmap, i, box: wholeBox(bitmap) })));
  const { duration } = MOTIONS[motion];
  const ske = oneSlot(
    name,
    animations,
    svgs.map((_, i) => ({ name: String(i) })),
    {
      ...MOTIONS[motion],
      slot: (animation) => ({ displayFrame: [{ duration, value: svgs.length > 1 ? animation : 0 }] }),
    },
  );
  const tex: AtlasJson = {
    SubTexture: spots.map(({ x, y, width, height, picture }) => ({
      name: String(picture.i),
      ...{ x: x / SCALE, y: y / SCALE, width: width / SCALE, height: height / SCALE },
    })),
  };
  return writeSkeleton(name, ske, tex, await writeAtlas(name, sheet, SCALE, write), write);
}

export interface FigureDrawing {
  id: string;
  ske: object;
  tex: object;
  atlas: string;
}

export async function drawFigure({ id, ske, tex, atlas }: FigureDrawing, write: Write): Promise<Entries> {
  return writeSkeleton(id, ske, tex, await writeAtlas(id, rasterise(atlas, SCALE), SCALE, write), write);
}

/** The atlas image of a skeleton; `scale` of its pixels make one of the atlas description. */
export const writeAtlas = async (name: string, bitmap: Bitmap, scale: number, write: Write): Promise<string> =>
  write(`skeleton/${name}@${scale}x.webp`, await encode(bitmap, QUALITY));
