/** Trees and branches. */
import { disc, down, line, mix, random, type Seed, shape, times } from './paint.ts';
import { mist } from './palette.ts';

export const pine = (x: number, y: number, h: number, colour: string, seed: Seed): string => {
  const rnd = random(seed);
  const lean = rnd(-0.2, 0.2) * h;
  return (
    line(
      `M${x} ${y}q${-lean} ${-h * 0.5} ${lean} ${-h}`,
      mix(colour, '#3a2420', 0.6),
      h * 0.045,
      'stroke-linecap="round"',
    ) +
    times(6, (i, t) => {
      const w = h * (0.14 + 0.2 * Math.sin(0.5 + t * 2.4));
      const px = x + lean * (1 - t) + (i % 2 ? 1 : -1) * w * 0.5 * rnd(0.4, 1);
      const py = y - h * (1.02 - t * 0.6);
      return shape(
        `M${px - w} ${py}q${w * 0.1} ${-w * 0.36} ${w * 0.5} ${-w * 0.3}q${w * 0.3} ${-w * 0.34} ${w * 0.8} ${-w * 0.06}q${w * 0.5} 0 ${w * 0.7} ${w * 0.36}q${-w} ${w * 0.16} ${-w * 2} 0Z`,
        down(mix(colour, mist, 0.35), colour),
      );
    })
  );
};

export const fir = (x: number, y: number, h: number, colour: string): string =>
  shape(
    `${times(4, (_i, t) => {
      const w = h * (0.11 + t * 0.14);
      const top = y - h * (1 - t * 0.6);
      return `M${x} ${top}Q${x + w * 0.3} ${top + h * 0.2} ${x + w} ${top + h * 0.3}Q${x} ${top + h * 0.36} ${x - w} ${top + h * 0.3}Q${x - w * 0.3} ${top + h * 0.2} ${x} ${top}Z`;
    })}M${x - h * 0.02} ${y}v${-h * 0.3}h${h * 0.04}v${h * 0.3}Z`,
    down(mix(colour, mist, 0.25), colour),
  );

export const bamboo = (x: number, y: number, h: number, colour: string, seed: Seed): string => {
  const rnd = random(seed);
  const lean = rnd(-0.06, 0.06) * h;
  const d = `M${x} ${y}q0 ${-h * 0.5} ${lean} ${-h}`;
  return (
    line(d, colour, h * 0.022, `stroke-dasharray="${h * 0.09} ${h * 0.006}"`) +
    shape(
      times(16, (i, t) => {
        const px = x + lean * (0.3 + t * 0.7);
        const py = y - h * (0.42 + t * 0.56);
        const s = (i % 2 ? 1 : -1) * h * rnd(0.06, 0.12);
        return `M${px} ${py}q${s * 0.7} ${-h * 0.02} ${s * 1.3} ${h * rnd(0.02, 0.07)}q${-s * 0.8} ${h * 0.002} ${-s * 1.3} ${-h * 0.03}`;
      }),
      mix(colour, mist, 0.12),
    )
  );
};

/** A plum branch that forks three times, with blossoms at its tips. */
export const branch = (
  x: number,
  y: number,
  angle: number,
  length: number,
  seed: Seed,
  blossom = '#d98a7a',
): string => {
  const rnd = random(seed);
  let flowers = '';
  const grow = (x: number, y: number, angle: number, length: number, depth: number): string => {
    const x2 = x + Math.cos(angle) * length;
    const y2 = y + Math.sin(angle) * length;
    const bow = rnd(-0.2, 0.2) * length;
    if (depth < 2)
      flowers += times(3, () =>
        disc(x2 + rnd(-14, 14), y2 + rnd(-12, 12), rnd(2.5, 6), blossom, `opacity="${rnd(0.5, 1)}"`),
      );
    return (
      line(
        `M${x} ${y}Q${(x + x2) / 2 + bow} ${(y + y2) / 2 - bow} ${x2} ${y2}`,
        '#1a1826',
        2 + depth * depth * 1.4,
        'stroke-linecap="round"',
      ) +
      (depth
        ? grow(x2, y2, angle + rnd(-0.35, 0.1), length * rnd(0.65, 0.85), depth - 1) +
          grow(x2, y2, angle + rnd(0.4, 0.9) * (rnd() < 0.5 ? -1 : 1), length * rnd(0.45, 0.7), depth - 1)
        : '')
    );
  };
  return grow(x, y, angle, length, 3) + flowers;
};
