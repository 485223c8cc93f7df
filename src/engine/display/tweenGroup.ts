/**
 * Movements of a skin's parts, written down in the skin and played by the panel that has it:
 *
 *     <tweenGroup id="animOpen" tweens={[
 *       { part: 'window', steps: [{ set: { alpha: 0 } }, { to: { alpha: 1 }, ms: 220, ease: 'quadOut' }] },
 *       { part: 'lamp', steps: [{ wait: 100 }, { to: { scaleX: 1.2 }, ms: 900, ease: 'sineInOut' }], loop: -1 },
 *     ]} />
 *
 * Raises `complete` when the longest movement has ended; endless ones go on until `stop`.
 *
 * @namespace ui
 */
import { EventEmitter } from 'pixi.js';
import type { EaseName } from '../ease.ts';
import { report } from '../report.ts';
import type { SkinValue } from '../skins/format.ts';
import { type Tween, tween } from '../tween.ts';

type Values = { [member: string]: SkinValue };

export type TweenStep = { set: Values } | { to: Values; ms: number; ease?: EaseName } | { wait: number };

export type PartTween = {
  /** the id of what moves */
  part: string;
  steps: TweenStep[];
  /** how often in all; -1 is for ever */
  loop?: number;
};

export class TweenGroup extends EventEmitter<'complete'> {
  tweens: PartTween[] = [];
  private parts: Record<string, object> = {};
  private running: Tween<object>[] = [];

  /** The skin is built. */
  useParts(parts: Record<string, object>): void {
    this.parts = parts;
    for (const { part } of this.tweens) if (!parts[part]) report.error(`A tween group moves ${part}, which is no part`);
  }

  /** Plays all movements from that time on, in milliseconds. */
  play(time = 0): void {
    this.stop();
    let length = 0;
    for (const { part, steps, loop = 1 } of this.tweens) {
      if (!this.parts[part]) continue;
      this.running.push(start(this.parts[part], steps).loop(loop));
      length = Math.max(length, loop * steps.reduce((sum, step) => sum + msOf(step), 0));
    }
    const endless = this.tweens.length > 0 && this.tweens.every(({ loop = 1 }) => loop < 0);
    for (const running of this.running) running.skip(time);
    if (endless) return;
    // comes last, so that everything stands in its place when the end is told
    const end = tween<object>(this).wait(length).call(this.finish, this);
    this.running.push(end);
    if (time) end.skip(time);
  }

  pause(): void {
    for (const running of this.running) running.pause();
  }

  resume(): void {
    for (const running of this.running) running.resume();
  }

  /** Leaves everything where it stands. */
  stop(): void {
    for (const running of this.running) running.stop();
    this.running = [];
  }

  /** A group ends with its skin; tweens ask this of what they move. */
  get destroyed(): boolean {
    return this.tweens.some(({ part }) => (this.parts[part] as { destroyed?: boolean } | undefined)?.destroyed);
  }

  private finish(): void {
    this.emit('complete');
  }
}

const msOf = (step: TweenStep): number => ('wait' in step ? step.wait : 'ms' in step ? step.ms : 0);

function start(part: object, steps: TweenStep[]): Tween<object> {
  const moving = tween(part);
  for (const step of steps) {
    if ('wait' in step) moving.wait(step.wait);
    else if ('set' in step) moving.set(step.set);
    else moving.to(step.to, step.ms, step.ease);
  }
  return moving;
}
