/**
 * Plays a tween group of a skin for the view that owns it.
 *
 * @namespace kui
 */
import type { TweenGroup } from '#engine/display/tweenGroup';
import { assert, error } from '#framework/log';

type Callback = (completed: boolean) => unknown;

export class TweenGroupControl {
  private group: TweenGroup | undefined;
  private looping = false;
  private callback: Callback | undefined;

  constructor(group: TweenGroup) {
    this.group = group;
    group.on('complete', this.onComplete, this);
  }

  get tweenGroup(): TweenGroup | undefined {
    return this.group;
  }

  /** `callback` hears true at the end, or false when something else is played, or nothing any more, before that. */
  play(time = 0, callback?: Callback, self?: unknown): void {
    if (!this.group) {
      error('destroyed TweenGroupControl');
      return;
    }
    this.exchange(callback?.bind(self))?.(false);
    this.group?.play(time);
  }

  loop(time = 0): void {
    if (!this.alive()) return;
    this.exchange()?.(false);
    this.looping = true;
    this.group?.play(time);
  }

  pause(): void {
    if (this.alive()) this.group?.pause();
  }

  resume(): void {
    if (this.alive()) this.group?.resume();
  }

  stop(): void {
    if (!this.alive()) return;
    this.exchange()?.(false);
    this.looping = false;
    this.group?.stop();
  }

  destroy(): void {
    if (!this.group) return;
    this.stop();
    this.group.off('complete', this.onComplete, this);
    this.group = undefined;
  }

  private alive(): boolean {
    assert(this.group, 'destroyed TweenGroupControl');
    return !!this.group;
  }

  /** The next callback takes the place of the present one, which is to be called only then: it may play something. */
  private exchange(next?: Callback): Callback | undefined {
    const { callback } = this;
    this.callback = next;
    return callback;
  }

  private onComplete(): void {
    const callback = this.exchange();
    if (this.looping) this.group?.play(0);
    callback?.(true);
  }
}
