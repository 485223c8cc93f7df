/** Tiles for board maps: a face 160 wide, with 16 of paper edge below. */
import { buildings } from './buildings.ts';
import { house } from './city.ts';
import { grass } from './ground.ts';
import { cloud, mountain } from './nature.ts';
import { box, disc, down, each, light, line, mix, oval, place, random, shape, svg } from './paint.ts';
import { gold, ink, lamp, night, paper } from './palette.ts';
import { fir, pine } from './plants.ts';
import { gatehouse, tent } from './props.ts';

export const tiles = {
  plain: ['#6f8470', () => line(`M-40 6${grass(1)}M26 -14${grass(1)}M10 30${grass(1)}`, '#a9b48c', 2)],
  forest: [
    '#4a7064',
    () =>
      each(
        [
          [-34, 6],
          [30, 0],
          [-4, 30],
        ],
        ([x, y], i) => pine(x, y, 62, '#24504e', i),
      ),
  ],
  hill: ['#77806a', () => mountain(0, 36, 60, 50, '#48675f', '#77806a', random('hill'), 5)],
  mountain: ['#66768a', () => mountain(0, 42, 66, 92, '#3a5f86', '#66768a', random('peak'))],
  water: [
    '#32607e',
    () =>
      line(
        'M-50 -20q12 -10 24 0t24 0M-10 6q12 -10 24 0t24 0M-44 32q12 -10 24 0t24 0',
        '#8fb4c0',
        3,
        'stroke-linecap="round"',
      ),
  ],
  desert: [
    '#a58a62',
    () => line('M-52 -10q30 -18 60 0t44 0M-40 24q26 -16 50 0t36 0', '#d0b482', 3, 'stroke-linecap="round"'),
  ],
  snow: ['#9fb4c0', () => fir(-24, 20, 56, '#5d8299') + fir(22, 32, 68, '#4f748c')],
  village: [
    '#7a8270',
    () => {
      const rnd = random('village');
      return house(-24, 8, 0.7, rnd) + house(28, 16, 0.8, rnd) + house(-8, 40, 0.8, rnd);
    },
  ],
  camp: ['#77705f', () => tent(-6, 34, 0.8)],
  fort: ['#747a80', () => gatehouse(0, 40, 0.42)],
  shrine: ['#6a7488', () => place(0, 40, 0.3, buildings.chapel())],
  treasure: [
    '#8a7c5e',
    () =>
      box(-28, -2, 56, 34, down('#8d5a40', '#4a3030'), 'rx="3"') +
      shape('M-30 0q0 -26 30 -26t30 26Z', down('#b5784e', '#7a4a38')) +
      line('M-30 0h60M-16 -22v54M16 -22v54', gold, 4) +
      disc(0, 4, 7, lamp) +
      light(0, 0, 50),
  ],
  portal: [
    '#55527c',
    () =>
      light(0, 4, 60, '#9a86d8', 0.7) +
      each([40, 28, 16], (r) => oval(0, 6, r, r * 0.6, 'none', 'stroke="#d5c8ff" stroke-width="3"')),
  ],
  fog: ['#3a4a60', () => cloud(0, 24, 0.4, '#8fa0ae', 0.9) + cloud(10, -8, 0.28, '#8fa0ae', 0.7, -1)],
} satisfies Record<string, [colour: string, picture: () => string]>;

/** `form` is 'hex' (step 160 across, 138 down) or 'square' (step 160 both ways). */
export const tile = (name: keyof typeof tiles, form: 'hex' | 'square' = 'hex'): string => {
  const [colour, picture] = tiles[name];
  const hex = form === 'hex';
  const h = hex ? 184 : 160;
  const face = hex
    ? 'M80 2L158 47V137L80 182L2 137V47Z'
    : 'M10 2H150Q158 2 158 10V150Q158 158 150 158H10Q2 158 2 150V10Q2 2 10 2Z';
  return svg(
    160,
    h + 16,
    shape(face, mix(colour, night, 0.6), `transform="translate(0 14)"`) +
      shape(
        face,
        down(mix(colour, paper, 0.12), mix(colour, ink, 0.15)),
        `stroke="${mix(colour, paper, 0.45)}" stroke-width="2"`,
      ) +
      place(80, h / 2, 1, picture()),
  );
};
