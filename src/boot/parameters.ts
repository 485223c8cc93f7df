/**
 * Reads the page parameters.
 *
 * @namespace global
 */
import { config } from '#framework/config';
import { miniHosts } from '#framework/plat/device';
import { query, setQuery } from '#framework/query';

/** The value of a bare name. It is neither empty nor "1" nor "false", so it switches a flag on and says no more. */
const BARE = 'on';

/** The parameters of an address's query text, such as "?a=1&b". A later one wins over an earlier one of its name. */
export function extract_search(text: string | null): Record<string, string> {
  const parameters: Record<string, string> = Object.create(null);
  for (const piece of (text ?? '').slice(1).split('&')) {
    const [name, value = BARE] = piece.split('=');
    if (name) parameters[decode(name)] = decode(value);
  }
  return parameters;
}

/** A piece with a broken escape stays as it is. */
function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** Fills `query`: what the page says, then what the build says. */
export function initQuery(): void {
  setQuery(miniHosts().length ? { https: '1' } : extract_search(location.search));
  query.language ||= 'zh_cn';
  if (!query.sdk && config.kexSDK) {
    query.sdk = config.kexSDK;
    query.ssl = '1';
  }
  query.app_id ||= config.kexAppId;
  query.kec_id ||= config.kexKecId;
  if (config.caddoH5Page && location.host + location.pathname === config.caddoH5Page) {
    Object.assign(query, { language: 'en', ssl: '1', sdk: 'caddoH5', kec_id: '100', app_id: '101', pay: '1' });
  }
}
