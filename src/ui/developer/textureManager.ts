/** @namespace k0 */
import type { Texture } from 'pixi.js';
import { loaders } from '#engine/resources/loaders';
import { resources } from '#engine/resources/resources';
import { isDebugBuild } from '#framework/build';
import { NO_PIC } from '#framework/helpers/shared';

/** What the file of that picture is called. */
const NO_PIC_FILE = NO_PIC.replace(/_\w+$/, '');

/** Pictures that cannot be loaded are seen as such from now on, instead of not at all. Returns the undoing. */
export function showMissingPictures(): () => void {
  const { image } = loaders;
  const load: typeof image.load = async (url, entry) => {
    try {
      return await image.load(url, entry);
    } catch (failure) {
      if (url.includes(NO_PIC_FILE)) throw failure; // it would wait for itself
      return resources.getAsync<Texture>(NO_PIC);
    }
  };
  loaders.image = { ...image, load };
  return () => {
    loaders.image = image;
  };
}

if (isDebugBuild) showMissingPictures();
