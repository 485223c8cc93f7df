/**
 * Movements in time, step by step:
 *
 *     tween(panel).to({ x: 100 }, 300, 'quadOut').wait(50).call(done);
 *     tween(hand).to({ y: 5 }, 300).to({ y: 0 }, 300).loop();
 *     removeTweens(panel);
 *
 * Any object will do, and each of its properties, accessors included. Several tweens of one object run side by side.
 */
import { clock } from './clock.ts';
import { type Ease, type EaseName, eases } from './ease.ts';
import { released, taken } from './live.ts';

interface Step {
  ms: number;
  /** `share` of the step has passed; the last call gets 1 */
  move?(share: number): void;
}

const tweens = new Set<Tween<object>>();

export class Tween<T extends object> {
  private readonly steps: Step[] = [];
  private at = 0;
  private spent = 0;
  /** rounds to play, this one included; below 0 for ever */
  private rounds = 1;
  private time = clock.now();
  private paused = false;
  private ended = false;
  private change?: () => unknown;

  constructor(readonly target: T) {
    // here whoever made the mistake hears of it; later every frame of the game would fail
    if (!(target instanceof Object)) throw new TypeError('A tween needs something to move.');
    taken('tween', this);
    tweens.add(this);
    clock.startTick(advanceAll);
  }

  /**
   * Moves numbers to these values; all others change at the end of the step. It sets off from what it finds when the
   * step begins for the first time, also in later rounds of a loop.
   */
  to(values: Partial<T>, ms = 0, ease: EaseName | Ease = 'linear'): this {
    const { target } = this;
    const curve = typeof ease === 'string' ? (eases.get(ease) as Ease) : ease;
    const names = Object.keys(values) as (keyof T)[];
    let from: T[keyof T][] | undefined;
    return this.add(ms, (share) => {
      from ??= names.map((name) => target[name]);
      const way = curve(share);
      for (let i = 0; i < names.length; i++) {
        const start = from[i];
        const end = values[names[i]] as T[keyof T];
        if (typeof start === 'number' && typeof end === 'number') {
          target[names[i]] = (way === 1 ? end : start + (end - start) * way) as T[keyof T];
        } else if (share === 1) target[names[i]] = end;
      }
      this.change?.();
    });
  }

  /** Sets values. As the first step it does so at once, so that nothing is drawn as it was before. */
  set(values: Partial<T>): this {
    if (!this.steps.length) Object.assign(this.target, values);
    return this.add(0, () => {
      Object.assign(this.target, values);
      this.change?.();
    });
  }

  wait(ms: number): this {
    return this.add(ms);
  }

  call<A extends unknown[]>(call: (...args: A) => unknown, self?: unknown, ...args: A): this {
    return this.add(0, () => call.apply(self, args));
  }

  /** Plays all steps so many times in all; -1 is for ever. */
  loop(times = -1): this {
    this.rounds = times;
    return this;
  }

  /** Is called after every change of the target. */
  onChange(call: () => unknown, self?: unknown): this {
    this.change = () => call.call(self);
    return this;
  }

  /** Moves on at once, without waiting for the next frame; `skip(0)` shows the very beginning. */
  skip(ms: number): this {
    this.advance(ms);
    return this;
  }

  pause(): void {
    this.paused = true;
  }

  resume(): void {
    if (this.paused) this.time = clock.now();
    this.paused = false;
  }

  /** Ends it where it stands. */
  stop(): void {
    if (this.ended) return;
    this.ended = true;
    released(this);
    tweens.delete(this);
    if (!tweens.size) clock.stopTick(advanceAll);
  }

  /** Brings the tween to the time of this frame. */
  follow(time: number): void {
    const ms = time - this.time;
    if (this.paused || ms <= 0) return; // no time has passed when it was made within this frame
    this.time = time;
    if ('destroyed' in this.target && this.target.destroyed) this.stop();
    else this.advance(ms);
  }

  private add(ms: number, move?: Step['move']): this {
    this.steps.push({ ms, move });
    return this;
  }

  private advance(ms: number): void {
    let rest = ms;
    while (!this.ended && !this.paused) {
      const step = this.steps[this.at];
      if (!step) {
        if (!this.nextRound()) return;
        continue;
      }
      const spent = this.spent + rest;
      if (spent < step.ms) {
        this.spent = spent;
        step.move?.(spent / step.ms);
        return;
      }
      rest = spent - step.ms;
      this.spent = 0;
      this.at++; // before the step's own code, which may fail or look at the tween
      step.move?.(1);
    }
  }

  /** False when nothing is left to do in this frame. */
  private nextRound(): boolean {
    if (this.rounds === 1 || !this.steps.length) {
      this.stop();
      return false;
    }
    if (this.rounds > 0) this.rounds--;
    this.at = 0;
    return this.steps.some((step) => step.ms > 0); // a loop without any duration turns once a frame
  }
}

/** A new tween of the object; it starts with the next frame. */
export const tween = <T extends object>(target: T): Tween<T> => new Tween(target);

/** Ends all tweens of the object where they stand. */
export function removeTweens(target: object): void {
  for (const tween of tweens) if (tween.target === target) tween.stop();
}

/** Ends every tween there is, for tests. */
export function removeAllTweens(): void {
  for (const tween of tweens) tween.stop();
}

function advanceAll(time: number): void {
  for (const tween of tweens) tween.follow(time);
}
