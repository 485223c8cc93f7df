/**
 * The skeletons of the running scene, and the clock that moves the figures built from them. The scene clears it in the
 * end, so the next one reads again what it shows.
 *
 * @namespace kstd
 */
import { SkeletonFactory } from '#engine/skeleton/factory';
import * as ports from '#framework/director/ports';

export const dbFactory = new SkeletonFactory();

/** Figures whose skeleton is gone stand still from now on. */
export function clearClockRemove(): void {
  const { clock } = dbFactory;
  for (const figure of clock.armatures.slice()) if (!dbFactory.owns(figure)) clock.remove(figure);
}

ports.clearSkeletons.fill(() => dbFactory.clear());
ports.clearClockRemove.fill(clearClockRemove);
