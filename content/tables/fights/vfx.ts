/** What is seen on the battlefield beside the figures. */
import { type EffectName, effects } from '../../art/effects/effects.ts';
import { table } from '../table.ts';
import type { Style } from './fighters.ts';

const FRAME_RATE = 20;
const GROUND = 1;
const ABOVE = 3;

const clip = (id: number, res: EffectName) => ({
  id,
  rtype: 1,
  res,
  frameRate: FRAME_RATE,
  frameCount: effects[res].frames,
  layer: ABOVE,
  align: 2,
});

/** The code shows these by itself when somebody is hit. */
const [HIT, HIT_HARD, DIES] = [1, 2, 3];

/** By what strikes. */
export const hits: Record<Style, number> = { swing: HIT, bite: HIT, thrust: 11, shoot: 12, cast: 13 };

const aura = (id: number, res: EffectName) => ({ ...clip(id, res), loop: -1, layer: GROUND, align: undefined });

export default table('vfx', [
  clip(HIT, 'slash'),
  clip(HIT_HARD, 'thrust'),
  clip(DIES, 'smoke'),
  clip(hits.thrust, 'thrust'),
  clip(hits.shoot, 'arrowHit'),
  clip(hits.cast, 'fireBurst'),
  // around heroes with many stars
  aura(800006, 'summonBlue'),
  aura(800007, 'summonViolet'),
  aura(800008, 'summonGold'),
  aura(800009, 'summonGold'),
]);
