import {
  type Chance,
  disc,
  down,
  each,
  glow,
  light,
  line,
  mix,
  place,
  random,
  ring,
  type Seed,
  shape,
  times,
  veil,
} from './paint.ts';
import { gold, lamp, mist, paper } from './palette.ts';

/** Rings, lodge lines and linked stars of an old star chart. */
export const starChart = (x: number, y: number, r: number, seed: Seed, strength = 0.4): string => {
  const rnd = random(seed);
  const at = (angle: number, radius: number): [number, number] => [
    x + Math.cos(angle) * radius,
    y + Math.sin(angle) * radius,
  ];
  const point = (angle: number, radius: number) => at(angle, radius).join(' ');
  let turn = 0;
  const lodges = times(28, () => {
    turn += rnd(0.12, 0.33);
    return `M${point(turn, r * 0.3)}L${point(turn, r)}`;
  });
  const ticks = times(
    120,
    (i) => `M${point((i * Math.PI) / 60, r * 1.02)}L${point((i * Math.PI) / 60, r * (i % 5 ? 1.035 : 1.05))}`,
  );
  const figures = times(16, () => {
    let angle = rnd(0, 7);
    let radius = r * rnd(0.34, 0.94);
    const dots = Array.from({ length: Math.round(rnd(3, 7)) }, () => {
      angle += rnd(0.05, 0.16);
      radius += r * rnd(-0.07, 0.07);
      return at(angle, radius);
    });
    return (
      line(`M${dots.map((dot) => dot.join(' ')).join('L')}`, gold, 1.2) +
      each(dots, (dot) => disc(...dot, rnd(2, 4), paper))
    );
  });
  return veil(
    strength,
    each([0.3, 0.62, 1, 1.06], (k) => ring(x, y, r * k, gold, 1.2)) +
      ring(x + r * 0.1, y - r * 0.08, r * 0.64, gold, 1, 'stroke-dasharray="3 7"') +
      line(lodges, gold, 0.7, 'opacity=".5"') +
      line(ticks, gold) +
      figures,
  );
};

export const stars = (w: number, h: number, count: number, seed: Seed): string => {
  const rnd = random(seed);
  return times(count, () => disc(rnd(0, w), h * rnd() ** 1.4, rnd(0.6, 2.1), paper, `opacity="${rnd(0.25, 0.9)}"`));
};

/** A lucky cloud with curls, 300 wide at scale 1. */
export const cloud = (x: number, y: number, scale: number, colour: string, opacity = 1, flip = 1): string =>
  place(
    x,
    y,
    scale,
    veil(
      opacity,
      shape(
        'M-150 0Q-168 -4 -150 -14Q-128 -24 -102 -18Q-98 -52 -62 -50Q-48 -82 -12 -72Q12 -90 38 -64Q74 -70 76 -34Q100 -40 112 -20Q140 -24 156 -6Q156 0 144 0H60Q40 14 0 12H-60Q-84 12 -90 0Z',
        down(colour, `${colour}/.55`),
      ) +
        line(
          'M-74 -8q-16 -22 6 -30q22 -2 18 16q-8 12 -18 4M-24 -14q-22 -32 10 -42q30 0 24 24q-10 18 -24 6q-4 -10 6 -14M50 -10q-16 -20 4 -28q20 0 16 16q-8 10 -16 2',
          gold,
          2,
          'stroke-linecap="round" opacity=".6"',
        ),
    ),
    flip,
  );

// ---------- land ----------

/** One rounded rock sheet, standing on y. */
export const sheet = (x: number, y: number, w: number, h: number, lean: number): string =>
  `M${x - w} ${y}C${x - w * 0.74} ${y - h * 0.45} ${x - w * 0.5 + lean} ${y - h} ${x + lean} ${y - h}C${x + w * 0.46 + lean} ${y - h} ${x + w * 0.7} ${y - h * 0.5} ${x + w} ${y}`;

/** A mountain of overlapping paper sheets, tall ones behind, fading to `foot` at its base. */
export const mountain = (
  x: number,
  y: number,
  w: number,
  h: number,
  top: string,
  foot: string,
  rnd: Chance,
  sheets = 7,
): string =>
  times(sheets, (i, t) => {
    const side = i ? (i % 2 ? 1 : -1) * rnd(0.2, 0.75) * t ** 0.5 : 0;
    const sw = w * rnd(0.3, 0.42) * (1 - t * 0.3);
    const sh = h * (1 - t * 0.62) * rnd(0.9, 1.05);
    const lean = sw * rnd(-0.25, 0.25);
    const sx = x + side * w;
    const tone = mix(top, foot, t * 0.25);
    return (
      shape(
        sheet(sx, y, sw, sh, lean),
        down(tone, mix(tone, foot, 0.45), foot),
        `stroke="${mix(top, gold, 0.45)}" stroke-opacity=".35"`,
      ) + shape(sheet(sx, y, sw * 0.68, sh * 0.82, lean * 0.8), down(`${mist}/.13`, `${mist}/0`))
    );
  });

export const range = (y: number, w: number, h: number, step: number, top: string, foot: string, seed: Seed): string => {
  const rnd = random(seed);
  return times(Math.ceil(w / step) + 1, (i) =>
    mountain(i * step + rnd(-0.3, 0.3) * step, y, step * rnd(0.7, 1), h * rnd(0.45, 1), top, foot, rnd),
  );
};

/** Overlapping rows of round paper waves between two heights, growing darker. */
export const waves = (y: number, end: number, w: number, r: number, top: string, foot: string): string =>
  times(Math.ceil((end - y) / r / 0.72), (row, t) => {
    const size = r * (1 + t * 0.6);
    const count = Math.ceil(w / size / 2) + 1;
    const left = row % 2 ? -size : -size * 2;
    const from = y + row * r * 0.72;
    const colour = mix(top, foot, t);
    const arcs = (k: number) =>
      times(
        count + 1,
        (i) => `M${left + size * (2 * i + 1 - k)} ${from}a${size * k} ${size * k * 0.62} 0 0 1 ${size * 2 * k} 0`,
      );
    return (
      shape(
        `M${left} ${from}${times(count + 1, () => `a${size} ${size * 0.62} 0 0 1 ${size * 2} 0`)}v${r}H${left}Z`,
        colour,
      ) + line(arcs(1) + arcs(0.74) + arcs(0.48), mix(colour, mist, 0.35), 1.4, 'opacity=".7"')
    );
  });

export const ripples = (
  x: number,
  y: number,
  w: number,
  h: number,
  count: number,
  seed: Seed,
  colour: string = mist,
): string => {
  const rnd = random(seed);
  return line(
    times(count, () => {
      const d = rnd();
      return `M${x + rnd(0, w)} ${y + h * d}q${8 + 20 * d} ${-3 - 3 * d} ${20 + 50 * d} 0`;
    }),
    colour,
    1.6,
    'stroke-linecap="round" opacity=".35"',
  );
};

export const moon = (x: number, y: number, r: number, strength = 0.45): string =>
  light(x, y, r * 2.3, lamp, strength) +
  disc(x, y, r, glow('#f6e3b6', '#efd096', '#d2a562')) +
  ring(x, y, r + 7, gold, 1.2, 'opacity=".7"');
