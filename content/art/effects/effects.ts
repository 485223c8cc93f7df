/** Effects of paper-cut light, to be played at about 20 frames a second. */

import { place, svg } from '../scenes/paint.ts';
import { drawings } from './frames.ts';

const formats = {
  slash: [256, 10],
  thrust: [256, 8],
  arrowHit: [192, 8],
  fireBurst: [256, 12],
  ice: [256, 12],
  lightning: [256, 10],
  healing: [256, 12],
  shield: [256, 12, true],
  levelUp: [320, 16],
  starUp: [256, 12],
  buttonShine: [192, 12, true],
  firework: [320, 14],
  coinPickup: [192, 12],
  lantern: [128, 16, true],
  smoke: [256, 12],
  summonBlue: [384, 16, true],
  summonViolet: [384, 16, true],
  summonGold: [384, 16, true],
  tumble: [256, 12],
  gateLight: [96, 12, true],
  summonOpening: [400, 22],
  arrival: [400, 24],
  newShape: [320, 16],
  shadow: [240, 1, true],
  dizzy: [192, 12, true],
  burning: [192, 12, true],
  frozen: [192, 12, true],
  bound: [192, 12, true],
  sealed: [192, 12, true],
  roused: [192, 12, true],
  broken: [128, 12, true],
  auraBlue: [192, 12, true],
  auraViolet: [192, 12, true],
  auraGold: [192, 12, true],
  groundBlue: [176, 12, true],
  groundViolet: [176, 12, true],
  groundGold: [176, 12, true],
  rising: [224, 20, true],
  impact: [256, 5],
  crush: [256, 9],
  sweep: [256, 10],
  claw: [256, 8],
  gust: [256, 8],
  blossom: [256, 10],
  splash: [256, 8],
  shock: [256, 7],
  greatSlash: [384, 13],
  lanceStorm: [384, 14],
  arrowRain: [384, 18],
  quake: [400, 14],
  starfall: [384, 16],
  rimFrost: [144, 16, true],
  rimViolet: [144, 16, true],
  rimGold: [144, 16, true],
  rimEmber: [144, 16, true],
  gleam: [176, 28, true],
  brightGleam: [176, 28, true],
} satisfies Record<string, [size: number, frames: number, loop?: boolean]>;

export interface Effect {
  /** width and height of a frame, whose middle lies on the target */
  size: number;
  frames: number;
  /** the last frame leads back to the first */
  loop: boolean;
  frame(i: number): string;
}

export type EffectName = keyof typeof formats;

export const effects = Object.fromEntries(
  Object.entries(formats).map(([name, [size, frames, loop = false]]) => {
    const moment = (i: number) => (loop ? i / frames : (i + 0.5) / frames);
    const frame = (i: number) => svg(size, size, place(size / 2, size / 2, 1, drawings[name](moment(i), i)));
    return [name, { size, frames, loop, frame }];
  }),
) as Record<EffectName, Effect>;
