import { OneHour } from '#framework/time/serverTime';
import { midnightBefore } from '#server/wallClock';

let shift = 0;

/** Each game does so as it opens: those that follow each other in a worker share this clock. */
export function beginAtNoon(): void {
  const now = Date.now();
  shift = midnightBefore(now) + 12 * OneHour - now;
}

/** A server's clock that shows noon in the realm as the game opens: at night some features rest. */
export const atNoon = (): number => Date.now() + shift;
