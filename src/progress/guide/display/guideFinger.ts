/**
 * Points at a part of the top view, until the player goes elsewhere. It never takes a touch.
 *
 * @namespace guide
 */

import { Box } from '#engine/display/box';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { vec2 } from '#framework/geometry/vec2';
import { Armature } from '#ui/animation/armature';
import { Z } from '#ui/layers';
import { getTargetLocalVec2 } from '#ui/placing';
import { View } from '#ui/view';
import { fly } from './finger.ts';

type Offset = readonly [x: number, y: number];

interface Wish {
  view: View;
  /** the page that the view has to show */
  state: number | undefined;
  /**
   * Names to follow from the view down to the box, as findTargetByPath takes them.
   */
  path: readonly string[];
  /** where the finger sets off */
  start: Box | undefined;
  offset: Offset;
}

/**
 * A wish starts at finding. With a start box it goes through moving, without one straight to
 * execute, and hide() leads back to idle from everywhere.
 */
enum State {
  idle,
  finding,
  moving,
  execute,
}

const HERE: Offset = [0, 0];

/**
 * Holds one wish at a time. onUpdate looks for its target and then keeps the finger on it, while
 * the events of the top view call check(), which drops a wish that no longer fits.
 */
export class GuideFinger extends View {
  private phase = State.idle;
  private wish: Wish | undefined;
  private target: Box | undefined;
  private finger?: Armature;

  constructor() {
    super({ zOrder: Z.POP, permanent: true });
    this.setSize(0, 0); // it would grow with its finger, and move
    this.eventMode = 'none';
  }

  override onCreate(): void {
    for (const event of [def.TOP_VIEW_CHANGE, def.TOP_VIEW_STATE_CHANGE]) addEventListener(event, this.check, this);
  }

  addTarget(view: View, state: number | undefined, path: readonly string[], start?: Box, offset: Offset = HERE): void {
    // Clears the former target and finger first, so a new wish does not start with the old box.
    this.hide();
    this.wish = { view, state, path, start, offset };
    this.phase = State.finding;
  }

  hide(): void {
    // The armature is taken off but kept, and find() adds it again for the next wish.
    this.finger?.removeFromParent();
    this.wish = undefined;
    this.target = undefined;
    this.phase = State.idle;
  }

  private check(): void {
    const { wish } = this;
    const shown = director.getTopViewState();
    const isElsewhere = director.getTopView() !== wish?.view;
    // A wish without a state fits every page, and so does a shown state of -1. Page 0 is a real
    // page, hence the comparison with undefined.
    const isOtherPage = shown !== -1 && wish?.state !== undefined && wish.state !== shown;
    if (!wish || isElsewhere || isOtherPage) this.hide();
  }

  override onUpdate(): void {
    const { wish, target, finger } = this;
    if (!wish) return;
    if (this.phase === State.finding) this.find(wish);
    else if (target?.onStage && finger) this.follow(finger, target, wish.offset);
  }

  private find({ path, start, offset }: Wish): void {
    const target = director.findTargetByPath(path);
    // The target may not be there yet. The phase stays at finding, and the next frame tries again.
    if (!(target instanceof Box) || !target.onStage) return;
    this.target = target;
    this.finger ??= new Armature('guide_finger');
    this.addChild(this.finger);
    this.finger.play('up', 0);
    this.phase = start ? State.moving : State.execute;
    // The finger is placed in the same frame in which it is added, on the start box or on the
    // goal, so it does not flash up elsewhere.
    if (start) vec2.toPointOut(this.middleOf(start), this.finger);
    else this.follow(this.finger, target, offset);
  }

  private follow(finger: Armature, target: Box, [dx, dy]: Offset): void {
    const { x, y } = this.middleOf(target);
    const goal = { x: x + dx, y: y + dy };
    // On arrival the phase changes, and from then on the finger is set to the goal directly, so it
    // keeps up with a target of any speed.
    if (this.phase === State.execute) vec2.toPointOut(goal, finger);
    else if (fly(finger, goal)) this.phase = State.execute;
  }

  private middleOf(box: Box): vec2 {
    // In coordinates of this view, as the finger is its child.
    return getTargetLocalVec2(box, this, box.width / 2, box.height / 2);
  }
}
