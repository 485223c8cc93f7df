/** Countdowns to a moment of server time, ticking once a second for as long as their owner lives. */
import type { Label } from '#engine/text/label';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';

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

export interface ActTimer {
  end: number;
  label: Label;
  /** the interface text around the duration; null shows the duration alone */
  textKey: string | null;
  format?: ((rest: number) => string) | undefined;
}

/** The text of an activity's countdown: hours, minutes and seconds unless the caller formats them. */
export const restText = ({ format }: ActTimer, rest: number): string =>
  format ? format(rest) : duration2hhmmss(rest, true);
