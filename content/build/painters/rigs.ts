/** Writes the skeletons that are put together from parts. */
import type { AtlasJson, SkeletonJson } from '../../../src/engine/skeleton/format.ts';
import type { RigSheet } from '../../pictures/rigs.ts';
import type { Write } from '../files.ts';
import type { Entries } from '../output.ts';
import { rasterise, visibleBox } from './bitmap.ts';
import { writeAtlas } from './effects.ts';
import { writeSkeleton } from './moves.ts';
import { pack } from './sheet.ts';

const FRAME_RATE = 30;

export interface NamedRigSheet extends RigSheet {
  name: string;
}

export async function drawRigs(sheet: NamedRigSheet, write: Write): Promise<Entries> {
  const { image, pieceOf } = await drawAtlas(sheet, write);
  const entries = Object.entries(sheet.rigs).map(([name, { pictures, skeleton }]) => {
    const ske: SkeletonJson = { frameRate: FRAME_RATE, armature: [{ name, ...skeleton }] };
    const tex: AtlasJson = {
      SubTexture: Object.entries(pictures).map(([picture, svg]) => ({ name: picture, ...pieceOf(svg) })),
    };
    return writeSkeleton(name, ske, tex, image, write);
  });
  return Object.assign({}, ...(await Promise.all(entries)));
}

/** Equal drawings of several skeletons lie in the sheet once. */
async function drawAtlas({ name: sheetName, scale, rigs }: NamedRigSheet, write: Write) {
  const svgs = [...new Set(Object.values(rigs).flatMap(({ pictures }) => Object.values(pictures)))];
  const bitmaps = svgs.map((svg) => rasterise(svg, scale));
  const pages = pack(svgs.map((svg, i) => ({ svg, bitmap: bitmaps[i], box: visibleBox(bitmaps[i]) })));
  if (pages.length > 1) throw new Error(`The skeletons of ${sheetName} do not fit into one sheet`);
  const [{ sheet, spots }] = pages;

  const pieceOf = (svg: string) => {
    const spot = spots.find(({ picture }) => picture.svg === svg);
    if (!spot) throw new Error(`A picture of ${sheetName} is missing`);
    const { x, y, width, height, picture } = spot;
    const { bitmap, box } = picture;
    const places = {
      ...{ x, y, width, height },
      ...{ frameX: -box.left, frameY: -box.top, frameWidth: bitmap.width, frameHeight: bitmap.height },
    };
    for (const [side, pixels] of Object.entries(places)) places[side as keyof typeof places] = pixels / scale;
    return places;
  };
  return { image: await writeAtlas(sheetName, sheet, scale, write), pieceOf };
}
