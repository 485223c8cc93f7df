/** Projectiles, 160 x 80, that fly to the right. */

import { across, disc, down, light, line, place, shape, svg, times } from '../scenes/paint.ts';
import { gold, jade, lamp, night, paper, red } from '../scenes/palette.ts';
import { core, ember, frost, spirit, turned, violet } from './light.ts';

const flying = {
  arrow: () =>
    line('M-66 0H48', '#c89a4c', 5) +
    shape('M40 -10L74 0L40 10L48 0Z', down(core, '#8fa5a6')) +
    shape('M-70 -12l26 12l-26 12l10 -12ZM-56 -12l22 12l-22 12l8 -12Z', red) +
    line('M-78 -16h34M-78 16h24', paper, 2, 'opacity=".5"'),
  bolt: () =>
    light(10, 0, 70, violet, 0.6, 34) + shape('M-74 6L-20 -14L-24 -2L72 -6L18 16L22 4Z', across(violet, frost, core)),
  fireBall: () =>
    shape(
      'M-76 0Q-40 -8 -20 -26Q20 -40 44 -16Q60 0 44 16Q20 40 -20 26Q-40 8 -76 0Z',
      across('#c8432c/.2', '#d2502c', ember),
    ) +
    shape('M-40 0Q-14 -6 0 -18Q24 -24 38 -8Q44 0 38 8Q24 24 0 18Q-14 6 -40 0Z', across(ember, lamp)) +
    disc(24, 0, 11, core),
  fanBlade: () =>
    light(0, 0, 60, spirit, 0.4, 38) +
    place(
      -42,
      0,
      1,
      times(7, (i) =>
        turned(
          (i - 3) * 0.02,
          shape('M0 0Q44 -12 92 -6Q100 0 92 6Q44 12 0 0Z', across(jade, core), `stroke="${night}" stroke-opacity=".4"`),
        ),
      ),
    ) +
    disc(-42, 0, 7, gold),
  inkDrop: () =>
    shape('M-78 4Q-30 -6 0 -24Q34 -34 58 -12Q70 0 58 12Q34 32 0 22Q-30 12 -78 4Z', gold) +
    shape('M-70 4Q-28 -2 2 -19Q34 -28 54 -10Q64 0 54 10Q34 26 2 17Q-28 10 -70 4Z', night) +
    line('M-34 2Q8 -10 40 -8', '#44506e', 4, 'stroke-linecap="round"'),
  /** a ray, whose middle stretches from the hand to the enemy */
  beam1: () =>
    shape(
      'M-80 0Q-64 -30 -30 -30H30Q64 -30 80 0Q64 30 30 30H-30Q-64 30 -80 0Z',
      down(`${violet}/0`, `${violet}/.7`, `${violet}/0`),
    ) +
    shape(
      'M-78 0Q-60 -15 -30 -15H30Q60 -15 78 0Q60 15 30 15H-30Q-60 15 -78 0Z',
      down(`${frost}/.5`, core, `${frost}/.5`),
    ) +
    shape('M-74 0Q-56 -6 -30 -6H30Q56 -6 74 0Q56 6 30 6H-30Q-56 6 -74 0Z', core),
  petals: () =>
    light(0, 0, 74, '#f3a7b8', 0.6, 36) +
    times(7, (i) =>
      place(
        -56 + i * 19,
        10 * Math.sin(i * 2.1),
        0.7 + i * 0.07,
        turned(i * 0.31, shape('M0 -14Q11 -4 0 14Q-11 -4 0 -14Z', down('#fff1f4', '#e8839c'))),
      ),
    ),
  swordLight: () =>
    light(8, 0, 68, lamp, 0.5, 38) +
    shape('M-8 -38Q70 -30 74 0Q70 30 -8 38Q44 20 46 0Q44 -20 -8 -38Z', across(gold, core)) +
    line('M-66 -12H14M-74 8H6', paper, 3, 'opacity=".5" stroke-linecap="round"'),
};

export type ProjectileName = keyof typeof flying;

export const projectiles = Object.fromEntries(
  Object.entries(flying).map(([name, draw]) => [name, () => svg(160, 80, place(80, 40, 1, draw()))]),
) as Record<ProjectileName, () => string>;
