/** Outlines as text: path data in absolute commands, and what can be done to them. */

export type Point = [x: number, y: number];

export const tenth = (value: number): number => +value.toFixed(1);

/** Commands and points of an outline; H and V become L. */
const trace = (d: string): [command: string, points: number[]][] => {
  let x = 0;
  let y = 0;
  return [...d.matchAll(/([A-Z])([^A-Z]*)/g)].map(([, command, rest]) => {
    const numbers = (rest.match(/-?\d*\.?\d+/g) ?? []).map(Number);
    const points = command === 'H' ? [numbers[0], y] : command === 'V' ? [x, numbers[0]] : numbers;
    if (points.length) [x, y] = points.slice(-2);
    return [command === 'H' || command === 'V' ? 'L' : command, points];
  });
};

/** A point turned by an angle in degrees and moved to a pivot. */
export const spin = (x: number, y: number, angle: number, [px, py]: number[] = [0, 0]): Point => {
  const cos = Math.cos((angle * Math.PI) / 180);
  const sin = Math.sin((angle * Math.PI) / 180);
  return [tenth(px + x * cos - y * sin), tenth(py + x * sin + y * cos)];
};

export const turn = (d: string, x: number, y: number, angle: number): string =>
  trace(d)
    .map(([c, p]) => c + p.flatMap((v, i) => (i % 2 ? spin(p[i - 1], v, angle, [x, y]) : [])).join(' '))
    .join('');

export const widen = (d: string, factor: number): string =>
  trace(d)
    .map(([c, p]) => c + p.map((v, i) => (i % 2 ? v : tenth(v * factor))).join(' '))
    .join('') || d;

export const disc = (x: number, y: number, r: number): string =>
  `${[0, 90, 180, 270]
    .map((a, i) => turn(`${i ? 'L' : 'M'}${-r} 0C${-r} ${-r * 0.552} ${-r * 0.552} ${-r} 0 ${-r}`, x, y, a))
    .join('')}Z`;

export const spark = (x: number, y: number, r: number): string =>
  `M${x} ${y - r}Q${x} ${y} ${x + r} ${y}Q${x} ${y} ${x} ${y + r}Q${x} ${y} ${x - r} ${y}Q${x} ${y} ${x} ${y - r}Z`;

export const rays = (count: number, x: number, y: number, from: number, to: number): string =>
  Array.from({ length: count }, (_, i) => turn(`M0 ${from}L0 ${to}`, x, y, (i * 360) / count)).join('');

/** Left, top, right and bottom of a drawing; its joint at 0,0 is always inside. */
export const bounds = (art = ''): [left: number, top: number, right: number, bottom: number] => {
  const points = [...art.matchAll(/ d="([^"]+)/g)].flatMap(([, d]) => trace(d)).flatMap(([, p]) => p);
  const x = points.filter((_, i) => i % 2 === 0);
  const y = points.filter((_, i) => i % 2);
  return [Math.min(0, ...x), Math.min(0, ...y), Math.max(0, ...x), Math.max(0, ...y)];
};
