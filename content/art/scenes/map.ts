/** The map of the provinces, 1600 x 1600. */
import { mountain, ripples, starChart } from './nature.ts';
import { box, each, flow, glow, line, mix, oval, random, shape, svg } from './paint.ts';
import { ink, lamp, night, paper, red } from './palette.ts';

const corners: Record<string, number[]> = {
  a: [150, 330],
  b: [330, 230],
  c: [560, 260],
  d: [800, 190],
  e: [1080, 130],
  f: [1390, 170],
  g: [1450, 300],
  h: [1300, 330],
  i: [1120, 350],
  j: [1090, 450],
  k: [1230, 430],
  l: [1420, 460],
  m: [1290, 600],
  n: [1330, 760],
  o: [1280, 890],
  p: [1400, 1050],
  q: [1320, 1230],
  r: [1110, 1350],
  s: [960, 1450],
  t: [700, 1500],
  u: [480, 1460],
  v: [410, 1320],
  w: [220, 1210],
  x: [160, 970],
  y: [230, 770],
  z: [120, 560],
  A: [600, 420],
  B: [590, 590],
  C: [550, 740],
  D: [830, 370],
  E: [810, 560],
  F: [1040, 570],
  G: [1090, 650],
  H: [830, 710],
  I: [1050, 750],
  J: [1080, 890],
  K: [940, 930],
  L: [790, 820],
  M: [640, 830],
  N: [650, 1050],
  O: [620, 1250],
  P: [930, 1100],
  Q: [920, 1300],
};

const outlines: Record<string, [name: string, corners: string, colour: string]> = {
  liang: ['凉州', 'abcABCyz', '#a8895c'],
  bing: ['并州', 'cdDEBA', '#8f8a68'],
  you: ['幽州', 'defghiD', '#7f8a80'],
  ji: ['冀州', 'DijFE', '#a3946a'],
  qing: ['青州', 'jklmGF', '#7c9084'],
  yan: ['兖州', 'EFGIH', '#b09a6c'],
  xu: ['徐州', 'GmnoJI', '#8b9274'],
  yu: ['豫州', 'HIJKL', '#a58a62'],
  si: ['司隶', 'BEHLMC', '#b8925c'],
  yi: ['益州', 'yCMNOvwx', '#7f8f70'],
  jing: ['荆州', 'MLKPQON', '#96906a'],
  yang: ['扬州', 'KJopqrQP', '#789088'],
  jiao: ['交州', 'OQrstuv', '#6f8c78'],
};

/** Places for markers on the map. */
export const provinces = Object.entries(outlines).map(([id, [name, loop]]) => {
  const mean = (axis: number) => Math.round([...loop].reduce((sum, c) => sum + corners[c][axis], 0) / loop.length);
  return { id, name, x: mean(0), y: mean(1) };
});

// Neighbours share the same uneven line, since chance is seeded by the two corners.
const frontier = (from: string, to: string): number[][] => {
  const [a, b] = [from, to].sort();
  const rnd = random(a + b);
  const split = (p: number[], q: number[], depth: number): number[][] => {
    if (!depth) return [p];
    const sway = rnd(-0.2, 0.2);
    const m = [(p[0] + q[0]) / 2 + (q[1] - p[1]) * sway, (p[1] + q[1]) / 2 - (q[0] - p[0]) * sway];
    return [...split(p, m, depth - 1), ...split(m, q, depth - 1)];
  };
  const points = [...split(corners[a], corners[b], 4), corners[b]];
  return a === from ? points.slice(0, -1) : points.reverse().slice(0, -1);
};
const territory = (loop: string): string =>
  `M${[...loop]
    .flatMap((c, i) => frontier(c, loop[(i + 1) % loop.length]))
    .map((p) => p.map(Math.round))
    .join('L')}Z`;

export const worldMap = (): string => {
  const rnd = random('map');
  const land = Object.values(outlines).map(([, loop, colour]) => [territory(loop), colour]);
  const all = each(land, ([d]) => d);
  const rivers = [
    [
      [240, 640],
      [360, 540],
      [480, 520],
      [570, 410],
      [650, 300],
      [770, 330],
      [730, 480],
      [740, 620],
      [880, 620],
      [990, 560],
      [1060, 470],
      [1130, 410],
    ],
    [
      [300, 830],
      [340, 980],
      [480, 1020],
      [640, 990],
      [780, 1040],
      [900, 960],
      [1060, 990],
      [1180, 930],
      [1290, 900],
    ],
    [
      [850, 780],
      [960, 850],
      [1120, 790],
      [1200, 810],
      [1335, 770],
    ],
    [
      [540, 1370],
      [680, 1330],
      [800, 1400],
      [880, 1400],
      [960, 1446],
    ],
  ];
  const ridges = [
    [230, 830],
    [260, 930],
    [240, 1040],
    [300, 1140],
    [520, 800],
    [590, 780],
    [690, 800],
    [800, 450],
    [790, 520],
    [700, 1230],
    [800, 1270],
    [980, 1180],
    [1180, 1150],
    [1050, 1240],
    [260, 420],
    [380, 330],
    [480, 380],
    [640, 300],
    [900, 270],
    [1250, 230],
    [1190, 520],
    [520, 1210],
    [440, 1140],
  ];
  return svg(
    1600,
    1600,
    box(0, 0, 1600, 1600, glow('#24476b', '#16294a', night)) +
      starChart(800, 800, 740, 'map', 0.35) +
      ripples(40, 60, 1500, 1480, 160, 'sea') +
      shape(all, night, `stroke="${night}" stroke-width="34" stroke-linejoin="round" opacity=".3"`) +
      shape(all, '#5d4b3a', 'stroke="#5d4b3a" stroke-width="8" transform="translate(0 12)"') +
      each(land, ([d, colour]) =>
        shape(
          d,
          glow(mix(colour, paper, 0.2), mix(colour, ink, 0.12)),
          `stroke="#4a3a34" stroke-width="3" stroke-dasharray="12 7" stroke-linejoin="round"`,
        ),
      ) +
      shape(all, 'none', `stroke="${paper}" stroke-width="1" opacity=".3"`) +
      each(
        rivers.map(flow),
        (d) => line(d, '#3f5f78', 11, 'stroke-linecap="round"') + line(d, '#7fa0ae', 6, 'stroke-linecap="round"'),
      ) +
      each(ridges, ([x, y]) => mountain(x, y, rnd(36, 50), rnd(44, 70), '#4f6f78', '#93865f', rnd, 4)) +
      line('M430 262L560 280L800 214L1080 156L1330 176', '#5d4b3a', 12, 'stroke-dasharray="10 6"') +
      line('M430 268L560 286L800 220L1080 162L1330 182', '#c9b48a', 5) +
      each(
        provinces,
        ({ x, y }) =>
          oval(x, y, 46, 20, glow(`${lamp}/.8`, `${lamp}/.2`, `${lamp}/0`)) +
          oval(x, y, 30, 13, '#3a3434') +
          oval(x, y - 4, 30, 13, '#d9c08a', `stroke="${red}" stroke-width="2"`),
      ),
  );
};
