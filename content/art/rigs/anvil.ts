/** An anvil with a hammer above: it hovers while it waits, and strikes twice when equipment is enhanced. */
import { disc, fill, line, ramp, sheet, svg } from '../kit/pens.ts';
import { color, dye } from '../kit/tints.ts';
import { type Rig, smooth } from './rig.ts';

const iron = ramp('v', ...dye.iron);

const anvil = svg(232, 136, [
  sheet('M58 126Q62 106 92 98V70H140V98Q170 106 174 126Z', ramp('v', dye.iron[1], dye.ink[0])),
  sheet('M12 24H64V14H204Q204 62 152 70H84Q30 66 12 24Z', iron),
  line('M72 24H192', dye.pale[0], 3, 0.7),
  fill('M90 104H142V112H90Z', color.gold, 0.8),
]);
const hammer = svg(176, 176, [
  sheet('M96 60L160 154a8 8 0 0 1-14 10L80 72Z', ramp('v', ...dye.hide)),
  sheet('M14 62L84 14 112 54 42 102Z', iron),
  sheet('M66 26L84 14 112 54 94 66Z', ramp('v', ...dye.gold)),
  line('M26 66L74 33', dye.pale[0], 3, 0.7),
]);
const glow = svg(
  320,
  320,
  fill(disc(160, 160, 156), ramp('g', `${color.lamp}E6`, `${dye.gold[1]}66`, `${color.amber}00`)),
);
const sparks = svg(300, 220, [
  Array.from({ length: 18 }, (_, i) => {
    const turn = Math.PI * (1 + (i + 0.5) / 18);
    const [from, to] = [56 + 14 * (i % 3), 92 + 18 * ((i * 7) % 4)];
    const at = (r: number) => `${Math.round(150 + r * Math.cos(turn))} ${Math.round(196 + 1.2 * r * Math.sin(turn))}`;
    return line(`M${at(from)}L${at(to)}`, i % 2 ? color.lamp : dye.gold[0], 5);
  }),
]);

const WAITS = 30;
/** frames from the lift of the hammer to its next one */
const BLOW = 12;
const END = 2 * BLOW + 8;

/** Up, down, and a little back. */
const lifts = [
  { duration: 6, ...smooth, rotate: 0 },
  { duration: 3, tweenEasing: 0, rotate: 34 },
  { duration: 3, ...smooth, rotate: -26 },
];
/** Seen only when the hammer comes down. */
const burst = (name: string, rest: number) => ({
  name,
  colorFrame: [
    ...[0, 1].flatMap(() => [
      { duration: 9, value: { aM: rest } },
      { duration: 3, ...smooth, value: { aM: 100 } },
    ]),
    { duration: 8, ...smooth, value: { aM: 100 } },
    { duration: 0, value: { aM: rest } },
  ],
});

export const intensify: Rig = {
  pictures: { anvil, hammer, glow, sparks },
  skeleton: {
    bone: [
      { name: 'all' },
      { name: 'hammer', parent: 'all', transform: { x: 74, y: -14 } },
      { name: 'glow', parent: 'all', transform: { y: -20 } },
    ],
    slot: [
      { name: 'glow', parent: 'glow' },
      { name: 'anvil', parent: 'all' },
      { name: 'sparks', parent: 'all' },
      { name: 'hammer', parent: 'hammer' },
    ],
    skin: [
      {
        slot: [
          { name: 'glow', display: [{ name: 'glow' }] },
          { name: 'anvil', display: [{ name: 'anvil', transform: { y: 60 } }] },
          { name: 'sparks', display: [{ name: 'sparks', transform: { x: -10, y: -70 } }] },
          // it turns on the end of its handle
          { name: 'hammer', display: [{ name: 'hammer', pivot: { x: 0.88, y: 0.92 } }] },
        ],
      },
    ],
    animation: [
      {
        name: 'idle',
        duration: 2 * WAITS,
        playTimes: 0,
        bone: [
          {
            name: 'hammer',
            translateFrame: [
              { duration: WAITS, ...smooth, y: 0 },
              { duration: WAITS, ...smooth, y: -10 },
              { duration: 0, y: 0 },
            ],
          },
        ],
        slot: [
          {
            name: 'glow',
            colorFrame: [
              { duration: WAITS, ...smooth, value: { aM: 40 } },
              { duration: WAITS, ...smooth, value: { aM: 65 } },
              { duration: 0, value: { aM: 40 } },
            ],
          },
          { name: 'sparks', colorFrame: [{ duration: 2 * WAITS, value: { aM: 0 } }] },
        ],
      },
      {
        name: 'intensify',
        duration: END,
        playTimes: 1,
        bone: [
          {
            name: 'hammer',
            rotateFrame: [...lifts, ...lifts, { duration: 8, ...smooth, rotate: -26 }, { duration: 0, rotate: 0 }],
          },
        ],
        slot: [burst('glow', 40), burst('sparks', 0)],
      },
    ],
  },
};
