import { Sprite } from 'pixi.js';
import { clock } from '../clock.ts';
import type { ClipData } from './clipAtlas.ts';

/** The playing clips that the last picture held. Those that are off the stage stand still and cost nothing. */
const onScreen = new Set<MovieClip>();

/**
 * Shows a frame clip. Frames count from 1; play counts from 1, and -1 is for ever.
 *
 * Events: `loopComplete` when another round begins, `complete` when the last one has ended.
 */
export class MovieClip extends Sprite {
  /** frames a second */
  frameRate: number;
  /** rounds to play, the present one included */
  private rounds = 0;
  /** frames that have passed since the round began */
  private passed = 0;
  private time = 0;

  constructor(readonly clip: ClipData) {
    super(clip.frames[0]);
    this.frameRate = clip.frameRate;
    this.eventMode = 'none';
  }

  get totalFrames(): number {
    return this.clip.frames.length;
  }

  get currentFrame(): number {
    return Math.floor(this.passed) + 1;
  }

  get isPlaying(): boolean {
    return !!this.onRender;
  }

  /** Plays on from the present frame, without a count for the rounds that were left. */
  play(times = this.rounds): void {
    this.rounds = times;
    if (!times) return;
    this.time = clock.now();
    this.onRender = this.seen;
  }

  gotoAndPlay(frame: number, times?: number): void {
    this.moveTo(frame);
    this.play(times);
  }

  gotoAndStop(frame: number): void {
    this.stop();
    this.moveTo(frame);
  }

  stop(): void {
    this.onRender = null;
    onScreen.delete(this);
    if (!onScreen.size) clock.stopTick(advanceAll);
  }

  override destroy(options?: Parameters<Sprite['destroy']>[0]): void {
    this.stop();
    super.destroy(options);
  }

  /** Each drawing asks for the next step, so that whatever is not drawn does not move. */
  private seen(): void {
    onScreen.add(this);
    clock.startTick(advanceAll);
  }

  /** Brings the clip to the time of this frame. One that was away does not catch up. */
  follow(time: number): void {
    const ms = Math.min(time - this.time, 100 * clock.speed);
    this.time = time;
    this.passed += (ms * this.frameRate) / 1000;
    while (this.passed >= this.totalFrames) {
      if (this.rounds > 0) this.rounds--;
      if (!this.rounds) {
        this.gotoAndStop(this.totalFrames);
        this.emit('complete');
        return;
      }
      this.passed -= this.totalFrames;
      this.emit('loopComplete');
      if (!this.isPlaying) return;
    }
    this.draw();
  }

  private moveTo(frame: number): void {
    this.passed = Math.max(0, Math.min(frame, this.totalFrames) - 1);
    this.draw();
  }

  private draw(): void {
    this.texture = this.clip.frames[Math.floor(this.passed)];
  }

  protected override updateBounds(): void {
    const { left, top, right, bottom } = this.clip.box;
    this._bounds.set(left, top, right, bottom);
  }
}

function advanceAll(time: number): void {
  if (!onScreen.size) clock.stopTick(advanceAll);
  for (const clip of onScreen) clip.follow(time);
  onScreen.clear();
}
