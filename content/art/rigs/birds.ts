/** Two cranes that cross the sky of the city. */
import { disc, down, line, shape, svg } from '../scenes/paint.ts';
import { ink, mist, paper } from '../scenes/palette.ts';
import { type Rig, smooth } from './rig.ts';

const feathers = down('#f4ecd8', '#c4cbd0');

const body = svg(
  120,
  40,
  shape('M10 18Q26 6 52 10Q76 12 92 16L112 13L93 20Q72 30 48 28Q28 28 10 18Z', feathers) +
    disc(92, 17, 4, paper) +
    shape('M8 17L0 13L4 20L0 26Z', ink) +
    line('M14 20Q-2 26 -10 30', '#a99f86', 2),
);

/** Its shoulder lies in the middle of the lower edge. */
const wing = (tone: string): string =>
  svg(
    80,
    72,
    shape('M28 72Q18 36 34 4Q46 20 52 36Q60 30 74 30Q62 46 52 72Z', tone) +
      shape('M34 4Q46 20 52 36L46 34Q38 18 34 4ZM52 36Q60 30 74 30L58 44Z', ink, 'opacity=".75"'),
  );

/** A beat of the wings, in frames. */
const crane = (beat: number): Rig => ({
  pictures: { body, near: wing('#efe6d0'), far: wing(mist) },
  skeleton: {
    bone: [
      { name: 'root' },
      { name: 'far', parent: 'root', transform: { x: -4, y: -4 } },
      { name: 'near', parent: 'root', transform: { y: -2 } },
    ],
    slot: [
      { name: 'far', parent: 'far' },
      { name: 'body', parent: 'root' },
      { name: 'near', parent: 'near' },
    ],
    skin: [
      {
        slot: [
          { name: 'body', display: [{ name: 'body' }] },
          ...['far', 'near'].map((name) => ({ name, display: [{ name, pivot: { x: 0.5, y: 1 } }] })),
        ],
      },
    ],
    animation: [
      {
        name: 'fly',
        duration: 2 * beat,
        playTimes: 0,
        bone: [
          {
            name: 'root',
            translateFrame: [{ duration: beat, ...smooth }, { duration: beat, ...smooth, y: -5 }, { duration: 0 }],
          },
          ...['far', 'near'].map((name) => ({
            name,
            scaleFrame: [{ duration: beat, ...smooth }, { duration: beat, ...smooth, y: -0.6 }, { duration: 0 }],
          })),
        ],
      },
    ],
  },
});

export const birdRigs = { bird_1: crane(9), bird_2: crane(11) };
