/** @namespace global */
import { resources } from '#engine/resources/resources';
import type { Sound, SoundChannel } from '#engine/sound';
import { removeTweens, tween } from '#engine/tween';
import { type CallbackPair, callArray } from '../helpers/shared.ts';
import { error } from '../log.ts';
import { MUSIC, type SoundRow } from './soundRow.ts';

/** One sound that plays or waits for its turn. */
export class SFX {
  /** wanted to play, even while it is loading */
  isPlaying = false;
  isDestroy = false;
  /** in the player's own time, however fast the game runs */
  readonly born = performance.now();
  private sound: Sound | undefined;
  private channel: SoundChannel | undefined;
  private pausePos: number | undefined;
  private ended: CallbackPair<[]> | undefined;

  constructor(readonly cdata: SoundRow) {}

  /** From the beginning. */
  play(): void {
    if (this.isDestroy) return;
    this.isPlaying = true;
    if (this.sound) this.start(0);
    else void this.load();
  }

  pause(): void {
    this.isPlaying = false;
    if (this.channel) this.pausePos = this.channel.position; // it may be paused for two reasons
    this.silence();
  }

  /** From where it was paused. */
  resume(): void {
    if (this.isDestroy) return;
    this.isPlaying = true;
    if (!this.sound) {
      void this.load();
      return;
    }
    const position = this.pausePos ?? 0;
    this.pausePos = undefined;
    try {
      this.start(position);
    } catch (failure) {
      error('resume sound error:', failure);
    }
  }

  fadeOut(): void {
    if (!this.channel) return;
    removeTweens(this.channel);
    tween(this.channel)
      .to({ volume: 0 }, this.cdata.fadeOut || 1000)
      .call(this.stop, this);
  }

  stop(): void {
    this.isPlaying = false;
    if (!this.channel) return;
    this.silence();
    this.end();
  }

  /** It never plays again: music fades away, effects stop. */
  destroy(): void {
    this.isDestroy = true;
    if (this.cdata.type === MUSIC) this.fadeOut();
    else this.stop();
  }

  /** Is called once, when it ends or is stopped, in place of an earlier one. */
  onceEnd(fn: () => unknown, self?: unknown): void {
    this.ended = [fn, self];
  }

  /** The browser has not let it start yet. */
  get isStuck(): boolean {
    return this.channel?.position === 0;
  }

  private async load(): Promise<void> {
    try {
      this.sound = await resources.getAsync<Sound>(this.cdata.res);
    } catch {
      this.end(); // others need not wait for it; the next `play` tries again
      return;
    }
    this.sound.type = this.cdata.type === MUSIC ? 'music' : 'effect';
    if (this.isPlaying && !this.isDestroy && !this.channel) this.start(0);
  }

  private start(position: number): void {
    this.silence();
    if (!this.sound) return;
    const channel = this.sound.play(position, this.cdata.loop);
    channel.volume = this.cdata.volume || 1;
    channel.onComplete = () => {
      this.channel = undefined;
      this.isPlaying = false;
      this.end();
    };
    this.channel = channel;
  }

  private silence(): void {
    if (!this.channel) return;
    removeTweens(this.channel);
    this.channel.stop();
    this.channel = undefined;
  }

  private end(): void {
    const { ended } = this;
    this.ended = undefined;
    if (ended) callArray(ended);
  }
}
