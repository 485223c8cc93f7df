/**
 * What shines round heroes with stars and round rare ones.
 *
 * @namespace util
 */
import type { Box } from '#engine/display/box';
import { table } from '#framework/table';
import { emptyBox } from '../emptyBox.ts';
import { Armature } from './armature.ts';
import { MClip } from './mclip.ts';

/** 0 for heroes without stars, and for the first steps of all others. */
function tierOf(quality: number, star: number): number {
  return star > 0 ? (table.getFromGroup('heroStar', quality, star, null)?.star ?? 0) : 0;
}

/** An aura behind and before a standing figure, which the container holds. */
export function setHeroStarRankModelMc(container: Box, quality: number, star: number): void {
  const tier = tierOf(quality, star);
  if (!tier) return;
  container.addChildAt(new MClip(`effect-zs${tier - 1}-01`), 0);
  container.addChild(new MClip(`effect-zs${tier - 1}-02`));
}

/** A frame of light in place of what the container holds. */
export function setHeroStarRankAnim(container: Box, quality: number, star = 0): void {
  emptyBox(container);
  container.scaleX = 1.14;
  container.scaleY = 1.14;
  const tier = tierOf(quality, star);
  if (tier) container.addChild(new MClip(`effect-zsk-0${tier - 1}`));
}

export function setRareEffect(container: Box | null | undefined, { rare }: { rare?: number }): void {
  if (!container) return;
  emptyBox(container);
  if (rare === 3) container.addChild(new MClip('YXTX-XY02'));
  if (rare !== 1 && rare !== 2) return;
  const shine = new Armature('YXTX-XY01');
  shine.play('newAnimation', 0);
  container.addChild(shine);
}
