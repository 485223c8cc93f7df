/**
 * Errors that nobody caught.
 *
 * @namespace kdbg
 */
import { clock } from '#engine/clock';
import { config } from '../config.ts';
import { error } from '../log.ts';
import { captureException } from './crash.ts';
import { getErrorString } from './errors.ts';

/** An error that repeats in every frame is logged once in this time. */
const QUIET_MS = 2000;

/** Logs the page's uncaught errors; outside debug builds a failing frame also ends the game loop. Returns the undoing. */
export function watchError(page: EventTarget = window): () => void {
  let last = Number.NEGATIVE_INFINITY;
  const onError = (event: Event) => {
    const now = performance.now();
    if (now - last < QUIET_MS) return;
    last = now;
    error(getErrorString(event));
  };
  page.addEventListener('error', onError);
  const unguard = config.debug ? undefined : guardFrames();
  return () => {
    page.removeEventListener('error', onError);
    unguard?.();
  };
}

/** After a failing frame the game's code does not run again; the engine goes on drawing. */
function guardFrames(): () => void {
  const advance = clock.advance;
  clock.advance = () => {
    try {
      advance.call(clock);
    } catch (failure) {
      clock.dropTicks();
      const text = getErrorString(failure);
      error(text);
      captureException(text);
    }
  };
  return () => {
    clock.advance = advance;
  };
}
