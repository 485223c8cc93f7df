/**
 * What the client runs in.
 *
 * @namespace global
 */
import { clock } from '#engine/clock';
import { noop } from '../helpers/shared.ts';
import { query } from '../query.ts';
import { miniHosts } from './device.ts';

export function isMiniGame(): boolean {
  return miniHosts().length > 0;
}

export function isTestMiniGame(): boolean {
  return isMiniGame() || Boolean(query.intro);
}

/** Whether web addresses use https. */
export function useHttps(): boolean {
  return globalThis.location?.protocol === 'https:' || query.https === '1';
}

/** Calls two deferred rounds later, when widgets made meanwhile have been laid out. */
export function callTwiceLater(fn: () => unknown = noop): void {
  clock.callLater(() => clock.callLater(fn));
}

export function getGlobal(): typeof globalThis {
  return globalThis;
}

export function isStrictMode(this: unknown): boolean {
  return this === undefined;
}
