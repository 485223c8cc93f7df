import { getErrorString } from '#framework/debug/errors';
import { error } from '#framework/log';

/** One feature's failure must not keep the others from what is theirs. */
export function attempt(run: () => unknown): void {
  try {
    run();
  } catch (failure) {
    error(getErrorString(failure));
  }
}
