/** Coins that fly out of the hoard when taxes are collected. */
import type { Box } from '#engine/display/box';
import { ParticleEmitter } from '#ui/animation/particleEmitter';

const look = {
  sources: ['item_0014_png', 'icon_cost_money_big_png'],
  begin: { x: 0, y: 0 },
  beginDither: { x: 20, y: 20 },
  ivAngle: [45, 135],
  ivScale: [600, 860],
  spin: [400, 800],
  alpha: [1, 0.3],
  scale: [0.45, 0.7],
  gravity: { x: 0, y: 3000 },
  anchor: { x: 45, y: 45 },
} as const;

const few = { duration: 0.8, rate: 14, max: 18, life: [0.65, 1.2] } as const;
const many = { duration: 1, rate: 22, max: 30, life: [1.25, 1.7] } as const;

/**
 * One collection takes `few`, with a max of 18 coins over 0.8 seconds; two or more take `many`,
 * with 30 over one second. Every call makes a new emitter, which the caller must add to the scene
 * and start.
 */
export const coinsFor = (collections: number, container: Box): ParticleEmitter =>
  new ParticleEmitter({ container, ...look, ...(collections > 1 ? many : few) });
