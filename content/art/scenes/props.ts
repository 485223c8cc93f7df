/** What stands on battlefields. */
import { door, flag, hall, rail, roof, timber } from './masonry.ts';
import { sheet } from './nature.ts';
import { across, down, light, line, mix, place, random, type Seed, shape, times } from './paint.ts';
import { gold, ink, lamp, mist, night } from './palette.ts';

export const tent = (x: number, y: number, s: number, colour = '#8d7a5a'): string =>
  place(
    x,
    y,
    s,
    shape('M-70 0L-8 -92H8L70 0Z', across(mix(colour, night, 0.35), colour, mix(colour, night, 0.5))) +
      shape('M-16 0L0 -80L16 0Z', down('#3a2a2c', lamp)) +
      line('M-70 0L-8 -92M8 -92L70 0', gold, 1.5, 'opacity=".5"') +
      flag(0, -90, 34),
  );

export const brazier = (x: number, y: number, s: number): string =>
  place(
    x,
    y,
    s,
    light(0, -62, 110, '#ffab52', 0.5) +
      line('M-14 0L0 -44L14 0M0 -44V0', timber, 5) +
      shape('M-20 -54h40l-8 16h-24Z', '#4a3a38') +
      shape(
        'M-15 -54q-6 -22 8 -30q-2 12 6 8q0 -16 8 -24q-2 18 8 26q6 12 -4 20Z',
        down('#ffe6a4', '#ff9a3c', '#d2502c'),
      ),
  );

export const rocks = (x: number, y: number, s: number, colour: string, seed: Seed): string => {
  const rnd = random(seed);
  return times(4, (_i) =>
    shape(
      sheet(x + rnd(-40, 40) * s, y, rnd(24, 44) * s, rnd(24, 70) * s, 0),
      down(mix(colour, mist, 0.4), mix(colour, night, 0.4)),
    ),
  );
};

export const reeds = (x: number, y: number, h: number, count: number, colour: string, seed: Seed): string => {
  const rnd = random(seed);
  return line(
    times(count, () => {
      const lean = rnd(-0.22, 0.22) * h;
      return `M${x + rnd(-50, 50)} ${y}q0 ${-h * 0.6} ${lean} ${-h * rnd(0.6, 1)}`;
    }),
    colour,
    3.5,
    'stroke-linecap="round"',
  );
};

export const lily = (x: number, y: number, s: number): string =>
  place(
    x,
    y,
    s,
    line('M0 0Q4 -30 0 -60', '#3f5a5e', 3) +
      line(
        times(
          9,
          (_i, t) =>
            `M0 -58q${(t - 0.5) * 50} ${-34 + Math.abs(t - 0.5) * 30} ${(t - 0.5) * 76} ${-8 + Math.abs(t - 0.5) * 20}`,
        ),
        '#b5485a',
        3,
        'stroke-linecap="round"',
      ),
  );

export const gatehouse = (x: number, y: number, s: number): string =>
  place(
    x,
    y,
    s,
    shape('M-150 0L-136 -120H136L150 0Z', across('#33445a', '#6c7d8b', '#33445a')) +
      line('M-147 -30H147M-144 -60H144M-140 -90H140', ink, 1.5, 'opacity=".5"') +
      door(0, 0, 60, 84, '#1a1826') +
      rail(0, -120, 280) +
      hall(0, -120, 190, 50, 5) +
      roof(0, -164, 80, 130, 44) +
      hall(0, -202, 120, 26, 5) +
      roof(0, -224, 46, 92, 44),
  );
