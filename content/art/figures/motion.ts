/** Keys and the ways between them. */
import { EASE, type Way } from './score.ts';

/** Frame, value, way to the next key (a letter of `EASE`). */
export type Key<T = number> = [frame: number, value: T, way: string];

/** Where a curve from 0,0 to 1,1 stands at x. */
const solve = ([x1, y1, x2, y2]: number[], x: number): number => {
  const at = (a: number, b: number, t: number) => 3 * a * t * (1 - t) ** 2 + 3 * b * t * t * (1 - t) + t ** 3;
  let [low, high] = [0, 1];
  for (let i = 0; i < 20; i++) {
    const t = (low + high) / 2;
    if (at(x1, x2, t) < x) low = t;
    else high = t;
  }
  return at(y1, y2, low);
};

const ease = (way: Way, t: number): number => (way.curve ? solve(way.curve, t) : way.tweenEasing === undefined ? 0 : t);

export const valueAt = (keys: Key[], frame: number): number => {
  const i = keys.findLastIndex((key) => key[0] <= frame);
  const [from, value, way] = keys[i];
  const next = keys[i + 1];
  return next ? value + (next[1] - value) * ease(EASE[way], (frame - from) / (next[0] - from)) : value;
};

/** Keys as the skeleton data holds them: each with its length instead of its frame. */
export const written = <T>(keys: Key<T>[], write: (value: T) => object) =>
  keys.map(([frame, value, way], i) =>
    i + 1 < keys.length
      ? { duration: keys[i + 1][0] - frame, ...EASE[way], ...write(value) }
      : { duration: 0, ...write(value) },
  );

/** A movement known frame by frame, as few straight pieces. */
export const pieces = (list: number[][]): Key<number[]>[] => {
  const keys: Key<number[]>[] = [[0, list[0], '=']];
  let from = 0;
  for (let f = 1; f < list.length; f++) {
    const start = list[from];
    const next = list[f + 1];
    const near = (values: number[], i: number) =>
      values.every((v, k) => Math.abs(start[k] + ((next[k] - start[k]) * i) / (f + 1 - from) - v) < 0.8);
    if (!next || f - from > 7 || !list.slice(from, f + 1).every(near)) {
      from = f;
      keys.push([f, list[f], '=']);
    }
  }
  return keys;
};

const DEGREE = Math.PI / 180;

export const turned = (x: number, y: number, angle: number): [number, number] => [
  x * Math.cos(angle * DEGREE) - y * Math.sin(angle * DEGREE),
  x * Math.sin(angle * DEGREE) + y * Math.cos(angle * DEGREE),
];

/** The same angle, written as close to another one as full turns allow. */
export const nearest = (angle: number, to: number): number => to + ((((angle - to) % 360) + 540) % 360) - 180;

/** Two bones that reach from a joint for a point: the world angles of both. */
export const reach = (
  [x, y]: number[],
  [tx, ty]: number[],
  upper: number,
  lower: number,
  bend: number,
): [upper: number, lower: number] => {
  const distance = Math.min(Math.hypot(tx - x, ty - y), upper + lower - 0.1);
  const way = Math.atan2(x - tx, ty - y) / DEGREE;
  const corner = (a: number, b: number, c: number) =>
    Math.acos(Math.max(-1, Math.min(1, (a * a + b * b - c * c) / (2 * a * b)))) / DEGREE;
  return [way + bend * corner(upper, distance, lower), way - bend * corner(lower, distance, upper)];
};
