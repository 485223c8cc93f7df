/** Backgrounds of the login and loading screens, 800 x 1760. */
import { cloud, moon, mountain, range, sheet, starChart, stars, waves } from './nature.ts';
import {
  across,
  box,
  down,
  each,
  glow,
  lie,
  light,
  line,
  mix,
  oval,
  place,
  random,
  rotate,
  type Seed,
  shape,
  svg,
  times,
} from './paint.ts';
import { azure, dusk, gold, ink, mist, night } from './palette.ts';
import { branch, pine } from './plants.ts';
import { boat, crane, general, lanterns, strategist } from './puppets.ts';

/** A dark near rock with a paler sheet inside. */
const rock = (x: number, y: number, w: number, h: number, lean = 0, colour = '#16294a'): string =>
  shape(sheet(x, y, w, h, lean), down(mix(colour, azure, 0.5), colour, night), `stroke="${gold}" stroke-opacity=".3"`) +
  shape(sheet(x, y, w * 0.66, h * 0.8, lean), down(`${mist}/.12`, `${mist}/0`));

/** Rocks stepping down from the picture's edge; turn them with place(..., -1). */
export const shore = (h: number, seed: Seed): string => {
  const rnd = random(seed);
  return times(5, (i, t) => rock(i * 50, 0, rnd(90, 130) - i * 6, h * (1 - t * 0.78), rnd(-10, 10)));
};

/** Broken strips of light on water below a bright thing. */
const glitter = (x: number, y: number, w: number, h: number, colour: string, seed: Seed): string => {
  const rnd = random(seed);
  return times(34, (_i, t) => {
    const half = w * (0.2 + 0.3 * Math.sin(2.4 - t * 2)) * rnd(0.12, 0.7);
    return line(
      `M${x + rnd(-0.3, 0.3) * w - half} ${y + h * t ** 1.3}q${half} ${1 + t * 3} ${half * 2} 0`,
      colour,
      1.4 + t * 2.4,
      `stroke-linecap="round" opacity="${0.6 - t * 0.5}"`,
    );
  });
};

const skyAndMoon = (seed: string, y: number, r: number): string =>
  box(0, 0, 800, 1760, down(night, ink, dusk, azure, '#9a9078', azure, ink, night)) +
  stars(800, 900, 150, seed) +
  starChart(400, y, 470, seed, 0.45) +
  moon(400, y, r);

export const loginBackground = (): string =>
  svg(
    800,
    1760,
    skyAndMoon('login', 830, 185) +
      each(
        [
          [262, 740, 0.5],
          [344, 690, 0.36],
          [210, 800, 0.3],
        ],
        ([x, y, s]) => place(x, y, s, crane('#f8efd8')),
      ) +
      range(1150, 800, 250, 190, '#46698c', '#b0ab94', 'far') +
      cloud(230, 960, 0.8, '#c9b58c', 0.8) +
      light(400, 1150, 560, '#d9c49a', 0.6, 60) +
      range(1200, 800, 150, 240, '#2b4d74', '#8a9c9e', 'mid') +
      cloud(120, 1120, 0.9, '#a9ab98', 0.7, -1) +
      light(300, 1200, 560, '#c9bfa0', 0.6, 40) +
      box(0, 1190, 800, 570, down('#8a9896', '#3c5f80', '#1d3557', ink, night)) +
      glitter(360, 1198, 340, 120, '#f3d79b', 'moon') +
      place(250, 1262, 0.9, boat('#1b1a2a')) +
      place(524, 1004, 1.05, strategist('#10182c')) +
      place(600, 1002, 1.1, general('#10182c')) +
      rock(770, 1400, 160, 330) +
      rock(584, 1400, 210, 420, -8) +
      place(680, 1400, 0.9, shore(330, 'right')) +
      place(510, 1400, 0.9, shore(290, 'left'), -1) +
      pine(30, 1310, 240, '#1d434e', 3) +
      place(-50, 1400, 0.8, shore(260, 'near')) +
      waves(1320, 1760, 800, 50, '#23436a', night) +
      branch(830, 230, 2.75, 90, 'login') +
      lanterns(46, 420, 2, 60, 'login'),
  );

const brush = (): string =>
  line('M0 0H190', '#8d5a40', 13, 'stroke-linecap="round"') +
  line('M4 -3H186', '#d9a06c', 2) +
  line('M0 0h14M176 0h12', gold, 14) +
  shape('M0 -9Q-34 -16 -64 2Q-34 12 0 9Z', across('#0c1020', '#5a4a44'));

export const loadingBackground = (): string => {
  const pool = (r: number, fill: string, more = '') => oval(400, 1000, r, r * 0.46, fill, more);
  const rnd = random('peaks');
  const peaks = [
    [400, 930, 300],
    [470, 935, 220],
    [330, 935, 250],
    [540, 950, 170],
    [260, 950, 190],
    [610, 980, 150],
    [190, 980, 130],
  ];
  return svg(
    800,
    1760,
    skyAndMoon('loading', 620, 150) +
      box(0, 960, 800, 800, down('#2a3c55/0', '#1a2740', ink, night, night)) +
      shape('M120 1010H680L800 1400H0Z', down('#a08a62', '#7d6b50', '#4a4444')) +
      lie(400, 1276, 0.4, starChart(0, 0, 290, 'scroll', 0.3)) +
      line('M-6 1404H806', '#5a3a30', 20, 'stroke-linecap="round"') +
      line('M-6 1399H806', '#a8704c', 3) +
      oval(400, 1130, 410, 130, glow(`${night}/.9`, `${night}/.7`, `${night}/0`)) +
      shape('M30 1000V1066A370 172 0 0 0 770 1066V1000Z', across('#141c2c', '#3d4a5c', '#1a2435')) +
      line('M36 1040A366 172 0 0 0 764 1040', gold, 9, 'stroke-dasharray="2 12" opacity=".35"') +
      pool(370, down('#5a6a7c', '#2a3648'), `stroke="${gold}" stroke-opacity=".6" stroke-width="2"`) +
      pool(318, down('#0c1426', '#1d3a5e')) +
      lie(400, 1000, 0.46, starChart(0, 0, 300, 'pool', 0.5)) +
      each(peaks, ([x, y, h]) => mountain(x, y, 74, h, '#3f668c', '#16294a', rnd)) +
      each(
        [
          [190, 988, 0.42],
          [330, 950, 0.42],
          [480, 948, 0.4],
          [612, 988, 0.44],
        ],
        ([x, y, s], i) => cloud(x, y, s, '#7f98a4', 0.8, i % 2 ? -1 : 1),
      ) +
      glitter(400, 1010, 200, 80, '#c9b58c', 'pool') +
      place(470, 1076, 0.9, boat('#10182c')) +
      place(560, 1322, 1, rotate(-14, brush())) +
      lanterns(60, 260, 2, 80, 'a') +
      lanterns(670, 260, 2, 70, 'b'),
  );
};
