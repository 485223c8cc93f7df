/** A lock that springs open and fades, while a ring of light runs out from it. */
import { at, disc, fill, line, ramp, sheet, svg } from '../kit/pens.ts';
import { color, dye } from '../kit/tints.ts';
import { type Rig, smooth } from './rig.ts';

const bow = svg(
  80,
  80,
  at(8, 8, [
    line('M12 60V28a20 20 0 0 1 40 0v32', color.gold, 20),
    line('M12 60V28a20 20 0 0 1 40 0v32', color.line, 16),
    line('M12 60V28a20 20 0 0 1 40 0v32', dye.iron[0], 9),
  ]),
);
const body = svg(96, 72, [
  sheet('M8 8H88V56a8 8 0 0 1-8 8H16a8 8 0 0 1-8-8Z', ramp('r', ...dye.gold)),
  fill('M48 22a9 9 0 0 1 5 16l3 14H40l3-14a9 9 0 0 1 5-16Z', dye.ink[1]),
]);
const ring = svg(200, 200, [
  fill(disc(100, 100, 96), ramp('g', `${color.lamp}00`, `${color.lamp}00`, `${color.lamp}AA`, `${color.lamp}00`)),
  line(disc(100, 100, 78), color.lamp, 3),
]);

const OPENS = 9;
const END = 27;

export const unlock: Rig = {
  pictures: { bow, body, ring },
  skeleton: {
    bone: [
      { name: 'root' },
      { name: 'ring', parent: 'root' },
      { name: 'bow', parent: 'root', transform: { x: 20, y: -8 } },
    ],
    slot: [
      { name: 'ring', parent: 'ring' },
      { name: 'bow', parent: 'bow' },
      { name: 'body', parent: 'root' },
    ],
    skin: [
      {
        slot: [
          { name: 'ring', display: [{ name: 'ring' }] },
          // it turns on its right foot
          { name: 'bow', display: [{ name: 'bow', pivot: { x: 0.75, y: 0.85 } }] },
          { name: 'body', display: [{ name: 'body', transform: { y: 20 } }] },
        ],
      },
    ],
    animation: [
      {
        name: 'jiesuo',
        duration: END,
        playTimes: 1,
        bone: [
          {
            name: 'bow',
            translateFrame: [{ duration: 5 }, { duration: 4, ...smooth }, { duration: 0, y: -14 }],
            rotateFrame: [{ duration: OPENS }, { duration: 5, ...smooth }, { duration: 0, rotate: 38 }],
          },
          {
            name: 'ring',
            scaleFrame: [
              { duration: OPENS, x: 0.3, y: 0.3 },
              { duration: 14, tweenEasing: 1, x: 0.3, y: 0.3 },
              { duration: 0, x: 1.5, y: 1.5 },
            ],
          },
        ],
        slot: [
          ...['bow', 'body'].map((name) => ({
            name,
            colorFrame: [{ duration: OPENS + 6 }, { duration: 8, ...smooth }, { duration: 0, value: { aM: 0 } }],
          })),
          {
            name: 'ring',
            colorFrame: [
              { duration: OPENS, value: { aM: 0 } },
              { duration: 14, ...smooth, value: { aM: 100 } },
              { duration: 0, value: { aM: 0 } },
            ],
          },
        ],
      },
    ],
  },
};
