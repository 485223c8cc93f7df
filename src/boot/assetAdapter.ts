/** @namespace kstd */
import type { Texture } from 'pixi.js';
import { loadedTexture, resources } from '#engine/resources/resources';
import { noop } from '#framework/helpers/shared';
import { error } from '#framework/log';

async function load(source: string): Promise<Texture> {
  if (!resources.has(source)) await resources.loadMore().catch(noop); // the first catalogue may not know it yet
  return resources.has(source) ? resources.getAsync(source) : resources.getByUrl(source);
}

type Receive = (content: Texture | undefined, source: string) => unknown;

/** Gives the engine the pictures that skins and views name. */
export class AssetAdapter {
  /** `source` is a name of the catalogue or the address of a picture. The answer comes at once when it is loaded. */
  getAsset(source: string, callback: Receive, thisObject?: unknown): void {
    const answer = (content: Texture | undefined) => callback.call(thisObject, content, source);
    const loaded = loadedTexture(source);
    if (loaded) {
      answer(loaded);
      return;
    }
    load(source).then(answer, (failure) => {
      error('getAsset: ', source, failure);
      answer(undefined);
    });
  }
}
