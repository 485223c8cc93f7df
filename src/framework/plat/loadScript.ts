/**
 * Code that is fetched during the run. It comes from where the build says, and from nowhere else.
 *
 * @namespace kstd
 */
import { config } from '../config.ts';
import { error } from '../log.ts';
import { isMiniGame } from './environment.ts';

/**
 * Adds the script to the page. `onLoad` hears true when it has run, false when it could not be loaded or may not be:
 * whoever waits for it has failed then. Only web pages load scripts; elsewhere the answer is true at once.
 */
export function loadScript(url: string, onLoad: (loaded: boolean) => unknown, anonymous = false): void {
  if (isMiniGame()) {
    onLoad(true);
    return;
  }
  const end = (loaded: boolean) => {
    if (!loaded) error('loadScript: ', url.split('?')[0]);
    onLoad(loaded);
  };
  if (!isOurCode(url)) {
    end(false);
    return;
  }
  const script = document.createElement('script');
  if (anonymous) script.crossOrigin = 'anonymous';
  script.onload = () => end(true);
  script.onerror = () => end(false);
  script.src = url;
  document.head.append(script);
}

/** Below the content root, or an address that the build names. */
export function isOurCode(url: string): boolean {
  const asked = absolute(url);
  if (!asked) return false;
  const roots = [config.cdnRoot, config.kexjs, config.consoleUrl, ...(config.scriptRoots ?? [])];
  return roots.some((root) => {
    const allowed = root ? absolute(root) : undefined;
    return !!allowed && (allowed.endsWith('/') ? asked.startsWith(allowed) : asked === allowed);
  });
}

/** Without its query, its scheme as written: an address that was configured with https stays there. */
function absolute(url: string): string | undefined {
  const base = globalThis.document?.baseURI;
  if (!URL.canParse(url, base)) return undefined;
  const { protocol, origin, pathname } = new URL(url, base);
  return /^https?:$/.test(protocol) ? origin + pathname : undefined;
}
