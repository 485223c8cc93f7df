/** The buildings of the main city: lit by their lamps, or grey while they are closed. They stand on the foot of their box. */
import { type BuildingName, building } from '../scenes/buildings.ts';
import { citySites } from '../scenes/city.ts';
import { disc, glow, svg } from '../scenes/paint.ts';
import { lamp } from '../scenes/palette.ts';
import { type Rig, smooth } from './rig.ts';

const SIZE = 400;
const GLOW = 160;

/** As large as it stands in the city, so that no pixel is wasted. */
const sized = (drawing: string, scale: number): string =>
  drawing.replace(`width="${SIZE}" height="${SIZE}"`, `width="${SIZE * scale}" height="${SIZE * scale}"`);

const light = svg(GLOW, GLOW, disc(GLOW / 2, GLOW / 2, GLOW / 2, glow(`${lamp}/.8`, `${lamp}/.3`, `${lamp}/0`)));

/** Without its lamps a building sinks into the night. */
const asleep = { rM: 66, gM: 78, bM: 96 };

/** Each lamp burns in a rhythm of its own. */
const breath = (name: BuildingName): number => 70 + (name.length % 5) * 9;

const rigOf = (name: BuildingName, scale: number): Rig => {
  const beat = breath(name);
  const foot = { y: (-SIZE / 2) * scale };
  const dim = { aM: 12 };
  return {
    pictures: { lit: sized(building(name), scale), grey: sized(building(name, true), scale), light },
    skeleton: {
      bone: [{ name: 'root' }],
      slot: [
        { name: 'house', parent: 'root' },
        { name: 'lamp', parent: 'root', color: dim },
      ],
      skin: [
        {
          slot: [
            { name: 'house', display: ['lit', 'grey'].map((picture) => ({ name: picture, transform: foot })) },
            {
              name: 'lamp',
              display: [{ name: 'light', transform: { y: -SIZE * 0.26 * scale, scX: 2 * scale, scY: 1.3 * scale } }],
            },
          ],
        },
      ],
      animation: [
        {
          name: 'color',
          duration: 2 * beat,
          playTimes: 0,
          slot: [
            { name: 'house', displayFrame: [{ value: 0 }] },
            {
              name: 'lamp',
              displayFrame: [{ value: 0 }],
              colorFrame: [
                { duration: beat, ...smooth, value: dim },
                { duration: beat, ...smooth, value: { aM: 34 } },
                { duration: 0, value: dim },
              ],
            },
          ],
        },
        {
          name: 'gray',
          duration: 1,
          playTimes: 0,
          slot: [
            { name: 'house', displayFrame: [{ value: 1 }], colorFrame: [{ value: asleep }] },
            { name: 'lamp', displayFrame: [{ value: -1 }] },
          ],
        },
      ],
    },
  };
};

export const buildingRigs = Object.fromEntries(
  citySites.map(({ building: name, scale }) => [`city-${name}`, rigOf(name, scale)]),
);
