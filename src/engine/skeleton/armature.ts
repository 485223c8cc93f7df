import { Container } from 'pixi.js';
import { Animation } from './animation.ts';
import { Bone } from './bone.ts';
import type { ArmatureData } from './data.ts';
import type { Inner, Supply } from './look.ts';
import { pose } from './pose.ts';
import { Slot } from './slot.ts';

/**
 * A figure on the screen. It moves while it is in a `SkeletonClock`, or when `advance` is called.
 *
 * Events: `complete` (animation) when its last round has ended, `loopComplete` (animation) when another round begins,
 * `frameEvent` (event, animation) at the frames that the skeleton marks, such as `hit`.
 */
export class Armature extends Container implements Inner {
  readonly animation: Animation;
  readonly bones: readonly Bone[];
  readonly slots: readonly Slot[];

  private stale = true;
  private drawOrder: readonly Slot[];

  constructor(
    readonly data: ArmatureData,
    supply: Supply,
  ) {
    super();
    this.eventMode = 'none';
    const changed = () => {
      this.stale = true;
    };
    const bones: Bone[] = [];
    for (const bone of data.bones) bones.push(new Bone(bone, bones[bone.parent], changed));
    this.bones = bones;
    this.slots = data.slots.map((slot) => new Slot(slot, bones, supply, changed));
    for (const slot of this.slots) bones[slot.data.bone].slot ??= slot;
    this.drawOrder = this.slots;
    this.animation = new Animation(data, (event, ...names) => this.emit(event, ...names), changed);
    this.addChild(...this.slots.map((slot) => slot.node));
    this.onRender = this.draw;
  }

  /** The bone, with its present place. */
  bone(name: string): Bone | undefined {
    this.draw();
    return this.bones.find((bone) => bone.name === name);
  }

  slot(name: string): Slot | undefined {
    return this.slots.find((slot) => slot.name === name);
  }

  advance(seconds: number): void {
    for (const slot of this.slots) slot.inner?.advance(seconds);
    if (!this.animation.isPlaying) return;
    this.stale = true;
    this.animation.advance(seconds);
  }

  override destroy(): void {
    if (this.destroyed) return;
    for (const slot of this.slots) slot.destroy();
    super.destroy({ children: true });
  }

  /** Brings the picture up to date. Runs before each rendering. */
  private draw(): void {
    if (!this.stale) return;
    this.stale = false;
    pose(this.animation.states, this.bones, this.slots);
    for (const bone of this.bones) bone.place();
    for (const slot of this.slots) slot.draw();
    this.sort();
    this._onUpdate(); // all slots have moved
  }

  private sort(): void {
    let order: ArrayLike<number> | undefined;
    for (const { data, frame } of this.animation.states) if (data.order) order = data.order.seek(frame);
    if (!order && this.drawOrder === this.slots) return;
    const slots = order ? Array.from(order, (slot) => this.slots[slot]) : this.slots;
    if (order && slots.every((slot, i) => slot === this.drawOrder[i])) return;
    this.drawOrder = slots;
    this.addChild(...slots.map((slot) => slot.node));
  }
}
