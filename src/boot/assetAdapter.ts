/** @namespace kstd */
import type { Texture } from 'pixi.js';
import { loadedTexture, resources } from '#engine/resources/resources';
import { error } from '#framework/log';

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
    const loading = resources.has(source) ? resources.getAsync<Texture>(source) : resources.getByUrl<Texture>(source);
    loading.then(answer, (failure) => {
      error('getAsset: ', source, failure);
      answer(undefined);
    });
  }
}
