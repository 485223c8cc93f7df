/** Packs pictures into sheets, described as PixiJS reads them. */
import { MaxRectsPacker } from 'maxrects-packer/dist/maxrects-packer.mjs';
import type { Write } from '../files.ts';
import type { Entries } from '../output.ts';
import {
  type Bitmap,
  type Box,
  copyInto,
  encode,
  encodeFlat,
  greyed,
  rasterise,
  visibleBox,
  wholeBox,
} from './bitmap.ts';

const LARGEST = 2048;
const GAP = 2;
const QUALITY = 75;

/** A place in a sheet. */
export interface Spot {
  x: number;
  y: number;
  width: number;
  height: number;
}

interface Page<T> {
  sheet: Bitmap;
  spots: (Spot & { picture: T })[];
}

/** Lays pictures close together, on as few pages as they need. */
export function pack<T extends { bitmap: Bitmap; box: Box }>(pictures: T[]): Page<T>[] {
  const packer = new MaxRectsPacker<Spot & { picture: T }>(LARGEST, LARGEST, GAP, {
    smart: true,
    pot: false,
    square: false,
    allowRotation: false,
    border: GAP,
  });
  // the largest first, and equal ones by their order, so that the same pictures always lie the same way
  packer.addArray(
    pictures.map((picture) => ({ x: 0, y: 0, width: picture.box.width, height: picture.box.height, picture })),
  );
  return packer.bins.map(({ width, height, rects }) => {
    const sheet = { width, height, pixels: new Uint8Array(width * height * 4) };
    for (const { x, y, picture } of rects) copyInto(sheet, picture.bitmap, picture.box, x, y);
    return { sheet, spots: rects };
  });
}

export interface Member {
  /** under which it is found in the sheet */
  names: string[];
  bitmap: Bitmap;
  /** in design pixels */
  borders?: { left: number; top: number; right: number; bottom: number };
}

export interface SheetLook {
  /** device pixels in a design pixel */
  scale: number;
  /** cuts off empty edges */
  trim?: boolean;
  /** made of few colours */
  flat?: boolean;
}

/** Writes a sheet and gives its entries in the catalogue: `name_json`, and `name_2_json` and so on when it is full. */
export async function writeSheet(
  name: string,
  members: Member[],
  { scale, trim, flat }: SheetLook,
  write: Write,
): Promise<Entries> {
  const pages = pack(
    members.map((member) => ({
      ...member,
      box: trim && !member.borders ? visibleBox(member.bitmap) : wholeBox(member.bitmap),
    })),
  );
  const entries: Entries = {};
  for (const [i, { sheet, spots }] of pages.entries()) {
    const page = i ? `${name}_${i + 1}` : name;
    const image = await write(`sheet/${page}.webp`, await (flat ? encodeFlat(sheet) : encode(sheet, QUALITY, true)));
    const frames: Record<string, object> = {};
    for (const { x, y, width, height, picture } of spots) {
      const { bitmap, box, borders } = picture;
      const frame = {
        frame: { x, y, w: width, h: height },
        ...(trim && {
          spriteSourceSize: { x: box.left, y: box.top, w: width, h: height },
          sourceSize: { w: bitmap.width, h: bitmap.height },
        }),
        ...(borders && { borders }),
      };
      for (const member of picture.names) frames[member] = frame;
    }
    const meta = { image: image.replace(/^.*\//, ''), scale: String(scale) };
    const url = await write(`sheet/${page}.json`, JSON.stringify({ frames, meta }));
    entries[`${page}_json`] = { type: 'sheet', url, members: Object.keys(frames) };
  }
  return entries;
}

export interface SheetDrawings extends SheetLook {
  name: string;
  members: (Omit<Member, 'bitmap'> & { svg: string })[];
  /** holds copies without colour */
  grey?: boolean;
}

export function drawSheet({ name, members, grey, ...look }: SheetDrawings, write: Write): Promise<Entries> {
  const drawn = members.map(({ svg, ...member }) => {
    const bitmap = rasterise(svg, look.scale);
    return { ...member, bitmap: grey ? greyed(bitmap) : bitmap };
  });
  return writeSheet(name, drawn, look, write);
}
