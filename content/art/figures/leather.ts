/** Dyed leather with cut-out patterns, and the lantern behind it. */
import { disc, spark, tenth } from './outline.ts';
import { CUTS } from './wardrobe/cloth.ts';

export const INK = '#24120e';
export const LIGHT = '#ffe9b8';
export const GOLD = '#f6cf74';
export const STAR = '#fff6d0';

const rgb = (colour: string): number[] => [1, 3, 5].map((i) => parseInt(colour.slice(i, i + 2), 16));

/** How bright a colour is, 0 to 765. */
export const brightness = (colour: string): number => rgb(colour).reduce((a, b) => a + b, 0);

export const mix = (a: string, b: string, t: number): string =>
  `#${rgb(a)
    .map((v, i) =>
      Math.round(v + (rgb(b)[i] - v) * t)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;

export const hash = (text: string): number => [...text].reduce((h, c) => (h * 31 + c.charCodeAt(0)) >>> 0, 7);

export const wash = (d: string, colour: string): string => `<path d="${d}" fill="${colour}"/>`;
export const line = (d: string, colour = INK, width: number | string = 2.6, more = ''): string =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

const leaf = (d: string, colour: string, cut: string): string =>
  wash(d, `url(#dye-${colour.slice(1)})`) +
  (CUTS[cut] ? wash(d, `url(#${brightness(colour) > 620 ? 'etch' : 'cut'}-${cut})`) : '') +
  line(d);

/** A large piece of leather has a row of slits along its seam. */
const hide = (d: string, colour: string, cut: string): string => {
  const id = `hide-${hash(d).toString(36)}`;
  const slits = line(d, LIGHT, 9, 'stroke-dasharray="9 5" style="stroke-linecap:butt"');
  const seam = line(d, mix(colour, INK, 0.25), 6);
  return `<clipPath id="${id}"><path d="${d}"/></clipPath>${leaf(d, colour, cut)}<g clip-path="url(#${id})">${slits}${seam}</g>${line(d)}`;
};

const glint = (x: number, y: number, r: number): string => wash(disc(x - r * 0.3, y - r * 0.35, r * 0.25), '#fff8e0');
const each = (spots: string, draw: (x: number, y: number) => string): string =>
  spots
    .split(' ')
    .map((spot) => {
      const [x, y] = spot.split(',').map(Number);
      return draw(x, y);
    })
    .join('');

/** The materials of the wardrobe: outline or spots, colour, then the pattern, width or radius. */
export const MATERIALS: Record<string, (d: string, colour: string, measure: string) => string> = {
  leaf,
  line,
  hide,
  wash: (d, colour) => wash(d, colour),
  strap: (d, colour, width) =>
    line(d, INK, +width + 4.5) + line(d, colour, width) + line(d, mix(colour, '#fff3c8', 0.6), +width * 0.22),
  beads: (d, colour, width) =>
    line(d, INK, +width + 2.5, 'stroke-dasharray="0 7"') + line(d, colour, width, 'stroke-dasharray="0 7"'),
  dot: (at, colour, r) => each(at, (x, y) => wash(disc(x, y, +r), colour) + glint(x, y, +r)),
  ball: (at, colour, r) => each(at, (x, y) => leaf(disc(x, y, +r), colour, r) + glint(x, y, +r)),
};

// Dyes and patterns are named after what they are, so a drawing can say by itself which ones it needs.

const stop = ([at, colour, alpha = 1]: [number, string, number?]): string =>
  `<stop offset="${at}" stop-color="${colour}" stop-opacity="${alpha}"/>`;
const glow = (id: string, stops: [number, string, number?][], where = ''): string =>
  `<radialGradient id="${id}" ${where}>${stops.map(stop).join('')}</radialGradient>`;
const pattern = (id: string, [w, h, holes]: [number, number, string], colour: string): string =>
  `<pattern id="${id}" width="${w}" height="${h}" patternUnits="userSpaceOnUse"><path d="${holes}" fill="${colour}"/></pattern>`;

const definitions: Record<string, (id: string, name: string) => string> = {
  dye: (id, c) =>
    glow(
      id,
      [
        [0, mix(`#${c}`, '#ffc46a', 0.34)],
        [0.55, `#${c}`],
        [1, mix(`#${c}`, INK, 0.38)],
      ],
      'cx=".42" cy=".42" r=".75"',
    ),
  lamp: (id, c) =>
    glow(id, [
      [0, '#ffe6a6'],
      [0.45, '#f7b658', 0.9],
      [0.75, `#${c}`, 0.5],
      [1, `#${c}`, 0],
    ]),
  cut: (id, name) => pattern(id, CUTS[name], LIGHT),
  etch: (id, name) => pattern(id, CUTS[name], '#b39a78'),
};

export const svg = (w: number, h: number, view: number[], body: string): string => {
  const ids = new Set(body.match(/(dye|lamp|cut|etch)-\w+/g));
  const defs = [...ids].map((id) => {
    const [kind, name] = id.split('-');
    return definitions[kind](id, name);
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${w}" height="${h}" viewBox="${view.map(tenth).join(' ')}"><defs>${defs.join('')}</defs>${body}</svg>`;
};

/** Places a drawing; without one there is nothing to place. */
export const put = (art: string | undefined, x: number, y: number, angle = 0, scale = 1): string =>
  art ? `<g transform="translate(${x} ${y})rotate(${angle})scale(${scale})">${art}</g>` : '';

/** A star of the constellation that shines through a joint. */
export const jointStar = (): string => wash(spark(0, 0, 9), STAR) + line(spark(0, 0, 9), INK, 1);
