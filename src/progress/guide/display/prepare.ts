import { resources } from '#engine/resources/resources';
import { error } from '#framework/log';
import { DEFAULT_HEAD } from './guideTalk.ts';

/** The first words of the game do not wait for who says them. */
export function prepareDisplays(): void {
  if (resources.has(DEFAULT_HEAD)) resources.getAsync(DEFAULT_HEAD).catch(error);
}
