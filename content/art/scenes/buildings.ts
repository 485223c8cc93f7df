/** The buildings of the main city, 400 x 400, standing on (200, 370). */
import {
  base,
  both,
  brick,
  door,
  flag,
  hall,
  plaster,
  rail,
  roof,
  smoke,
  sphere,
  steps,
  timber,
  wood,
} from './masonry.ts';
import { mountain } from './nature.ts';
import {
  across,
  box,
  disc,
  down,
  each,
  glow,
  light,
  line,
  mix,
  oval,
  place,
  random,
  ring,
  rotate,
  shape,
  svg,
  times,
} from './paint.ts';
import { azure, gold, ink, jade, lamp, mist, night, paper, red } from './palette.ts';
import { lantern } from './puppets.ts';

export const buildings = {
  palace: () =>
    both((s) => hall(s * 138, -30, 74, 44, 3) + roof(s * 138, -70, 22, 54, 38)) +
    base(0, 0, 372, 18) +
    rail(0, -18, 366) +
    base(0, -18, 300, 16) +
    rail(0, -34, 294) +
    hall(0, -34, 220, 74, 7) +
    roof(0, -102, 96, 150, 60, '#8a6a3a') +
    hall(0, -150, 150, 38, 5) +
    roof(0, -182, 62, 116, 74, '#8a6a3a') +
    steps(0, 0, 96, 34),

  barracks: () =>
    shape('M-74 -20L0 -170L74 -20Z', across('#7d6847', '#bb9d68', '#65523b')) +
    line('M0 -170L-26 -20M0 -170L26 -20', timber, 1.5, 'opacity=".5"') +
    flag(0, -166, 76) +
    both(
      (s) =>
        line(
          `M${s * 128 - 24} 0L${s * 128 - 16} -160M${s * 128 + 24} 0L${s * 128 + 16} -160M${s * 128 - 22} -50L${s * 128 + 17} -140M${s * 128 + 22} -50L${s * 128 - 17} -140`,
          wood,
          7,
        ) +
        base(s * 128, -150, 58, 8, wood) +
        hall(s * 128, -158, 42, 34, 1) +
        roof(s * 128, -188, 12, 46, 36, '#5a4a48'),
    ) +
    line('M-172 -28H172', wood, 60, 'stroke-dasharray="11 2"') +
    line('M-172 -46H172M-172 -16H172', timber, 4) +
    line('M-170 -60H170', '#8a674e', 9, 'stroke-dasharray="5 8"') +
    hall(0, 0, 80, 76, 1) +
    roof(0, -70, 40, 66, 30, '#5a4a48') +
    both((s) => disc(s * 68, -30, 17, red) + ring(s * 68, -30, 17, gold, 2) + disc(s * 68, -30, 4, gold)),

  altar: () => {
    const dipper = [
      [-58, -262],
      [-30, -278],
      [-4, -268],
      [16, -248],
      [10, -222],
      [44, -212],
      [56, -240],
    ];
    return (
      each(
        [
          [178, 30],
          [138, 26],
          [98, 24],
        ],
        ([r, h], i) => {
          const y = -[0, 30, 56][i];
          return (
            shape(
              `M${-r} ${y - h}V${y - 14}A${r} 22 0 0 0 ${r} ${y - 14}V${y - h}Z`,
              across('#40536a', '#8799a5', '#40536a'),
            ) +
            oval(0, y - h, r, 22, down('#9fb0b6', '#6f8595')) +
            oval(0, y - h, r * 0.92, 19, 'none', `stroke="${gold}" stroke-dasharray="2 6" stroke-width="3"`)
          );
        },
      ) +
      steps(0, 12, 64, 92) +
      oval(0, -82, 70, 14, glow('#fff3cf', lamp, `${lamp}/0`)) +
      both(
        (s) =>
          box(s * 150 - 6, -156, 12, 126, across('#8f9fa6', '#56697b')) +
          oval(s * 150, -140, 16, 5, paper) +
          disc(s * 150, -164, 9, lamp) +
          light(s * 150, -164, 30),
      ) +
      light(0, -240, 150, '#9ac4e8', 0.5) +
      disc(0, -240, 92, glow('#3d5f94', '#1d3257', ink)) +
      ring(0, -240, 92, gold, 7) +
      ring(0, -240, 80, gold, 1.5) +
      line('M-30 -152L-44 -92M30 -152L44 -92', gold, 9) +
      line(`M${dipper.join('L')}`, lamp, 2.5) +
      each(dipper, ([x, y]) => disc(x, y, 5, '#fff3cf'))
    );
  },

  tavern: () =>
    base(0, 0, 300, 12) +
    hall(-14, -12, 236, 72, 5, '#5a3a2c') +
    roof(-14, -80, 96, 146, 40, jade) +
    hall(-30, -116, 170, 54, 5, '#5a3a2c') +
    rail(-30, -114, 190, '#b98a5a') +
    roof(-30, -166, 58, 118, 58, jade) +
    hall(-40, -220, 60, 30, 3, '#5a3a2c') +
    roof(-40, -246, 14, 52, 40, jade) +
    line('M142 0V-236H104', timber, 5) +
    shape('M108 -232h32v92l-16 -14l-16 14Z', down('#c8573c', '#8d3428')) +
    ring(124, -196, 10, paper, 3) +
    each([-124, -70, 42, 96], (x) => lantern(x, -70, 0.8)) +
    each([-104, 44], (x) => lantern(x, -152, 0.7)) +
    each(
      [
        [150, 15],
        [174, 12],
        [162, 10],
      ],
      ([x, r], i) =>
        oval(x, -r - (i > 1 ? 22 : 0), r, r * 1.1, across('#4a3330', '#9a6a4a', '#4a3330')) +
        oval(x, -r * 2 - (i > 1 ? 22 : 0), r * 0.5, 3, red),
    ),

  arena: () =>
    times(7, (i, t) =>
      flag(-150 + 300 * t, -122 - Math.sin(t * 3.14) * 34, 92, i % 2 ? red : azure, t < 0.5 ? -1 : 1),
    ) +
    oval(0, -114, 176, 52, across('#4b5a6c', '#7d8d99', '#4b5a6c')) +
    oval(0, -106, 154, 40, down(ink, '#75664c')) +
    oval(0, -96, 120, 27, '#b59765') +
    oval(0, -96, 60, 13, 'none', `stroke="${red}" stroke-width="4"`) +
    both((s) =>
      place(
        0,
        -110,
        1,
        rotate(
          s * 34,
          line('M0 60V-116', '#d9c9a0', 6) +
            shape('M-3 -110Q-30 -128 0 -162Q12 -128 3 -110Z', '#dfe6e2') +
            disc(0, -108, 7, red),
        ),
      ),
    ) +
    shape('M-176 -114A176 52 0 0 0 176 -114V-34A176 34 0 0 1 -176 -34Z', across('#384a60', '#8494a0', '#384a60')) +
    line('M-176 -110A176 52 0 0 0 176 -110', paper, 5, 'opacity=".6"') +
    both((s) => each([56, 100, 142], (x) => door(s * x, (-x * x) / 1500, 26, 48))) +
    hall(0, 2, 84, 74, 1) +
    roof(0, -64, 44, 74, 34, red),

  tower: () =>
    base(0, 0, 190, 16) +
    base(0, -16, 150, 10) +
    times(7, (i) =>
      place(
        0,
        i * i * 0.9 - i * 40,
        1,
        hall(0, -26, 104 - i * 10, 34, i < 4 ? 3 : 1) + roof(0, -52, 42 - i * 4, 82 - i * 8, 22 - i, '#3f6f86'),
      ),
    ) +
    line('M0 -280V-338', gold, 5) +
    line('M-9 -296H9M-7 -306H7M-5 -316H5', gold, 4, 'stroke-linecap="round"') +
    disc(0, -340, 5, '#fff0c4') +
    light(0, -340, 30) +
    steps(0, 0, 40, 26),

  maze: () => {
    const rnd = random('maze');
    return (
      mountain(-70, 0, 120, 290, '#3f5f74', '#27394f', rnd) +
      mountain(80, 0, 120, 240, '#3f5f74', '#27394f', rnd) +
      disc(0, -112, 92, '#8c9aa0') +
      disc(0, -112, 82, down(night, '#2b2140')) +
      light(0, -112, 96, '#9a86d8', 0.5) +
      each([70, 56, 42, 28, 14], (r, i) =>
        ring(
          0,
          -112,
          r,
          mix('#e9dcff', '#8f7ad0', i / 5),
          5,
          `stroke-dasharray="${r * 5.4} ${r * 0.88}" transform="rotate(${i * 97 + 60} 0 -112)"`,
        ),
      ) +
      box(-104, -22, 208, 22, down('#8c9aa0', '#4b5b6c')) +
      steps(0, 0, 90, 26) +
      both((s) => box(s * 128 - 10, -190, 20, 190, across('#9c4a38', '#6d2c2a')) + base(s * 128, 0, 40, 20)) +
      box(-150, -206, 300, 16, down(jade, '#2b5550')) +
      roof(0, -206, 96, 166, 40)
    );
  },

  guild: () =>
    both(
      (s) =>
        base(s * 134, 0, 92, 130, brick) +
        line(
          times(5, (i) => `M${s * 134 - 44} ${-20 - i * 22}h88`),
          ink,
          1.4,
          'opacity=".4"',
        ) +
        rail(s * 134, -130, 96) +
        hall(s * 134, -130, 68, 44, 3) +
        roof(s * 134, -168, 22, 62, 46, '#6a4a6a') +
        flag(s * 134, -214, 66, '#7a5a9a', s),
    ) +
    base(0, 0, 200, 20) +
    hall(0, -20, 176, 84, 5) +
    roof(0, -98, 66, 122, 78, '#6a4a6a') +
    steps(0, 0, 72, 20) +
    disc(0, -136, 30, gold) +
    disc(0, -136, 25, '#4a3456') +
    shape('M0 -156l6 14h14l-11 9l5 15l-14 -9l-14 9l5 -15l-11 -9h14Z', '#f1dcae') +
    both(
      (s) => shape(`M${s * 74 - 12} -92h24v66l-12 -9l-12 9Z`, down('#7a5a9a', '#4a3466')) + disc(s * 74, -68, 6, gold),
    ),

  market: () =>
    both((s) => box(s * 92 - 7, -190, 14, 190, across('#a04a38', '#6d2c2a')) + base(s * 92, 0, 30, 16)) +
    box(-120, -166, 240, 14, jade) +
    box(-42, -162, 84, 34, '#2b3f5e', `stroke="${gold}" stroke-width="2"`) +
    line('M-26 -145h52', gold, 7, 'stroke-dasharray="10 4"') +
    roof(0, -176, 44, 78, 36) +
    both((s) => roof(s * 112, -160, 20, 46, 26)) +
    each(
      [
        [-122, red, 0],
        [122, jade, 0],
        [-40, '#b98a3e', 8],
        [46, azure, 8],
      ],
      ([x, colour, y]) =>
        box(x - 40, y - 34, 80, 34, down('#7a5a44', '#4a3530')) +
        box(x - 38, y - 74, 76, 40, down('#6a4532', '#d79a58')) +
        times(6, (i) => disc(x - 30 + i * 12, y - 36, 7, ['#c8573c', '#d8b469', '#7fa08a'][i % 3])) +
        shape(`M${x - 36} ${y - 100}h72l16 30h-104Z`, colour) +
        line(`M${x - 22} ${y - 100}l-8 30M${x} ${y - 100}v30M${x + 22} ${y - 100}l8 30`, paper, 9, 'opacity=".75"') +
        line(`M${x - 50} ${y - 69}h104`, paper, 7, 'stroke-dasharray="0 11" stroke-linecap="round"'),
    ) +
    each([-60, -20, 20, 60], (x) => lantern(x, -120 + Math.abs(x) / 10, 0.55)),

  smithy: () =>
    smoke(98, -262, 1.3) +
    shape('M66 0L78 -250h42l12 250Z', across('#4a4248', '#7d6a66', '#3a333c')) +
    line('M76 -250h46M74 -200h50M71 -130h57', '#9a8378', 5) +
    base(0, 0, 320, 10) +
    hall(-60, -10, 180, 78, 3, '#4b3230') +
    roof(-60, -82, 70, 124, 66, '#7a4a3a') +
    shape('M30 0q0 -116 66 -116t66 116Z', across('#564a4e', '#8d7972', '#453b44')) +
    door(96, 0, 58, 66, down('#fff0b8', '#ff9a3c', '#d2502c')) +
    light(96, -34, 64, '#ff9a4a', 0.6) +
    shape('M-30 -34h64q-8 14 -24 14v10h14v10h-44v-10h14v-10q-20 0 -24 -14Z', down('#9fb0b6', '#3f5062')) +
    line('M8 -40l30 -30', wood, 6) +
    box(28, -84, 26, 16, '#8797a1', 'transform="rotate(45 41 -76)"') +
    ring(-156, -44, 38, wood, 7) +
    line('M-156 -82v76M-194 -44h76M-183 -71l54 54M-183 -17l54 -54', wood, 5),

  treasury: () =>
    base(0, 0, 330, 20) +
    shape('M-150 -20L-122 -190H122L150 -20Z', across('#46566a', '#8494a0', '#46566a')) +
    line(
      times(6, (i) => `M${-148 + i * 4} ${-44 - i * 26}H${148 - i * 4}`),
      ink,
      1.5,
      'opacity=".45"',
    ) +
    roof(0, -184, 96, 156, 46, '#8a6a3a') +
    hall(0, -222, 120, 30, 5) +
    roof(0, -246, 48, 90, 48, '#8a6a3a') +
    disc(0, -96, 68, '#3a2f34') +
    disc(0, -96, 62, glow('#ffe6a4', '#d8a84e', '#94682e')) +
    ring(0, -96, 50, '#7d5526', 3) +
    box(-17, -113, 34, 34, '#3a2a2c', `stroke="#7d5526" stroke-width="3"`) +
    line('M0 -140v18M0 -70v18M-44 -96h18M26 -96h18', '#7d5526', 7, 'stroke-linecap="round"') +
    both((s) =>
      times(6, (i) =>
        shape(
          `M${s * 118 - 34 + [0, 22, 44, 11, 33, 22][i]} ${[-20, -20, -20, -34, -34, -48][i]}q2 -14 12 -10q10 -4 12 10q-12 6 -24 0Z`,
          down('#ffe29a', '#c48a3a'),
        ),
      ),
    ),

  chapel: () =>
    base(0, 0, 300, 14) +
    base(0, -14, 240, 14) +
    hall(0, -28, 168, 92, 5) +
    roof(0, -112, 60, 132, 52, '#4a5f8a') +
    hall(0, -158, 84, 34, 3) +
    roof(0, -186, 3, 88, 92, '#4a5f8a') +
    line('M0 -276v-36', gold, 5) +
    disc(0, -284, 11, gold) +
    disc(0, -302, 7, gold) +
    disc(0, -316, 4, '#fff0c4') +
    steps(0, 0, 80, 28) +
    smoke(0, -58, 0.8) +
    shape('M-26 -44h52l-6 26q-20 12 -40 0Z', across('#5a4a2e', '#c89a4c', '#5a4a2e')) +
    line('M-16 -18l-6 18M16 -18l6 18M-30 -46h60', '#8d6a34', 6) +
    both(
      (s) =>
        line(`M${s * 130} 0v-96`, timber, 5) +
        line(`M${s * 130 - 20} -54h40M${s * 130 - 14} -74h28`, timber, 3) +
        each([-20, -7, 7, 20], (d) => disc(s * 130 + d, -60, 4, lamp)) +
        each([-14, 0, 14], (d) => disc(s * 130 + d, -80 - (d ? 0 : 20), 4, lamp)) +
        light(s * 130, -72, 44),
    ),

  college: () =>
    both(
      (s) =>
        shape(
          `M${s * 60} 0V-214h${s * 34}v26h${s * 34}v26h${s * 34}v26h${s * 20}V0Z`,
          across('#a79f8d', plaster, '#8f8a80'),
        ) +
        each(
          [
            [42, -214],
            [76, -188],
            [110, -162],
            [136, -136],
          ],
          ([x, y]) =>
            line(`M${s * (x + 12)} ${y}h${s * 40}`, ink, 8) +
            line(`M${s * (x + 50)} ${y - 2}q${s * 6} -2 ${s * 7} -9`, ink, 5),
        ) +
        disc(s * 124, -84, 22, '#3a4656') +
        disc(s * 124, -84, 18, lamp) +
        line(`M${s * 124 - 18} -84h36M${s * 124} -102v36M${s * 124 - 12} -97v26M${s * 124 + 12} -97v26`, '#5a2b24', 2),
    ) +
    base(0, 0, 350, 12) +
    hall(0, -12, 130, 84, 3, '#3d3a48') +
    roof(0, -90, 56, 88, 40, '#3a4658') +
    hall(0, -124, 96, 62, 3, '#3d3a48') +
    roof(0, -180, 36, 78, 58, '#3a4658') +
    box(-50, -120, 100, 28, '#2b3f5e', `stroke="${gold}" stroke-width="2"`) +
    line('M-38 -106h76', gold, 12, 'stroke-dasharray="13 8"') +
    both(
      (s) =>
        shape(`M${s * 84 - 11} -150h22v110h-22Z`, down(paper, '#cdb27c')) +
        line(`M${s * 84 - 14} -150h28M${s * 84 - 14} -40h28`, red, 5) +
        line(`M${s * 84} -138v86`, ink, 7, 'stroke-dasharray="9 6"'),
    ),

  post: () =>
    line('M104 0V-286', timber, 9) +
    base(104, -214, 84, 8, wood) +
    hall(104, -222, 58, 40, 3, '#4b3a34') +
    roof(104, -258, 8, 56, 46, '#4a6a72') +
    line('M104 -60l-30 -44M104 -60l30 -44', timber, 5) +
    each(
      [
        [20, -300, 1],
        [-46, -258, 0.8],
        [168, -318, -0.8],
        [-104, -306, 0.6],
      ],
      ([x, y, s]) =>
        place(
          x,
          y,
          Math.abs(s),
          shape('M-26 -8Q-10 -14 0 0Q8 -18 28 -16Q16 -6 8 6Q18 8 22 14Q4 14 -4 6Q-14 6 -26 -8Z', '#e6e2d2'),
          Math.sign(s),
        ),
    ) +
    base(-40, 0, 250, 12) +
    hall(-50, -12, 190, 78, 3, '#4b3a34') +
    roof(-50, -84, 72, 128, 66, '#4a6a72') +
    box(-90, -142, 80, 50, across('#e9d3a0', paper), 'transform="rotate(-3 -50 -118)"') +
    line('M-90 -140l40 28l40 -32', '#a07a44', 3) +
    disc(-50, -112, 9, red) +
    box(136, -34, 46, 34, down('#8d5a40', '#4a3030')) +
    line('M136 -17h46M159 -34v34', gold, 3) +
    box(144, -62, 32, 28, down('#a9784e', '#5a3a30')) +
    line('M144 -48h32', gold, 3) +
    line('M-182 0v-70', timber, 6) +
    shape('M-198 -66h34l12 10l-12 10h-34Z', '#b98a5a'),

  observatory: () =>
    shape('M-150 0L-104 -176H104L150 0Z', across('#3f4f64', '#8292a0', '#4a5a6e')) +
    line(
      times(8, (i) => `M${-146 + i * 5.2} ${-20 - i * 20}H${146 - i * 5.2}`),
      ink,
      1.4,
      'opacity=".4"',
    ) +
    shape('M-150 0h40L62 -120h50l-2 -14H50Z', '#a9b6ba') +
    line('M-118 -2L66 -126', ink, 12, 'stroke-dasharray="1.5 7" opacity=".5"') +
    door(56, 0, 44, 64) +
    rail(0, -176, 212) +
    base(0, -176, 120, 12) +
    line('M-48 -188Q0 -240 48 -188M0 -188v-24', '#94682e', 8) +
    sphere(0, -258, 62) +
    hall(-80, -176, 34, 34, 1) +
    roof(-80, -204, 6, 30, 26) +
    line('M84 -176l-8 -40l34 -26', '#c89a4c', 7, 'stroke-linecap="round"'),

  harbour: () =>
    oval(0, -4, 186, 18, down('#4f7f9a', '#274a6c')) +
    line('M-150 -6h70M-40 4h90M70 -10h80', mist, 2, 'opacity=".6"') +
    each(
      [
        [-40, 230, 92],
        [56, 170, 70],
      ],
      ([x, h, w]) =>
        line(`M${x} -40V${-h - 60}`, timber, 6) +
        shape(
          `M${x - w * 0.42} ${-h - 44}Q${x + w * 0.5} ${-h - 60} ${x + w * 0.66} ${-h * 0.62}Q${x + w * 0.74} ${-h * 0.5} ${x + w * 0.6} -74L${x - w * 0.6} -64Q${x - w * 0.62} ${-h * 0.6} ${x - w * 0.42} ${-h - 44}Z`,
          across('#a06a44', '#dcae6c', '#b57c4c'),
        ) +
        line(
          times(
            5,
            (_i, t) =>
              `M${x - w * (0.46 + t * 0.12)} ${-h - 18 + t * (h - 66)}L${x + w * 0.68} ${-h - 6 + t * (h - 84)}`,
          ),
          '#6d4430',
          3,
        ),
    ) +
    shape('M-146 -74Q-100 -44 0 -44T136 -86L152 -92Q140 -20 96 -6H-92Q-136 -24 -146 -74Z', down('#8d5a40', '#3f2a30')) +
    line('M-142 -64Q-80 -32 10 -34T146 -80', gold, 3) +
    line('M-100 -22H100', lamp, 8, 'stroke-dasharray="8 16"') +
    line('M110 -2H186', wood, 12) +
    line('M120 0v18M148 0v18M176 0v18', timber, 7) +
    line('M170 -6v-116h-24', timber, 5) +
    lantern(146, -112, 1),
};

export type BuildingName = keyof typeof buildings;

/** The same picture without colour; lit windows go dark because warm light holds little blue. */
const grey = (picture: string): string =>
  picture.replace(/(?<=id="|url\(#)p/g, 'grey').replace(/#[0-9a-f]{6}\b/g, (c) => {
    const [r, g, b] = [1, 3, 5].map((i) => parseInt(c.slice(i, i + 2), 16));
    return mix('#2a3038', '#9aa2ab', Math.min(1, (r * 0.15 + g * 0.25 + b * 0.6) / 230));
  });

export const building = (name: BuildingName, locked = false): string => {
  const picture = svg(
    400,
    400,
    place(200, 370, 1, oval(0, 0, 190, 14, glow(`${night}/.7`, `${night}/.5`, `${night}/0`)) + buildings[name]()),
  );
  return locked ? grey(picture) : picture;
};
