/**
 * Shows one frame clip, and plays it as soon as its atlas is loaded:
 *
 *     const flash = new MClip('effect_strengthen_1', undefined, 1);
 *     flash.autoRemove = true;
 *     panel.addChild(flash);
 *
 *     <kstd:MClip movieClipName="effect_circle_light" />
 *
 * Raises `load`, as images do, whenever it shows another clip. It takes no room in layouts; the size of the picture is
 * that of its `display`.
 *
 * @namespace kstd
 */
import type { DestroyOptions } from 'pixi.js';
import type { MovieClip } from '#engine/clips/movieClip';
import { clock } from '#engine/clock';
import { CallbackList } from '#framework/actions/callbackList';
import { gameCache } from '#framework/pools/gameCache';
import { AnimationBox } from './animationBox.ts';
import { getFname } from './clipNames.ts';
import { fetchClip } from './clipPool.ts';
import { findClipFactory, loadMovieClipRes } from './clipRes.ts';
import { HeldSheet } from './heldSheet.ts';

export class MClip extends AnimationBox<MovieClip> {
  private clipName = '';
  private atlas: string | undefined;
  /** for an atlas that is loading; until then it shows what it did */
  private waits = false;
  /** the sheet of what it shows */
  private shown: string | undefined;
  private readonly sheet = new HeldSheet();
  /** -1 is for ever */
  private times = -1;
  /** where the clip is to stand when it comes; 0: it plays */
  private stopFrame = 0;
  private pauses = 0;
  /** the pause has interrupted it */
  private interrupted = false;
  private speed = 1;
  private removes = false;
  /** leaving the stage ends it: whoever comes back is asked anew to tell its end */
  private tellsEnd = false;
  private onceEnd = new CallbackList();
  private readonly eachEnd = new CallbackList();
  private readonly eachLoop = new CallbackList();

  constructor(name?: string, atlas?: string, loop = -1) {
    super();
    this.times = loop;
    if (name) this.setAnim(name, atlas);
  }

  /** Shows another clip, which begins to play. */
  setAnim(name: string, atlas?: string): void {
    if (this.destroyed || (name === this.clipName && atlas === this.atlas)) return;
    this.clipName = name;
    this.atlas = atlas;
    if (findClipFactory(this.file)) {
      this.change();
      clock.callLater(() => this.emit('load')); // for those who listen as soon as they have it
      return;
    }
    this.waits = true;
    loadMovieClipRes(this.file, this.onLoad, this);
  }

  get movieClipName(): string {
    return this.clipName;
  }
  set movieClipName(name: string) {
    this.setAnim(name, this.atlas);
  }

  /** Undefined when the atlas is called like the clip. A skin names it before the clip. */
  get movieClipAtlas(): string | undefined {
    return this.atlas;
  }
  set movieClipAtlas(atlas: string | undefined) {
    if (this.clipName) this.setAnim(this.clipName, atlas);
    else this.atlas = atlas;
  }

  // Playing

  /** Plays from a frame, or on from where it stands; the first frame is 1. During a pause only the count matters. */
  play(frame = -1, loop = -1): void {
    this.times = loop;
    this.stopFrame = 0;
    const { display } = this;
    if (!display) return;
    if (frame >= 0 && !this.pauses) display.gotoAndPlay(frame, loop);
    else display.play(loop);
    this.holdBack(display);
  }

  stopAt(frame: number): void {
    this.interrupted = false;
    if (this.display) this.display.gotoAndStop(frame);
    else this.stopFrame = frame;
  }

  /** Goes on after as many calls of `resume`. */
  pause(): void {
    if (!this.pauses++ && this.display) this.holdBack(this.display);
  }

  /** What had ended or stood still before the pause stays so. */
  resume(): void {
    if (!this.pauses || --this.pauses || !this.interrupted) return;
    this.interrupted = false;
    this.display?.play();
  }

  /** How often it plays; -1 is for ever. */
  get loop(): number {
    return this.times;
  }
  set loop(times: number) {
    this.play(-1, times);
  }

  get isPlaying(): boolean {
    return !!this.display?.isPlaying;
  }

  get isPaused(): boolean {
    return this.pauses > 0;
  }

  get timeScale(): number {
    return this.speed;
  }
  set timeScale(speed: number) {
    this.speed = speed;
    if (this.display) this.display.frameRate = this.display.clip.frameRate * speed;
  }

  // The end. Leaving the stage drops all of these calls.

  byAnimComplete<T>(fn: (this: T) => unknown, thisObj?: T): void {
    this.eachEnd.push(fn, thisObj);
    this.tellsEnd = true;
  }

  onceAnimComplete<T>(fn: (this: T) => unknown, thisObj?: T): void {
    this.onceEnd.push(fn, thisObj);
    this.tellsEnd = true;
  }

  byLoopComplete<T>(fn: (this: T) => unknown, thisObj?: T): void {
    this.eachLoop.push(fn, thisObj);
  }

  /** Drops these calls. Who listens to the wrapper itself stays. */
  override removeAllListeners(event?: string | symbol): this {
    if (event !== undefined || this.destroyed) return super.removeAllListeners(event as never);
    for (const calls of [this.onceEnd, this.eachEnd, this.eachLoop]) calls.clear();
    this.tellsEnd = false;
    return this;
  }

  /** Takes itself off its parent in the end. */
  get autoRemove(): boolean {
    return this.removes;
  }
  set autoRemove(on: boolean) {
    this.removes = on;
    if (on) this.tellsEnd = true;
  }

  // Life

  override destroy(options?: DestroyOptions): void {
    if (this.display) this.giveBack(this.display);
    this.display = undefined;
    super.destroy(options);
  }

  protected override enterStage(): void {
    this.hold();
  }

  protected override leaveStage(): void {
    this.hold();
    this.removeAllListeners();
  }

  private get file(): string {
    return getFname(this.clipName, this.atlas);
  }

  private hold(): void {
    this.sheet.hold(this.onStage ? this.shown : undefined);
  }

  private onLoad(): void {
    // meanwhile it may show something else already, or wait for another atlas
    if (!this.waits || this.destroyed || !findClipFactory(this.file)) return;
    this.change();
    this.emit('load');
  }

  private change(): void {
    if (this.display) this.giveBack(this.display);
    const clip = fetchClip(this.clipName, this.file);
    this.display = this.addChildAt(clip, 0);
    clip.on('complete', this.onEnd, this);
    clip.on('loopComplete', this.onLoop, this);
    this.scaleContent();
    this.timeScale = this.speed;
    this.waits = false;
    this.shown = `${this.file}_png`;
    this.tellsEnd ||= this.removes;
    this.hold();
    this.start(clip);
  }

  private giveBack(clip: MovieClip): void {
    this.removeChild(clip);
    clip.off('complete', this.onEnd, this);
    clip.off('loopComplete', this.onLoop, this);
    gameCache.recycle(clip);
  }

  private start(clip: MovieClip): void {
    if (this.stopFrame) clip.gotoAndStop(this.stopFrame);
    else clip.gotoAndPlay(1, this.times);
    this.stopFrame = 0;
    this.holdBack(clip);
  }

  /** What plays during a pause waits for its end. */
  private holdBack(clip: MovieClip): void {
    this.interrupted = this.pauses > 0 && clip.isPlaying;
    if (this.interrupted) clip.stop();
  }

  private onEnd(): void {
    if (!this.tellsEnd) return;
    const once = this.onceEnd;
    this.onceEnd = new CallbackList(); // for who waits for the next end
    once.invoke();
    this.eachEnd.invoke(false);
    if (this.removes) this.removeFromParent();
  }

  private onLoop(): void {
    this.eachLoop.invoke(false);
  }
}
