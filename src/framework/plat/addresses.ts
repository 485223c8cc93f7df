/**
 * Schemes of addresses: a page that came over https may not use plain connections.
 *
 * @namespace kstd
 */

import { query } from '../query.ts';
import { isMiniGame, useHttps } from './environment.ts';

/** Whether websockets are encrypted. */
export function useSSL(): boolean {
  return (!isMiniGame() && globalThis.location?.protocol === 'https:') || query.ssl === '1';
}

/** The address with the scheme that this page may use. One without a scheme gets `scheme`, if there is any. */
export function tURL(url: string, scheme?: string): string {
  const [, own, rest = url] = /^([\w+.-]*):\/\/(.*)$/s.exec(url) ?? [];
  const wanted = own ?? scheme;
  return wanted === undefined ? url : `${allowed(wanted)}://${rest}`;
}

function allowed(scheme: string): string {
  if (scheme === 'http' || scheme === 'https') return useHttps() ? 'https' : 'http';
  if (scheme === 'ws' || scheme === 'wss') return useSSL() ? 'wss' : 'ws';
  return scheme;
}

export function openUrl(url: string): void {
  globalThis.open?.(url);
}
