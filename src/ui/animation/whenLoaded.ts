import { resources } from '#engine/resources/resources';
import { handleError } from '#framework/debug/errors';
import { error } from '#framework/log';

/** Loads resources and calls back with them. When one cannot be loaded that is logged, and nobody is called. */
export function whenLoaded<T extends unknown[]>(names: string[], call: (...contents: T) => void): void {
  Promise.all(names.map((name) => resources.getAsync(name)))
    .then(
      (contents) => call(...(contents as T)),
      (failure) => error(String(failure)),
    )
    .catch(handleError);
}
