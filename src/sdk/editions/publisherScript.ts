import { error } from '#framework/log';
import { secureAddress } from '#framework/plat/editionSettings';
import { loadOneScript } from '#ui/device/loadScripts';

/**
 * Loads a publisher's script and gives the object that it leaves on the page; none when either does not come. The address
 * is one of the settings: a file of the page's own folder, or a whole one, which is asked for over https only.
 */
export async function loadPublisher<T>(address: string | undefined, name: string): Promise<T | undefined> {
  const isLoaded = !!address && (await loadOneScript(secureAddress(address), false));
  const found = isLoaded ? (globalThis as unknown as Record<string, T | undefined>)[name] : undefined;
  if (!found) error('The script of the publisher has not come:', name);
  return found;
}
