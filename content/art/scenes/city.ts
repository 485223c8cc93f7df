import type { BuildingName } from './buildings.ts';
import { grass } from './ground.ts';
import { steps, timber } from './masonry.ts';
import { cloud, moon, range, starChart, stars, waves } from './nature.ts';
import {
  box,
  type Chance,
  down,
  each,
  glow,
  light,
  line,
  mix,
  oval,
  place,
  random,
  shape,
  svg,
  times,
} from './paint.ts';
import { dusk, gold, ink, mist, night } from './palette.ts';
import { branch, pine } from './plants.ts';
import { boat, lantern, lanterns } from './puppets.ts';

// Every street, wall and shore of the city follows one long wave.
const swell = 26;
const reach = 480;
export const rise = (x: number): number => {
  const u = x / reach;
  const part = u - Math.floor(u);
  return (Math.floor(u) % 2 ? 4 : -4) * swell * part * (1 - part);
};
export const bend = (y: number): string =>
  `M${-2 * reach} ${y}q${reach / 2} ${-swell * 2} ${reach} 0${times(7, () => `t${reach} 0`)}`;

/** Beyond its ends the middle layer goes on for so many pixels, which are seen when it is pulled too far. */
export const MARGIN = 80;

/**
 * Where buildings stand in the middle layer: their ground points. At the right end buttons cover what lies beyond 2170, so
 * the last ones keep to the left of that, and below 1166 lies what the player has to do.
 */
const sites: [building: BuildingName, x: number, y: number][] = [
  ['observatory', 190, 700],
  ['chapel', 590, 700],
  ['palace', 1060, 700],
  ['college', 1480, 700],
  ['tower', 1790, 700],
  ['altar', 2090, 700],
  ['barracks', 320, 990],
  ['smithy', 760, 990],
  ['guild', 1340, 990],
  ['treasury', 1740, 990],
  ['maze', 2100, 990],
  ['arena', 230, 1290],
  ['tavern', 690, 1290],
  ['market', 1400, 1290],
  ['post', 1810, 1290],
  ['harbour', 2150, 1340],
];

export const citySites = sites.map(([building, x, y]) => ({
  building,
  x: x + MARGIN,
  y: Math.round(y + rise(x)),
  scale: y < 800 ? 0.8 : y < 1100 ? 0.9 : 1,
}));

export const house = (x: number, y: number, s: number, rnd: Chance): string => {
  const w = s * rnd(30, 46);
  const h = s * rnd(22, 36);
  const colour = mix('#2c4a66', '#4a4a5e', rnd());
  return (
    oval(x, y, w * 1.5, 6 * s, glow(`${night}/.6`, `${night}/0`)) +
    box(x - w, y - h, w * 2, h + 2, down('#1c2740', '#2b3550')) +
    line(
      `M${x - w * 0.7} ${y - h * 0.45}h${w * 1.4}`,
      rnd() < 0.7 ? '#e3a75c' : '#3b4a66',
      h * 0.34,
      `stroke-dasharray="${s * 7} ${s * 9}" opacity=".85"`,
    ) +
    shape(
      `M${x - w * 1.35} ${y - h * 0.86}Q${x - w * 0.8} ${y - h} ${x - w * 0.6} ${y - h * 1.8}H${x + w * 0.6}Q${x + w * 0.8} ${y - h} ${x + w * 1.35} ${y - h * 0.86}Q${x} ${y - h * 0.7} ${x - w * 1.35} ${y - h * 0.86}Z`,
      down(mix(colour, mist, 0.3), mix(colour, night, 0.3)),
      `stroke="${gold}" stroke-opacity=".35"`,
    )
  );
};

// Stairs stand clear of houses and trees.
const avenues = [480, 1060, 1935];

/** One level of the city: a street, houses and trees behind it, and a wall with stairs down to the next level. */
const terrace = (y: number, depth: number, wall: number, stairs: number[], seed: string): string => {
  const rnd = random(seed);
  const size = 0.6 + (y - 600) / 900;
  const front = y + depth;
  const street = bend(y + depth * 0.66);
  return (
    shape(`${bend(y)}V${front + 60}H${-2 * reach}Z`, down('#3d5872', '#5f7787')) +
    line(
      times(70, () => {
        const x = rnd(0, 2400);
        return `M${x} ${y + rise(x) + rnd(0.2, 0.95) * depth}${grass(0.8)}`;
      }),
      '#9fb0a0',
      1.6,
      'stroke-linecap="round" opacity=".3"',
    ) +
    times(28, (i) => {
      const x = i * 88 + rnd(-30, 30);
      const at = y + rise(x) + rnd(6, 30);
      return avenues.some((a) => Math.abs(a - x) < 100)
        ? ''
        : rnd() < 0.72
          ? house(x, at, size, rnd)
          : pine(x, at, size * rnd(100, 150), '#28505a', seed + i);
    }) +
    line(street, '#a99f86', depth * 0.34, 'opacity=".3"') +
    line(street, '#c9b992', depth * 0.16, 'opacity=".25"') +
    line(bend(front + wall / 2), '#2d4059', wall) +
    line(
      bend(front + wall * 0.3) + bend(front + wall * 0.65),
      ink,
      wall * 0.3,
      'opacity=".35" stroke-dasharray="40 3"',
    ) +
    line(bend(front), '#7f929c', 4) +
    line(bend(front - 7), '#93a5af', 10, 'stroke-dasharray="3 13"') +
    line(bend(front - 11), '#93a5af', 2.5) +
    each(
      stairs,
      (x) =>
        steps(x, front + rise(x) + wall + 16, 150, wall + 18) +
        each(
          [-1, 1],
          (s) =>
            line(`M${x + s * 92} ${front + rise(x)}v-64h${-s * 16}`, timber, 4) +
            lantern(x + s * 76, front + rise(x) - 52, 0.8),
        ),
    )
  );
};

export const cityBack = (): string =>
  svg(
    1440,
    1760,
    box(0, 0, 1440, 1760, dusk) +
      box(0, 0, 1440, 760, down(night, ink, dusk, '#41628a', '#b39a70')) +
      stars(1440, 700, 200, 'city') +
      starChart(900, 420, 420, 'city', 0.4) +
      moon(900, 390, 92, 0.4) +
      range(660, 1440, 330, 200, '#4a6d8e', '#b5ab92', 'c1') +
      cloud(260, 470, 0.8, '#a9a994', 0.6) +
      cloud(1200, 540, 1, '#a9a994', 0.6, -1) +
      light(700, 640, 900, '#d9c49a', 0.5, 70) +
      range(740, 1440, 240, 240, '#2f527a', '#7f949c', 'c2'),
  );

/** Nothing of the middle layer rises above this height. */
export const MIDDLE_TOP = 480;

export const cityMiddle = (): string =>
  svg(
    2400 + 2 * MARGIN,
    1760 - MIDDLE_TOP,
    place(
      MARGIN,
      -MIDDLE_TOP,
      1,
      terrace(590, 150, 50, [1060, 1935], 'back') +
        terrace(790, 240, 56, [1060, 1935], 'mid') +
        terrace(1086, 250, 92, [480, 1060], 'front') +
        waves(1404, 1760, 2400 + MARGIN, 60, '#20415f', ink),
    ),
  );

// What moves past before or behind the streets stands far apart, so each piece is a picture of its own.

export const cityLanterns = (): string => svg(280, 460, lanterns(56, 240, 3, 84, 'a'));
export const cityLanternPair = (): string => svg(200, 440, lanterns(52, 230, 2, 90, 'c'));
export const cityBranch = (): string => svg(640, 480, branch(560, -20, 2.1, 170, 'b'));
export const cityBoat = (): string => svg(290, 130, place(142, 84, 1.7, boat('#1a2338')));
export const cityCloud = (): string => svg(340, 100, cloud(170, 84, 1, '#93a3b4', 0.55));
