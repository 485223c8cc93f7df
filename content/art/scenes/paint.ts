import { lamp } from './palette.ts';

const hash = (text: string): number => {
  let h = 2166136261;
  for (let i = 0; i < text.length; i++) h = Math.imul(h ^ text.charCodeAt(i), 16777619);
  return h >>> 0;
};

export type Seed = string | number;
export type Chance = (lo?: number, hi?: number) => number;

/** Seeded chance: `rnd()` gives 0..1, `rnd(a, b)` gives a..b. */
export const random = (seed: Seed): Chance => {
  let a = hash(String(seed));
  return (lo = 0, hi = 1) => {
    a = (a + 0x6d2b79f5) | 0;
    let t = Math.imul(a ^ (a >>> 15), 1 | a);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return lo + ((hi - lo) * ((t ^ (t >>> 14)) >>> 0)) / 4294967296;
  };
};

/** Draws each item of a list, or n times with i and its share t = 0..1. */
export const each = <const T>(list: readonly T[], draw: (item: T, i: number) => string): string =>
  list.map(draw).join('');
export const times = (n: number, draw: (i: number, t: number) => string): string =>
  Array.from({ length: n }, (_, i) => draw(i, n > 1 ? i / (n - 1) : 0)).join('');

/** Blend two colours: t = 0 gives a, t = 1 gives b. */
export const mix = (a: string, b: string, t: number): string =>
  `#${each([1, 3, 5], (i) => {
    const [p, q] = [a, b].map((c) => parseInt(c.slice(i, i + 2), 16));
    return Math.round(p + (q - p) * t)
      .toString(16)
      .padStart(2, '0');
  })}`;

// Gradients are named after their content and travel with the picture that uses them.
const gradients = new Map<string, string>();
const gradient =
  (tag: string, attributes: string) =>
  (...colours: string[]): string => {
    const stops = times(colours.length, (i, t) => {
      const [colour, opacity = 1] = colours[i].split('/');
      return `<stop offset="${t}" stop-color="${colour}" stop-opacity="${opacity}"/>`;
    });
    const id = `p${hash(tag + attributes + stops).toString(36)}`;
    gradients.set(id, `<${tag} id="${id}" ${attributes}>${stops}</${tag}>`);
    return `url(#${id})`;
  };
/** Paints; a colour may carry an opacity: down('#000000', '#ffffff/.5'). */
export const down = gradient('linearGradient', 'x2="0" y2="1"');
export const across = gradient('linearGradient', '');
export const glow = gradient('radialGradient', '');

/** Wraps a drawing as a complete picture, with its gradients and short numbers. */
export const svg = (width: number, height: number, body: string): string => {
  const used = new Set(body.match(/(?<=url\(#)\w+/g));
  const defs = each([...used], (id) => gradients.get(id) ?? '');
  const short = body.replace(/-?\d*\.\d{2,}(e-\d+)?/g, (v) => String(+(+v).toFixed(Math.abs(+v) < 4 ? 2 : 1)));
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><defs>${defs}</defs>${short}</svg>`;
};

/** Groups: `flip` -1 mirrors, `lie` squashes a round thing flat on a table or on water. */
export const place = (x: number, y: number, scale: number, drawing: string, flip = 1): string =>
  `<g transform="translate(${x} ${y}) scale(${scale * flip} ${scale})">${drawing}</g>`;
export const lie = (x: number, y: number, depth: number, drawing: string): string =>
  `<g transform="translate(${x} ${y}) scale(1 ${depth})">${drawing}</g>`;
export const rotate = (angle: number, drawing: string): string => `<g transform="rotate(${angle})">${drawing}</g>`;
export const veil = (opacity: number, drawing: string): string =>
  `<g opacity="${Math.max(0, Math.min(1, opacity))}">${drawing}</g>`;

export const shape = (d: string, fill: string, more = ''): string => `<path d="${d}" fill="${fill}" ${more}/>`;
export const line = (d: string, colour: string, width = 1, more = ''): string =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" ${more}/>`;
export const box = (x: number, y: number, w: number, h: number, fill: string, more = ''): string =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" fill="${fill}" ${more}/>`;
export const disc = (x: number, y: number, r: number, fill: string, more = ''): string =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}" ${more}/>`;
export const oval = (x: number, y: number, rx: number, ry: number, fill: string, more = ''): string =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}" ${more}/>`;
export const ring = (x: number, y: number, r: number, colour: string, width = 1, more = ''): string =>
  disc(x, y, r, 'none', `stroke="${colour}" stroke-width="${width}" ${more}`);
export const light = (x: number, y: number, r: number, colour: string = lamp, strength = 0.5, ry = r): string =>
  oval(x, y, r, ry, glow(`${colour}/${strength}`, `${colour}/${strength * 0.35}`, `${colour}/0`));

/** A soft open line through the neighbourhood of the points. */
export const flow = (points: number[][]): string =>
  `M${points[0]}` +
  each(points.slice(1, -1), ([x, y], i) => `Q${x} ${y} ${(x + points[i + 2][0]) / 2} ${(y + points[i + 2][1]) / 2}`) +
  `L${points.at(-1)}`;
