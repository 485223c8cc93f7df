/** Draws bitmap fonts: a sheet of letters and its description (AngelCode's text format). */
import type { Write } from '../files.ts';
import { encode, rasterise, visibleBox } from './bitmap.ts';
import { pack } from './sheet.ts';

export interface FontDrawings {
  name: string;
  /** height of a letter in design pixels */
  size: number;
  letters: {
    character: string;
    svg: string;
    /** between two bars, by which it is measured how far the letter moves the pen */
    barred: string;
  }[];
  /** the two bars with nothing between them */
  bars: string;
  /** so much farther it moves the pen, or the contour of the next letter would lie on it */
  room: number;
}

const widthOf = (svg: string) => visibleBox(rasterise(svg)).width;

export async function drawFont({ name, size, letters, bars, room }: FontDrawings, write: Write): Promise<string> {
  const gap = widthOf(bars);
  const drawn = letters.map(({ character, svg, barred }) => {
    const bitmap = rasterise(svg);
    return { character, bitmap, box: visibleBox(bitmap), advance: widthOf(barred) - gap + room };
  });
  const pages = pack(drawn);
  if (pages.length > 1) throw new Error(`The font ${name} does not fit into one sheet`);
  const [{ sheet, spots }] = pages;
  const image = await write(`font/${name}.webp`, await encode(sheet, 85));
  const lines = spots.map(({ x, y, width, height, picture }) => {
    const { character, bitmap, box, advance } = picture;
    // the drawing has the letter in its middle
    const left = Math.round(box.left - (bitmap.width - advance) / 2);
    const id = character.codePointAt(0);
    return `char id=${id} x=${x} y=${y} width=${width} height=${height} xoffset=${left} yoffset=${box.top} xadvance=${advance} page=0`;
  });
  const head = [
    `info face="${name}" size=${size}`,
    `common lineHeight=${drawn[0].bitmap.height} base=${size}`,
    `page id=0 file="${image.replace(/^.*\//, '')}"`,
  ];
  return write(`font/${name}.fnt`, [...head, ...lines, ''].join('\n'));
}
