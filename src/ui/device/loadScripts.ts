/**
 * Code files that are fetched during the run, from the content root unless the address is a whole one. Whoever waits
 * hears true when they have run, and false when one could not be loaded or may not be.
 *
 * @namespace util
 */
import { config } from '#framework/config';
import { loadScript as load } from '#framework/plat/loadScript';

type Done = (loaded: boolean) => unknown;

const addressOf = (file: string): string => (/^https?:\/\//i.test(file) ? file : config.cdnRoot + file);

export function loadSingleScript(file: string, done: Done): void {
  load(addressOf(file), done, true);
}

/** One after another; a file that fails is the last one. */
export function loadScript([file, ...others]: readonly string[], done: Done): void {
  loadSingleScript(file, (loaded) => {
    if (loaded && others.length) loadScript(others, done);
    else done(loaded);
  });
}

/** `anonymous`: the request carries no cookies. */
export function loadOneScript(file: string, anonymous = true): Promise<boolean> {
  return new Promise((done) => load(addressOf(file), done, anonymous));
}
