/** Writes bitmap fonts: a sheet of letters and its description (AngelCode's text format). */
import type { FontPlan } from '../pictures/fonts.ts';
import { type Bitmap, encode, rasteriseAll, visibleBox } from './bitmap.ts';
import type { Entries, Output, Write } from './output.ts';
import { pack } from './sheet.ts';
import type { World } from './world.ts';

/** How far each letter moves the pen, measured between two bars around it. */
async function measure(characters: string[], { drawLetters }: World, size: number): Promise<number[]> {
  // The first line is the reference whose width is taken from the others: at 10 pixels for it and
  // 34 for a letter's line, the pen moves 24. The bars give even a space a width that can be seen.
  const lines = ['', ...characters].map((letter) => drawLetters(`|${letter}|`, size, 'plain'));
  const widths = (await rasteriseAll(lines, 1)).map((line) => visibleBox(line).width);
  return widths.slice(1).map((width) => width - widths[0]);
}

async function writeFont(
  name: string,
  { tints, size, characters }: FontPlan,
  advances: number[],
  world: World,
  write: Write,
) {
  // Spreading splits by code point, as makeFonts does for measuring, so letters and advances share
  // their indexes.
  const letters = [...characters];
  const bitmaps = await rasteriseAll(
    letters.map((letter) => world.drawLetters(letter, size, tints)),
    1,
  );
  const pages = pack(bitmaps.map((bitmap: Bitmap, index) => ({ bitmap, index, box: visibleBox(bitmap) })));
  // Each char line below says page=0 and the head names a single file, so letters on a second
  // sheet could not be reached.
  if (pages.length > 1) throw new Error(`The font ${name} does not fit into one sheet`);
  const [{ sheet, spots }] = pages;
  const image = await write(`font/${name}.webp`, await encode(sheet, 85));
  // In a drawing 60 wide with an advance of 40 the pen starts at 10, so a letter visible from 12
  // gets an xoffset of 2.
  const lines = spots.map(({ x, y, width, height, picture }) => {
    const { bitmap, box, index } = picture;
    // the drawing has the letter in its middle
    const left = Math.round(box.left - (bitmap.width - advances[index]) / 2);
    const id = letters[index].codePointAt(0);
    return `char id=${id} x=${x} y=${y} width=${width} height=${height} xoffset=${left} yoffset=${box.top} xadvance=${advances[index]} page=0`;
  });
  const head = [
    `info face="${name}" size=${size}`,
    `common lineHeight=${bitmaps[0].height} base=${size}`,
    `page id=0 file="${image.replace(/^.*\//, '')}"`,
  ];
  return write(`font/${name}.fnt`, [...head, ...lines, ''].join('\n'));
}

export async function makeFonts(world: World, output: Output): Promise<Entries> {
  // Holds promises, not results, so fonts that are made at the same time wait for the same
  // measurement.
  const measured = new Map<string, Promise<number[]>>();
  /** Fonts that differ in colour alone are measured once. */
  const advances = ({ characters, size }: FontPlan) => {
    const key = `${size} ${characters}`;
    const known = measured.get(key) ?? measure([...characters], world, size);
    measured.set(key, known);
    return known;
  };
  const entries = Object.entries(world.fonts).map(async ([name, plan]) => {
    // A sample drawing belongs to the input, so a change in drawLetters that shows in it counts
    // even when the plan stays the same.
    const input = `font ${name} ${JSON.stringify(plan)} ${world.drawLetters('0', plan.size, plan.tints)}`;
    const url = await output.once(input, async (write) => writeFont(name, plan, await advances(plan), world, write));
    return [name, { type: 'font', url }];
  });
  return Object.fromEntries(await Promise.all(entries));
}
