/** The travelling merchant behind his counter, on the middle of his picture: he breathes, and nods while he talks. */
import { merchant as figure } from '../figures/heroes.ts';
import { layersOf } from '../figures/pictures.ts';
import { type Rig, smooth } from './rig.ts';

const { pictures, neck } = layersOf(figure);

/** From the middle of the picture down to the counter, from which he must not rise. */
const FOOT = 240;
const MOODS = [1, 2, 3, 4];
const BREATH = 36;
const NOD = 9;

const breath = {
  name: 'man',
  scaleFrame: [{ duration: BREATH, ...smooth }, { duration: BREATH, ...smooth, y: 1.015 }, { duration: 0 }],
};

const idle = (mood: number) => ({ name: `idle${mood}`, duration: 2 * BREATH, playTimes: 0, bone: [breath] });

/** Twice quickly, and once more after a while. */
const talk = (mood: number) => ({
  name: `talk${mood}`,
  duration: 2 * BREATH,
  playTimes: 1,
  bone: [
    breath,
    {
      name: 'head',
      rotateFrame: [
        { duration: NOD, ...smooth },
        { duration: NOD, ...smooth, rotate: -7 },
        { duration: NOD, ...smooth, rotate: 1 },
        { duration: NOD, ...smooth, rotate: -5 },
        { duration: NOD },
        { duration: NOD, ...smooth },
        { duration: 2 * NOD, ...smooth, rotate: -7 },
        { duration: 0 },
      ],
    },
  ],
});

export const merchant: Rig = {
  pictures,
  skeleton: {
    bone: [
      { name: 'root' },
      { name: 'man', parent: 'root', transform: { y: FOOT } },
      { name: 'head', parent: 'man', transform: { x: neck.x, y: neck.y - FOOT } },
    ],
    slot: [
      { name: 'sky', parent: 'root' },
      { name: 'body', parent: 'man' },
      { name: 'head', parent: 'head' },
      { name: 'arms', parent: 'man' },
    ],
    skin: [
      {
        slot: [
          { name: 'sky', display: [{ name: 'sky' }] },
          { name: 'body', display: [{ name: 'body', transform: { y: -FOOT } }] },
          { name: 'head', display: [{ name: 'head', transform: { x: -neck.x, y: -neck.y } }] },
          { name: 'arms', display: [{ name: 'arms', transform: { y: -FOOT } }] },
        ],
      },
    ],
    animation: MOODS.flatMap((mood) => [idle(mood), talk(mood)]),
  },
};
