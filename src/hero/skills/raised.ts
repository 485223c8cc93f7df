/**
 * What shines on a skill that has been raised.
 *
 * @namespace hero2
 */
import type { Box } from '#engine/display/box';
import { removeTweens, tween } from '#engine/tween';
import { MClip } from '#ui/animation/mclip';
import { emptyBox } from '#ui/emptyBox';

/** Where the arrow rests. */
export const ARROW_OY = 78;

const [LIFT, HALF_MS] = [10, 100];
const CLIPS = ['effect_skill_lvup', 'effect_icon_fresh'];
const CLIP_SCALE = 1.14;

export function hideArrow(arrow: Box): void {
  removeTweens(arrow);
  arrow.visible = false;
}

/** The arrow jumps for so long; another call begins anew. */
export function bounceArrow(arrow: Box, ms: number): void {
  removeTweens(arrow);
  Object.assign(arrow, { visible: true, y: ARROW_OY });
  tween(arrow)
    .to({ y: ARROW_OY - LIFT }, HALF_MS)
    .to({ y: ARROW_OY }, HALF_MS)
    .loop();
  tween(arrow).wait(ms).call(hideArrow, null, arrow);
}

/** The clips play one after the other, in place of whatever the holder has. */
export function playRaised(holder: Box, clips: readonly string[] = CLIPS): void {
  emptyBox(holder);
  const [name, ...later] = clips;
  if (!name) return;
  const clip = new MClip(name, undefined, 1);
  clip.scaleX = clip.scaleY = CLIP_SCALE;
  clip.onceAnimComplete(() => playRaised(holder, later));
  holder.addChild(clip);
}
