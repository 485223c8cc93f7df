/**
 * Small steps with display objects. Those without arguments run with the object as `this`, as steps of a tween.
 *
 * @namespace kui
 */
import { type Container, Point, Rectangle } from 'pixi.js';
import type { Box } from '#engine/display/box';
import type { AnyClass } from '#engine/registry';
import { removeTweens as stopTweens, tween } from '#engine/tween';
import { DESIGN_WIDTH, director } from '#framework/director';
import { vec2 } from '#framework/geometry/vec2';

export function removeTweens(this: object): void {
  stopTweens(this);
}

export function hide(this: Container): void {
  this.visible = false;
}

export function show(this: Container): void {
  this.visible = true;
}

export function removeFromParent(this: Container): void {
  removeSelf(this);
}

export function setAnchorCenter(this: Box): void {
  this.anchorX = this.width / 2;
  this.anchorY = this.height / 2;
}

export function removeSelf(object: Container): void {
  object.parent?.removeChild(object);
}

/** Grows and shrinks for ever. */
export function tweenBreath(object: Box): void {
  stopTweens(object);
  tween(object).to({ scaleX: 1.3, scaleY: 1.3 }, 1000).to({ scaleX: 1, scaleY: 1 }, 1000).loop();
}

/** Keeps the anchor in the middle through every change of size. */
export function keepAnchorCenter(object: Box): void {
  setAnchorCenter.call(object);
  object.on('resize', setAnchorCenter, object);
}

/** Lays the object's relative point (fx, fy) on the same point of the target. */
export function align(object: Box, target: Box, fx = 0.5, fy = 0.5): void {
  const point = target.toGlobal(new Point(target.width * fx, target.height * fy));
  const { x, y } = object.parent ? object.parent.toLocal(point) : point;
  object.x = x - object.width * fx * object.scaleX;
  object.y = y - object.height * fy * object.scaleY;
}

/** The bounds in the coordinates of the scene layer; of an object that nobody has measured yet, its place and size. */
export function getGlobalBounds(object: Box): Rectangle {
  const bounds = director.getTransformedBounds(object);
  if (bounds.x || bounds.y || bounds.width || bounds.height) return bounds;
  const { x, y } = director.local2Gloabl(object);
  return new Rectangle(x, y, object.width, object.height);
}

const BELOW_HEAD = 48;

/** For a high panel above a screen whose head bar stays: the middle of what the bar leaves free. Call it in `resize`. */
export function placeBelowHead(panel: Box): void {
  panel.verticalCenter = BELOW_HEAD * panel.scaleY;
}

/** From edge to edge of the screen. On a short one all in it is smaller, as panels are, so that nothing covers another. */
export function spanWidth(box: Box): void {
  const { width, UIScale: scale } = director;
  Object.assign(box, { right: undefined, width: width / scale, scaleX: scale, scaleY: scale });
}

/** The same for what fills a full-screen view. */
export function spanScreen(box: Box): void {
  spanWidth(box);
  box.bottom = undefined;
  box.height = ((box.parent as Box | null)?.height ?? director.height) / director.UIScale;
}

const following = new WeakSet<Box>();

/** What is placed in a page is placed again when the window gets another shape while it is open. */
function followScreen(box: Box, page: Box | null, place: (box: Box) => void): void {
  if (!page || following.has(box)) return;
  following.add(box);
  let fittedTo = director.UIScale;
  page.on('resize', () => {
    if (box.destroyed || fittedTo === director.UIScale) return;
    fittedTo = director.UIScale;
    place(box);
  });
}

/** The same for what fills a page of a hub. */
export function spanPage(box: Box): void {
  followScreen(box, box.parent as Box | null, spanPage);
  const scale = director.UIScale;
  const whole = 100 / scale;
  Object.assign(box, { right: undefined, bottom: undefined, percentWidth: whole, percentHeight: whole });
  Object.assign(box, { scaleX: scale, scaleY: scale });
}

/**
 * For a page of a hub that was drawn as wide as the design: on a short screen it is smaller, and stands in the middle.
 * `drawn` is the height of one that has nothing to scroll: all of it finds room.
 */
export function shrinkPage(box: Box, drawn = 0): void {
  followScreen(box, box.parent as Box | null, () => shrinkPage(box, drawn));
  const room = (box.parent as Box | null)?.height;
  const scale = drawn && room ? Math.min(director.UIScale, room / drawn) : director.UIScale;
  Object.assign(box, { left: undefined, right: undefined, bottom: undefined, horizontalCenter: 0 });
  Object.assign(box, { width: DESIGN_WIDTH, percentHeight: 100 / scale, scaleX: scale, scaleY: scale });
}

/** How high a page of a hub was drawn. */
const PAGE = 1132;

/** For what stands round its own middle, in a page of a hub with room above and below. */
export function shrinkToy(box: Box): void {
  let page = box.parent as Box | null;
  while (page && !page.height) page = page.parent as Box | null;
  followScreen(box, page, shrinkToy);
  box.scaleX = box.scaleY = Math.min(director.UIScale, (page?.height ?? PAGE) / PAGE);
}

/** The nearest parent of the class, or null. */
export function findAncestor<C extends AnyClass>(object: Container, cls: C): InstanceType<C> | null {
  for (let parent = object.parent; parent; parent = parent.parent) {
    if (parent instanceof cls) return parent as InstanceType<C>;
  }
  return null;
}

/** A point of the first object in the coordinates of the second. */
export function getTargetLocalVec2(from: Container, to: Container, x = 0, y = 0): vec2 {
  const point = to.toLocal(new Point(x, y), from);
  return new vec2(point.x, point.y);
}
