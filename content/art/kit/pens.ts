/** Small functions that every interface piece is drawn with. */
import { color, quality } from './tints.ts';

/** SVG text, or any nest of lists of it. */
export type Drawing = string | Drawing[];

const together = (drawing: Drawing): string => (typeof drawing === 'string' ? drawing : drawing.map(together).join(''));

export const round = (v: number): number => +v.toFixed(1);
/** The results of `make(0)` to `make(count - 1)`. */
export const times = <T>(count: number, make: (i: number) => T): T[] =>
  Array.from({ length: count }, (_, i) => make(i));

/** Point at r from x, y after a share of the full turn, clockwise from the top. */
export const polar = (x: number, y: number, r: number, turn: number): number[] =>
  [x + r * Math.sin(2 * Math.PI * turn), y - r * Math.cos(2 * Math.PI * turn)].map(round);

/** Blend two tints; t = 0 gives a, 1 gives b. */
export const mix = (a: string, b: string, t: number): string => {
  const part = (hex: string, i: number) => parseInt(hex.slice(i, i + 2), 16);
  return (
    '#' +
    [1, 3, 5]
      .map((i) =>
        Math.round(part(a, i) * (1 - t) + part(b, i) * t)
          .toString(16)
          .padStart(2, '0'),
      )
      .join('')
  );
};

/** A tier's deep tint, dark enough for text on paper. */
export const onPaper = (tier: number): string => mix(quality[tier][2], color.umber, 0.45);

/** A gradient named by its recipe: v runs down, r glows from the middle past the edge, g to the edge. `svg` writes its definition. */
export const ramp = (way: 'v' | 'r' | 'g', ...tints: string[]): string =>
  `url(#${way}${tints.join('').replaceAll('#', '_')})`;

const ways: Record<string, [tag: string, shape: string]> = {
  v: ['linearGradient', 'x2="0" y2="1"'],
  r: ['radialGradient', 'cy=".4" r=".75"'],
  g: ['radialGradient', ''],
};

const define = (id: string): string => {
  const [way, ...tints] = id.split('_');
  const [tag, shape] = ways[way];
  const alpha = (tint: string) => (tint[6] ? ` stop-opacity="${round(parseInt(tint.slice(6), 16) / 25.5) / 10}"` : '');
  const stops = tints.map(
    (tint, i) =>
      `<stop offset="${round((100 * i) / (tints.length - 1))}%" stop-color="#${tint.slice(0, 6)}"${alpha(tint)}/>`,
  );
  return `<${tag} id="${id}" ${shape}>${stops.join('')}</${tag}>`;
};

/** A drawing of w × h pixels from parts, with the gradients they name. */
export const svg = (w: number, h: number, parts: Drawing, view = `0 0 ${w} ${h}`): string => {
  const body = together(parts).replace(/<defs>.*?<\/defs>/g, '');
  const ids = new Set([...body.matchAll(/url\(#(\w+)\)/g)].map((match) => match[1]));
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${w}" height="${h}" viewBox="${view}" fill="none" fill-rule="evenodd" stroke-linejoin="round" stroke-linecap="round"><defs>${[...ids].map(define).join('')}</defs>${body}</svg>`;
};

/** Place a drawing inside another one; a negative sx mirrors it. */
export const at = (x: number, y: number, part: Drawing, sx = 1, sy = Math.abs(sx)): string =>
  `<g transform="translate(${x} ${y}) scale(${sx} ${sy})">${together(part)}</g>`;

const path = (d: string, look: string, opacity?: number): string =>
  `<path d="${d}" ${look}${opacity ? ` opacity="${opacity}"` : ''}/>`;
export const fill = (d: string, tint: string, opacity?: number): string => path(d, `fill="${tint}"`, opacity);
export const line = (d: string, tint: string, width = 2, opacity?: number): string =>
  path(d, `stroke="${tint}" stroke-width="${width}"`, opacity);

/** A sheet of cut leather: gilt rim, dark contour, dyed fill. */
export const sheet = (d: string, tint: string, rim: string = color.gold): string =>
  line(d, rim, 7) + fill(d, tint) + line(d, color.line, 3);

export const disc = (x: number, y: number, r: number): string =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0Z`;
export const starPath = (x: number, y: number, r: number, waist = 0.46): string =>
  `M${times(10, (i) => polar(x, y, i % 2 ? r * waist : r, i / 10).join(' ')).join('L')}Z`;

/** Path shorthand: @x,y,r is a disc and *x,y,r a star. */
export const expand = (path: string): string =>
  path.replace(/([@*])([\d.]+),([\d.]+),([\d.]+)/g, (_, shape, x, y, r) =>
    (shape === '@' ? disc : starPath)(+x, +y, +r),
  );

export type Corner = 'round' | 'bite' | 'plaque';

/** How a corner is cut, from its left end to its right end in units of its size; a third number makes an arc. */
const corners: Record<Corner, [x: number, y: number, sweep?: number][]> = {
  round: [[1, -1, 1]],
  bite: [[1, -1, 0]],
  plaque: [
    [0.3, 0],
    [0.7, -0.7, 0],
    [0, -0.3],
  ],
};

/** Outline of a w × h box, `inset` inside its edges, with corners of size r cut one way. */
export const box = (w: number, h: number, r: number, corner: Corner = 'bite', inset = 0): string => {
  const turn = ([x, y]: number[], k: number): number[] => (k ? turn([-y, x], k - 1) : [x, y]);
  const cut = ([x, y, sweep]: (typeof corners)[Corner][number], k: number) =>
    (sweep === undefined ? 'l' : `a${x * r} ${x * r} 0 0 ${sweep} `) +
    turn([x * r, y * r], k)
      .map(round)
      .join(' ');
  const side = (k: number) => `l${turn([(k % 2 ? h : w) - 2 * (r + inset), 0], k).join(' ')}`;
  return `M${inset} ${inset + r}${times(4, (k) => corners[corner].map((c) => cut(c, k)).join('') + side(k)).join('')}Z`;
};

/** A cloud curl that winds inwards. */
export const curl = (x: number, y: number, r: number): string =>
  `M${x - r} ${y}` +
  [1, -0.72, 0.45]
    .map((k) => `a${round(Math.abs(r * k))} ${round(Math.abs(r * k))} 0 0 1 ${round(2 * r * k)} 0`)
    .join('');

/** A drawing made for the left end, or for the top left corner, repeated at the others. */
export const bothEnds = (w: number, part: string): string => part + at(w, 0, part, -1);
export const fourfold = (w: number, h: number, part: string): string =>
  bothEnds(w, part) + at(0, h, part, 1, -1) + at(w, h, part, -1, -1);
