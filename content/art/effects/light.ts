/** Sparks, rays and curves of paper-cut light. */
import { box, down, line, oval, random, rotate, type Seed, shape, times } from '../scenes/paint.ts';

export const core = '#fff8e2';
export const ember = '#ff9a3c';
export const frost = '#a8dcec';
export const spirit = '#8fe0c8';
export const violet = '#b59cf0';

/** The point at distance r after a share of a full turn. */
export const at = (r: number, turn: number): string =>
  `${r * Math.cos(turn * 2 * Math.PI)} ${r * Math.sin(turn * 2 * Math.PI)}`;
export const out = (t: number): number => 1 - (1 - t) ** 3;
export const swell = (t: number): number => Math.sin(Math.PI * t);
export const turned = (turn: number, drawing: string): string => rotate(turn * 360, drawing);
export const dots = (n: number, r: number, size: number, from = 0): string =>
  line(
    times(n, (i) => `M${at(r, from + i / n)}h0`),
    core,
    size,
    'stroke-linecap="round"',
  );

/** A four-pointed twinkle. */
export const spark = (position: string, r: number, colour: string = core): string => {
  const [x, y] = position.split(' ').map(Number);
  const k = r * 0.16;
  return shape(
    `M${x} ${y - r}L${x + k} ${y - k}L${x + r} ${y}L${x + k} ${y + k}L${x} ${y + r}L${x - k} ${y + k}L${x - r} ${y}L${x - k} ${y - k}Z`,
    colour,
  );
};
export const sparks = (n: number, t: number, r: number, colour: string, seed: Seed): string => {
  const rnd = random(seed);
  return times(n, (i) => spark(at(r * rnd(0.5, 1) * out(t), (i + rnd()) / n), 12 * rnd(0.5, 1) * (1 - t), colour));
};

/** The area between two arcs that share their ends. */
export const crescent = (r: number, from: number, to: number, thick: number, colour: string): string =>
  shape(`M${at(r, from)}A${r} ${r} 0 0 1 ${at(r, to)}A${r * thick} ${r * thick} 0 0 0 ${at(r, from)}Z`, colour);
export const star = (r: number, inner = 0.45, points = 5): string =>
  `M${Array.from({ length: points * 2 }, (_, i) => at(i % 2 ? r * inner : r, i / points / 2 - 0.25)).join('L')}Z`;
export const rays = (n: number, from: number, to: number, width: number, colour: string, seed = n): string => {
  const rnd = random(seed);
  return shape(
    times(n, (i) => {
      const a = i / n;
      const r = to * rnd(0.65, 1);
      return `M${at(from, a - width)}L${at(r, a)}L${at(from, a + width)}Z`;
    }),
    colour,
  );
};
export const flame = (x: number, y: number, s: number, lean = 0): string =>
  `M${x} ${y}C${x - s * 0.9} ${y} ${x - s * 0.3} ${y - s * 0.9} ${x + lean * s} ${y - s * 1.7}C${x + s * 0.1} ${y - s} ${x + s * 0.9} ${y} ${x} ${y}Z`;
export const coin = (x: number, y: number, r: number, turn: number): string => {
  const w = r * Math.max(0.12, Math.abs(Math.cos(turn)));
  return (
    oval(x, y, w, r, down('#ffe6a4', '#d8963c'), 'stroke="#8d5a26" stroke-width="2"') +
    box(x - w * 0.28, y - r * 0.28, w * 0.56, r * 0.56, '#8d5a26')
  );
};
export const petals = (n: number, r: number, far: number, colour: string): string =>
  times(n, (i) =>
    turned(
      i / n,
      shape(
        `M0 ${-r}Q${far * 0.2} ${-(r + far) / 2} 0 ${-far}Q${-far * 0.2} ${-(r + far) / 2} 0 ${-r}Z`,
        colour,
        `fill-opacity=".22" stroke="${colour}" stroke-width="1.4"`,
      ),
    ),
  );
