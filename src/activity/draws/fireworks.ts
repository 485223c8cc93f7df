/**
 * Fireworks for a great prize, one after the other:
 *
 *     fireworks(this, [
 *       { sky: this.gpMc1, clip: 'effect_fireworks_4' },
 *       { sky: this.gpMc2, clip: 'effect_fireworks_3', at: 150 },
 *     ]);
 */
import type { Box } from '#engine/display/box';
import { MClip } from '#ui/animation/mclip';
import type { Owner } from '#ui/owned';

interface Rocket {
  /** where it bursts */
  sky: Box;
  clip: string;
  /** milliseconds from the first one on */
  at?: number;
  x?: number;
  y?: number;
  scale?: number;
}

function burst({ sky, clip, x = 0, y = 0, scale = 1 }: Rocket): void {
  const light = new MClip(clip, undefined, 1);
  light.autoRemove = true;
  sky.addChild(Object.assign(light, { x, y, scaleX: scale, scaleY: scale }));
}

/** They end with the view or agent that owns them. */
export function fireworks(owner: Pick<Owner, 'setTimeout'>, rockets: readonly Rocket[]): void {
  for (const rocket of rockets) {
    if (rocket.at) owner.setTimeout(burst, null, rocket.at, rocket);
    else burst(rocket);
  }
}
