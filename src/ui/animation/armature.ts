/**
 * Shows one skeleton animation. What is asked of it before its skeleton has come is remembered:
 *
 *     const hero = new Armature('caocao');
 *     hero.play('Attack1');
 *     hero.onceAnimComplete(() => hero.play('idle', 0));
 *
 *     <kstd:Armature skeleton="guide_finger" animation="down" />
 *
 * The figure stands on the wrapper's own place, takes no room in layouts and no touches.
 *
 * @namespace kstd
 */
import type { Container, DestroyOptions } from 'pixi.js';
import { clock } from '#engine/clock';
import type { Armature as Figure } from '#engine/skeleton/armature';
import type { Bone } from '#engine/skeleton/bone';
import type { Slot } from '#engine/skeleton/slot';
import { tween } from '#engine/tween';
import { error, warn } from '#framework/log';
import { colorFilter } from '../pictures/colorFilters.ts';
import { AnimationBox } from './animationBox.ts';
import { isArmatureLoaded, loadArmatureRes } from './armatureRes.ts';
import { dbFactory } from './dbFactory.ts';
import { EndCalls } from './endCalls.ts';
import { HeldSheet } from './heldSheet.ts';
import { type AnimationId, Motion } from './motion.ts';
import { ENDINGS } from './skeletonNames.ts';

/** So long code waits for the end of an animation whose skeleton has no figure. */
export const LOAD_TIMEOUT_SEC = 10;

const BRIGHT_MS = 500;
const BRIGHT = [1, 0, 0, 0, 100, 0, 1, 0, 0, 100, 0, 0, 1, 0, 100, 0, 0, 0, 1, 0];

export class Armature extends AnimationBox<Figure> {
  private named = '';
  /** the skeleton that it waits for */
  private loading: string | undefined;
  private readonly sheet = new HeldSheet();
  private timer: number | undefined;
  private readonly motion = new Motion();
  private readonly groups = new Map<string, string>();
  private readonly slotDisplays = new Map<string, Container>();
  private readonly ended = new EndCalls();
  private readonly looped = new EndCalls();

  constructor(name?: string) {
    super();
    this.eventMode = 'none';
    if (name) this.skeleton = name;
  }

  /** Its name. Another one replaces the figure. */
  get skeleton(): string {
    return this.named;
  }
  set skeleton(name: string) {
    if (name === this.named) return;
    this.dispose();
    this.named = name;
    this.load();
  }

  // Playing

  /** Plays it so many times; 0 or less is for ever. */
  play(anim: string, loop = 1, frame = 0): void {
    if (this.display && !this.hasAnimationName(anim)) warn('骨骼', this.label ?? '', '不存在动画', anim);
    this.motion.play(anim, loop, frame);
  }

  /** Leaves an animation alone that is the current one already, whatever it was asked to do. */
  setAnim(anim: string, loop = 1, frame = 0): void {
    if (anim !== this.lastAnim) this.play(anim, loop, frame);
  }

  /** Plays the animation at that place in the skeleton's list, also during a pause. */
  playId(index: number, loop = 1): void {
    this.motion.playId(index, loop);
  }

  stop(): void {
    this.motion.stop();
  }

  /** Shows one frame. A 0 that comes before the figure counts as none: the animation plays. */
  stopAt(anim: string, frame: number): void {
    this.motion.stopAt(anim, frame);
  }

  /** Goes on after as many calls of `resume`. */
  pause(): void {
    this.motion.pause();
  }

  resume(): void {
    this.motion.resume();
  }

  /** Plays beside everything else. Its end is not told to those who wait for an end. */
  setGroupAnim(anim: string, group: string): void {
    this.groups.set(anim, group);
    this.display?.animation.playBeside(anim, group, 1);
  }

  hasAnimationName(anim: string): boolean {
    return !!this.display?.animation.has(anim);
  }

  get isPlaying(): boolean {
    return !!this.display?.animation.isPlaying;
  }

  get lastAnim(): AnimationId | undefined {
    return this.motion.current;
  }

  /** The current animation. A skin sets it, and it plays for ever. */
  get animation(): AnimationId | undefined {
    return this.motion.current;
  }
  set animation(anim: string) {
    this.setAnim(anim, 0);
  }

  get timeScale(): number {
    return this.motion.timeScale;
  }
  set timeScale(speed: number) {
    this.motion.timeScale = speed;
  }

  // The end of animations

  byAnimComplete<T>(fn: (this: T) => unknown, thisObj?: T): void {
    this.ended.by(fn, thisObj);
  }

  onceAnimComplete<T>(fn: (this: T) => unknown, thisObj?: T): void {
    this.ended.once(fn, thisObj);
  }

  byLoopComplete<T>(fn: (this: T) => unknown, thisObj?: T): void {
    this.looped.by(fn, thisObj);
  }

  onceLoopComplete<T>(fn: (this: T) => unknown, thisObj?: T): void {
    this.looped.once(fn, thisObj);
  }

  removeAllCompleteListener(): void {
    this.ended.clear();
    this.looped.clear();
  }

  // Looks

  getBone(name: string): Bone | undefined {
    return this.display?.bone(name);
  }

  getSlot(name: string): Slot | undefined {
    return this.display?.slot(name);
  }

  /** Shows something else in a slot. */
  setSlotDisplay(slot: string, display: Container): void {
    if (!this.display) {
      this.slotDisplays.set(slot, display);
      return;
    }
    const place = this.display.slot(slot);
    if (place) place.replaceDisplay(display);
    else error(`Armature.setSlotDisplay: slot not found(${slot} in ${this.named})`);
  }

  /** Shows another display of the same skeleton in a slot. */
  changeSlotDisplay(slot: string, name: string): void {
    if (!this.display) return;
    const place = this.display.slot(slot);
    if (place) place.changeDisplay(name);
    else error('骨骼不存在', this.named, slot);
  }

  /** Lights the figure up for a moment. */
  setBright(): void {
    const { display } = this;
    if (!display) return;
    display.filters = [colorFilter(BRIGHT)];
    tween(display).wait(BRIGHT_MS).set({ filters: [] });
  }

  // Life

  /** Frees the figure. The next visit to the stage makes a new one. */
  dispose(): void {
    this.display?.destroy();
    this.display = undefined;
    this.motion.use(undefined);
  }

  override destroy(options?: DestroyOptions): void {
    this.dispose();
    clock.clearTimer(this.timer);
    super.destroy(options);
  }

  protected override enterStage(): void {
    this.onAdd();
  }

  protected override leaveStage(): void {
    this.sheet.hold(undefined);
    if (this.display) dbFactory.clock.remove(this.display);
  }

  private load(): void {
    const name = this.named;
    if (this.loading === name) return;
    this.loading = name;
    loadArmatureRes(name, () => {
      if (this.loading === name) this.onLoad();
    });
  }

  private onLoad(): void {
    this.loading = undefined;
    clock.clearTimer(this.timer);
    this.timer = undefined;
    if (this.onStage) this.onAdd();
  }

  private onAdd(): void {
    if (!isArmatureLoaded(this.named)) {
      // the scene that had it is over; a figure that outlives its scene stays as it is
      if (!this.display) this.load();
      return;
    }
    if (!this.display) this.buildDisplay();
    if (this.display) {
      dbFactory.clock.add(this.display);
      this.sheet.hold(this.named + ENDINGS.texture);
    } else this.timer ??= clock.setTimeout(this.onTimeout, this, LOAD_TIMEOUT_SEC * 1000);
  }

  private buildDisplay(): void {
    const figure = dbFactory.build(this.named);
    if (!figure) return;
    this.display = this.addChildAt(figure, 0);
    figure.on('complete', this.onAnimComplete, this);
    figure.on('loopComplete', this.looped.invoke, this.looped);
    this.scaleContent();
    this.motion.use(figure.animation);
    for (const [slot, display] of this.slotDisplays) this.setSlotDisplay(slot, display);
    this.slotDisplays.clear();
  }

  private onAnimComplete(anim: string): void {
    if (!this.groups.has(anim)) this.ended.invoke();
  }

  private onTimeout(): void {
    this.timer = undefined;
    this.ended.invoke();
  }
}
