/** Timelines: values that are known at some frames and run from one to the next. */
import { type Ease, eases } from '../ease.ts';
import type { KeyJson } from './format.ts';

export class Track {
  /** the values at the moment that `seek` looked for */
  readonly values: Float64Array;

  constructor(
    private readonly keys: readonly Key[],
    /** for each whole frame the key that rules it */
    private readonly ruling: Uint16Array,
  ) {
    this.values = Float64Array.from(keys[0].values);
  }

  seek(frame: number): Float64Array {
    const { values, ruling } = this;
    const at = frame < ruling.length ? ruling[frame | 0] : ruling[ruling.length - 1];
    const key = this.keys[at];
    const from = key.values;
    if (!key.ease) {
      for (let i = 0; i < values.length; i++) values[i] = from[i];
      return values;
    }
    const way = key.ease((frame - key.start) / key.duration);
    const to = this.keys[at + 1].values;
    for (let i = 0; i < values.length; i++) values[i] = from[i] + (to[i] - from[i]) * way;
    return values;
  }
}

interface Key {
  start: number;
  duration: number;
  /** leads to the next key; without one the values stay */
  ease: Ease | undefined;
  values: Float64Array;
}

/** Makes a track of a timeline's keys; undefined when it has none. */
export function trackOf<K extends KeyJson>(
  frames: K[] | undefined,
  read: (key: K, before: ArrayLike<number> | undefined) => number[],
): Track | undefined {
  if (!frames?.length) return undefined;
  const keys: Key[] = [];
  const ruling: number[] = [];
  let start = 0;
  for (const [i, frame] of frames.entries()) {
    const isLast = i === frames.length - 1;
    const { duration = 1 } = frame;
    const ease = isLast || !duration ? undefined : easeOf(frame);
    keys.push({ start, duration, ease, values: Float64Array.from(read(frame, keys.at(-1)?.values)) });
    for (let f = 0; f < (isLast ? 1 : duration); f++) ruling.push(i);
    start += duration;
  }
  return new Track(keys, Uint16Array.from(ruling));
}

function easeOf({ curve, tweenEasing }: KeyJson): Ease | undefined {
  if (curve) return curveOf(curve);
  return typeof tweenEasing === 'number' ? bend(tweenEasing) : undefined;
}

/** 0 runs evenly, -1 gathers speed, 1 brakes, 2 does both; numbers in between are weaker. */
function bend(easing: number): Ease {
  if (!easing) return linear;
  const full = eases.get(easing < 0 ? 'quadIn' : easing <= 1 ? 'quadOut' : 'sineInOut') as Ease;
  const share = easing < 0 ? -easing : easing <= 1 ? easing : easing - 1;
  return (t) => t + (full(t) - t) * share;
}

const linear = eases.get('linear') as Ease;
const STEPS = 32;
/** Thousands of keys share a handful of curves. */
const curves = new Map<string, Ease>();

function curveOf(points: number[]): Ease {
  const name = points.join();
  const curve = curves.get(name) ?? sampled(points);
  curves.set(name, curve);
  return curve;
}

/** The height of the curve over even steps; in between the line is straight. */
function sampled(points: number[]): Ease {
  const path = [0, 0, ...points, 1, 1];
  const heights = Float64Array.from({ length: STEPS + 2 }, (_, i) => heightAt(path, Math.min(i / STEPS, 1)));
  return (t) => {
    const i = Math.floor(t * STEPS);
    return heights[i] + (heights[i + 1] - heights[i]) * (t * STEPS - i);
  };
}

function heightAt(path: number[], x: number): number {
  let piece = 0;
  while (path[piece + 6] < x) piece += 6;
  const along = (axis: number, t: number) => {
    const [a, b, c, d] = [0, 2, 4, 6].map((i) => path[piece + i + axis]);
    return (1 - t) ** 3 * a + 3 * (1 - t) ** 2 * t * b + 3 * (1 - t) * t * t * c + t ** 3 * d;
  };
  let low = 0;
  let high = 1;
  for (let i = 0; i < 20; i++) {
    const middle = (low + high) / 2;
    if (along(0, middle) < x) low = middle;
    else high = middle;
  }
  return along(1, high);
}
