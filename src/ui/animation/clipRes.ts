/**
 * The atlases of frame clips: A comes in the resources A_json and A_png.
 *
 * @namespace kstd
 */
import type { Texture } from 'pixi.js';
import { type ClipAtlas, ClipFactory } from '#engine/clips/clipAtlas';
import { resources } from '#engine/resources/resources';
import { assert, log } from '#framework/log';
import { whenLoaded } from './whenLoaded.ts';

const factories = new WeakMap<ClipAtlas, ClipFactory>();

/** What the clips of an atlas are made from; undefined while it is not loaded. */
export function findClipFactory(atlas: string): ClipFactory | undefined {
  const description = resources.get<ClipAtlas>(`${atlas}_json`);
  const sheet = resources.get<Texture>(`${atlas}_png`);
  if (!description || !sheet) return undefined;
  let factory = factories.get(description);
  if (!factory?.loaded) {
    factory = new ClipFactory(description, sheet); // the sheet was released and has come again
    factories.set(description, factory);
  }
  return factory.loaded ? factory : undefined;
}

/** Calls back once the clips of the atlas can be shown: at once when it is loaded, never when it does not exist. */
export function loadMovieClipRes<T>(atlas: string, callback: (this: T) => unknown, thisObj?: T): void {
  if (findClipFactory(atlas)) {
    callback.call(thisObj as T);
    return;
  }
  log('加载帧动画:', atlas);
  const names = [`${atlas}_json`, `${atlas}_png`];
  assert(resources.has(names[0]), `loadMoiveClipRes: json not found(${names[0]})`);
  assert(resources.has(names[1]), `loadMoiveClipRes: png not found(${names[1]})`);
  whenLoaded(names, () => callback.call(thisObj as T));
}
