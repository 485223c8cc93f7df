/** Countdowns to a moment of server time, ticking once a second for as long as their owner lives. */
import type { Label } from '#engine/text/label';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { findAncestor } from './placing.ts';
import { TimeLeft } from './widgets/timeLeft.ts';

interface Timers {
  setInterval(call: () => unknown, self: unknown, delay: number): number;
  clearInterval(timer: number | undefined): void;
}

/**
 * Follows an end time in milliseconds: each value gives a countdown of whole seconds, rounded up, that goes on below 0;
 * a moment that is over, or none, gives -1 once.
 */
export function countSeconds(owner: Timers, tick: (seconds: number) => unknown): (end: number) => void {
  let timer: number | undefined;
  return (end) => {
    owner.clearInterval(timer);
    const rest = end - getServerTime();
    if (!(rest > 0)) {
      tick(-1);
      return;
    }
    let seconds = Math.ceil(rest / OneSecond);
    tick(seconds);
    timer = owner.setInterval(() => tick(--seconds), null, OneSecond);
  };
}

interface ActTimer {
  /** a negative one never comes */
  end: number;
  label: Label;
  /** the interface text around the duration; null shows the duration alone */
  textKey: string | null;
  format?: ((rest: number) => string) | undefined;
  /** Once. Without it, the label stays at zero. */
  onEnd?: (() => unknown) | undefined;
}

type Tell = (label: Label, textKey: string, text: string) => unknown;

/** Counts down to the end of an activity, the last one that was named. What has no end shows no label, and is never over. */
export class ActCountdown {
  private timer?: ActTimer;
  private interval?: number;

  constructor(
    private readonly owner: Timers,
    private readonly tell: Tell,
  ) {}

  start(timer: ActTimer): void {
    this.stop();
    this.timer = timer;
    const isEndless = timer.end < 0;
    (findAncestor(timer.label, TimeLeft) ?? timer.label).showing = !isEndless;
    if (isEndless) return;
    this.interval = this.owner.setInterval(this.tick, this, OneSecond);
    this.tick();
  }

  private stop(): void {
    this.owner.clearInterval(this.interval);
    this.interval = undefined;
  }

  /** Hours, minutes and seconds unless the caller formats them. */
  tick(): void {
    const { timer } = this;
    if (!timer || timer.end < 0) return;
    const { end, label, textKey, format, onEnd } = timer;
    const rest = Math.max(0, end - getServerTime());
    if (rest < 1 && onEnd) {
      this.stop();
      onEnd();
      if (this.timer !== timer || label.destroyed) return; // the label counts down to another end now
    }
    const text = format ? format(rest) : duration2hhmmss(rest, true);
    if (textKey === null) label.text = text;
    else this.tell(label, textKey, text);
  }
}
