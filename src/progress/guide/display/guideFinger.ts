/**
 * Points at a part of the top view, until the player goes elsewhere. It never takes a touch.
 *
 * @namespace guide
 */

import { clock } from '#engine/clock';
import type { Box } from '#engine/display/box';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { getConst } from '#framework/lookups';
import { Armature } from '#ui/animation/armature';
import { Z } from '#ui/layers';
import { getTargetLocalVec2 } from '#ui/placing';
import { View } from '#ui/view';

type Offset = readonly [x: number, y: number];

interface Wish {
  view: View;
  /** the page that the view has to show */
  state: number | undefined;
  path: readonly string[];
  /** where the finger sets off */
  start: Box | undefined;
  offset: Offset;
}

enum State {
  idle,
  finding,
  moving,
  execute,
}

const HERE: Offset = [0, 0];

export class GuideFinger extends View {
  private phase = State.idle;
  private wish: Wish | undefined;
  private target: Box | undefined;
  private finger?: Armature;
  private lastTime = 0;
  /** pixels in a millisecond */
  private readonly speed = getConst('FIRST_GUIDE_MOVE_SPEED', 1000) / 1000;

  constructor() {
    super({ zOrder: Z.POP, permanent: true });
    this.eventMode = 'none';
  }

  override onCreate(): void {
    for (const event of [def.TOP_VIEW_CHANGE, def.TOP_VIEW_STATE_CHANGE]) addEventListener(event, this.check, this);
  }

  addTarget(view: View, state: number | undefined, path: readonly string[], start?: Box, offset: Offset = HERE): void {
    this.hide();
    this.wish = { view, state, path, start, offset };
    this.phase = State.finding;
  }

  hide(): void {
    this.finger?.removeFromParent();
    this.wish = undefined;
    this.target = undefined;
    this.phase = State.idle;
  }

  private check(): void {
    const { wish } = this;
    const shown = director.getTopViewState();
    const isElsewhere = director.getTopView() !== wish?.view;
    const isOtherPage = shown !== -1 && wish?.state !== undefined && wish.state !== shown;
    if (!wish || isElsewhere || isOtherPage) this.hide();
  }

  override onUpdate(): void {
    const now = clock.now();
    const passed = now - this.lastTime;
    this.lastTime = now;
    const { wish } = this;
    if (!wish) return;
    if (this.phase === State.finding) this.find(wish);
    else if (this.target && !this.target.destroyed) this.follow(this.target, wish, passed);
  }

  private find({ path, start }: Wish): void {
    const target = director.findTargetByPath(path) as Box | undefined;
    if (!target?.parent) return;
    this.target = target;
    this.finger ??= new Armature('guide_finger');
    this.addChild(this.finger);
    this.finger.play('up', 0);
    this.phase = start ? State.moving : State.execute;
    if (start) this.put(this.middleOf(start));
  }

  private follow(target: Box, { offset }: Wish, passed: number): void {
    const { finger } = this;
    if (!finger) return;
    const middle = this.middleOf(target);
    const goal = { x: middle.x + offset[0], y: middle.y + offset[1] };
    const [dx, dy] = [goal.x - finger.x, goal.y - finger.y];
    const [distance, step] = [Math.hypot(dx, dy), passed * this.speed];
    if (this.phase === State.moving && distance > step) {
      const share = step / distance;
      this.put({ x: finger.x + dx * share, y: finger.y + dy * share });
      return;
    }
    this.phase = State.execute;
    this.put(goal);
  }

  private put({ x, y }: { x: number; y: number }): void {
    if (this.finger) Object.assign(this.finger, { x, y });
  }

  private middleOf(box: Box): { x: number; y: number } {
    return getTargetLocalVec2(box, this, box.width / 2, box.height / 2);
  }
}
