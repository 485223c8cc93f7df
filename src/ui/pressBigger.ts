/**
 * Growing under the finger, for what is no button or shall stand out more than one.
 *
 * @namespace kui
 */
import { type IHitArea, Point, Rectangle } from 'pixi.js';
import type { Box } from '#engine/display/box';
import { TOUCH } from '#engine/touch';
import { removeTweens, tween } from '#engine/tween';

/** A fifth, but no more pixels than this. */
const MOST_SHARE = 0.2;
const MOST_PIXELS = 15;
const BACK_MS = 100;
/** A finger that has slipped off the grown part by so much still taps. */
const SLIP = 8;

/** While the component is pressed, `target` grows about its middle. Neither of them moves in its layout. */
export function setPressBigger(component: Box, target = component): void {
  const grow = () => {
    removeTweens(target);
    target.pressed = 1 + Math.min(MOST_SHARE, MOST_PIXELS / Math.max(target.width, target.height));
    component.hitArea = reachOf(component, target);
  };
  const shrink = () => {
    component.hitArea = null;
    if (target.pressed === 1) return;
    removeTweens(target);
    tween(target).to({ pressed: 1 }, BACK_MS);
  };
  const reset = () => {
    component.hitArea = null;
    if (target.pressed !== 1) removeTweens(target);
    target.pressed = 1;
  };
  component.touchEnabled = true;
  component.on(TOUCH.begin, grow);
  for (const end of [TOUCH.end, TOUCH.outside, TOUCH.cancel]) component.on(end, shrink);
  component.on('leaveStage', reset);
}

/** Where a lifted finger still means the component. */
function reachOf(component: Box, target: Box): IHitArea {
  const start = component.toLocal(new Point(), target);
  const end = component.toLocal(new Point(target.width, target.height), target);
  const grown = new Rectangle(start.x, start.y, end.x - start.x, end.y - start.y).pad(SLIP);
  return { contains: (x, y) => grown.contains(x, y) || component.containsPoint(new Point(x, y)) };
}
