/** Writes the skeletons that are put together from parts. */
import type { AtlasJson, SkeletonJson } from '../../src/engine/skeleton/format.ts';
import type { RigSheet } from '../pictures/rigs.ts';
import { rasterise, visibleBox } from './bitmap.ts';
import { writeAtlas, writeSkeleton } from './effects.ts';
import type { Entries, Output, Write } from './output.ts';
import { pack } from './sheet.ts';
import type { World } from './world.ts';

const FRAME_RATE = 30;

export async function makeRigs({ rigSheets }: World, output: Output): Promise<Entries> {
  // The key carries the sheet's name and its whole content as JSON, so a change to a drawing, the
  // scale or a skeleton gives another key.
  const sheets = Object.entries(rigSheets).map(([name, sheet]) =>
    output.once(`rigs ${name} ${JSON.stringify(sheet)}`, (write) => writeRigs(name, sheet, write)),
  );
  // No sheets give an empty object; of two entries with one name, the later sheet's wins.
  return Object.assign({}, ...(await Promise.all(sheets)));
}

async function writeRigs(sheetName: string, { scale, rigs }: RigSheet, write: Write): Promise<Entries> {
  const { image, pieceOf } = await drawSheet(sheetName, { scale, rigs }, write);
  // All skeletons of the sheet share one image, but each atlas names only the pictures of its own
  // skeleton.
  const entries = Object.entries(rigs).map(([name, { pictures, skeleton }]) => {
    const ske: SkeletonJson = { frameRate: FRAME_RATE, armature: [{ name, ...skeleton }] };
    const tex: AtlasJson = {
      SubTexture: Object.entries(pictures).map(([picture, svg]) => ({ name: picture, ...pieceOf(svg) })),
    };
    return writeSkeleton(name, ske, tex, image, write);
  });
  return Object.assign({}, ...(await Promise.all(entries)));
}

/** Equal drawings of several skeletons lie in the sheet once. */
async function drawSheet(sheetName: string, { scale, rigs }: RigSheet, write: Write) {
  // From here on the index ties a drawing to its bitmap, so both lists must keep the same order.
  const svgs = [...new Set(Object.values(rigs).flatMap(({ pictures }) => Object.values(pictures)))];
  const bitmaps = await Promise.all(svgs.map((svg) => rasterise(svg, scale)));
  const pages = pack(svgs.map((svg, i) => ({ svg, bitmap: bitmaps[i], box: visibleBox(bitmaps[i]) })));
  // Every skeleton is written with a single image, so pieces on a second page could not be
  // reached.
  if (pages.length > 1) throw new Error(`The skeletons of ${sheetName} do not fit into one sheet`);
  const [{ sheet, spots }] = pages;

  const pieceOf = (svg: string) => {
    const spot = spots.find(({ picture }) => picture.svg === svg);
    if (!spot) throw new Error(`A picture of ${sheetName} is missing`);
    const { x, y, width, height, picture } = spot;
    const { bitmap, box } = picture;
    // The frame is the whole bitmap as seen from its visible box, hence the minus. With scale 2, a
    // box that starts 6 pixels from the left in a bitmap 80 wide gives frameX -3 and frameWidth 40
    // after the division below.
    const places = {
      ...{ x, y, width, height },
      ...{ frameX: -box.left, frameY: -box.top, frameWidth: bitmap.width, frameHeight: bitmap.height },
    };
    for (const [side, pixels] of Object.entries(places)) places[side as keyof typeof places] = pixels / scale;
    return places;
  };
  return { image: await writeAtlas(sheetName, sheet, scale, write), pieceOf };
}
