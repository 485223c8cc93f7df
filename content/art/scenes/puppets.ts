/** Small silhouettes: people, boats, birds, lanterns. */
import { wood } from './masonry.ts';
import { across, box, disc, light, line, mix, oval, place, random, type Seed, shape, times } from './paint.ts';
import { gold, lamp, night } from './palette.ts';

export const strategist = (colour: string): string =>
  shape(
    'M-17 0C-23 -30 -17 -52 -11 -66Q0 -76 11 -66C17 -50 22 -26 30 0Q8 -7 -17 0ZM8 -64C30 -56 40 -32 62 -30C48 -16 38 -12 30 0ZM-8 -66q-18 12 -28 -2l5 -5q8 6 18 -4Z',
    colour,
  ) +
  disc(0, -79, 8, colour) +
  shape('M-8 -82l1 -19q8 -5 15 0l2 19ZM8 -94q14 2 18 16q-10 -8 -18 -8ZM-34 -70q-22 -4 -22 -30q20 2 27 24Z', colour) +
  line('M-4 -62q12 20 4 58M10 -60q12 28 14 54M-34 -72L-52 -96', gold, 0.9, 'opacity=".7"');

export const general = (colour: string): string =>
  shape('M-20 0l4 -34l-6 -28q8 -12 22 -12t22 12l-6 26l8 36h-14l-8 -26l-8 26ZM-20 -60q-34 20 -36 58l30 -6Z', colour) +
  disc(0, -82, 8.5, colour) +
  shape('M-10 -84q2 -16 10 -22q8 6 10 22Z', colour) +
  line('M-3 -100C-14 -134 -44 -134 -58 -112M3 -100C-4 -140 -30 -150 -50 -138', colour, 1.8) +
  line('M30 4V-128M14 -60L30 -56', colour, 3) +
  shape('M30 -152l5 24h-10ZM33 -126q16 4 14 -18q-6 8 -14 6Z', colour) +
  line('M-14 -58h28M-16 -44h30M-12 -34h24', gold, 0.9, 'opacity=".7"');

export const boat = (colour: string): string =>
  shape('M-60 -12Q-40 4 0 4T62 -16Q50 12 26 14H-30Q-50 10 -60 -12Z', colour) +
  shape('M-26 0V-18Q-24 -34 0 -34T28 -18V0Z', mix(colour, wood, 0.5)) +
  box(-14, -22, 28, 14, lamp) +
  line('M-5 -22v14M5 -22v14', colour, 2) +
  line('M50 -12V-40h8', colour, 2) +
  lantern(58, -38, 0.5) +
  light(0, 20, 80, lamp, 0.4, 10);

export const crane = (colour: string): string =>
  shape(
    'M-60 4Q-30 -6 -14 0Q-30 -34 -8 -52Q2 -30 8 -4Q30 -12 60 -10Q40 -2 14 8Q-10 14 -60 4ZM4 2Q30 -30 44 -30Q34 -8 16 8Z',
    colour,
  );

export const lantern = (x: number, y: number, s = 1, colour = '#d9573a'): string =>
  place(
    x,
    y,
    s,
    light(0, 14, 34, lamp, 0.5) +
      line('M0 -12V4M0 26v12', gold, 1.2) +
      oval(0, 14, 11, 11, across(mix(colour, night, 0.3), mix(colour, lamp, 0.55), mix(colour, night, 0.3))) +
      line('M0 3q-9 11 0 22M0 3q9 11 0 22', '#7c2a22', 0.8) +
      box(-5, 1, 10, 3, gold) +
      box(-5, 24, 10, 3, gold),
  );

export const lanterns = (x: number, low: number, count: number, gap: number, seed: Seed): string => {
  const rnd = random(seed);
  return times(count, (i) => {
    const drop = low + rnd(0, 130);
    return line(`M${x + i * gap} 0v${drop}`, gold, 1, 'opacity=".6"') + lantern(x + i * gap, drop + 10, rnd(0.8, 1.3));
  });
};
