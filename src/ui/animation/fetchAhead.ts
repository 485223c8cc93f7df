/*
 * Starts loading, without waiting, each distinct name that `resources` has but cannot yet give; a
 * failure is only logged.
 */
import { resources } from '#engine/resources/resources';
import { error } from '#framework/log';

/** Fetches what will be shown soon. */
export function fetchAhead(names: Iterable<string>): void {
  for (const name of new Set(names)) {
    if (resources.has(name) && !resources.get(name))
      resources.getAsync(name).catch((failure) => error(String(failure)));
  }
}
