/**
 * Skeletons by name: how far each one is loaded, and how it comes.
 *
 * @namespace kstd
 */
import type { Texture } from 'pixi.js';
import { resources } from '#engine/resources/resources';
import type { AtlasJson, SkeletonJson } from '#engine/skeleton/format';
import { CallbackList } from '#framework/actions/callbackList';
import { assert, log } from '#framework/log';
import { dbFactory } from './dbFactory.ts';
import { ENDINGS, resourcesOf } from './skeletonNames.ts';
import { whenLoaded } from './whenLoaded.ts';

export enum ArmatureLoadState {
  NotLoad = 0,
  /** its pictures were released */
  PartLoad = 1,
  FullLoad = 2,
}

/** Who waits for a skeleton that is loading. */
const waiting = new Map<string, CallbackList>();

export function isArmatureSetup(name: string): ArmatureLoadState {
  const atlases = dbFactory.atlasesOf(name);
  if (!dbFactory.skeleton(name) || !atlases.length) return ArmatureLoadState.NotLoad;
  return atlases.every((atlas) => atlas.loaded) ? ArmatureLoadState.FullLoad : ArmatureLoadState.PartLoad;
}

export function isArmatureLoaded(name: string): boolean {
  return isArmatureSetup(name) === ArmatureLoadState.FullLoad;
}

/** Calls back once the skeleton can be shown: at once when it is loaded, never when a piece of it is missing. */
export function loadArmatureRes<T>(name: string, callback: (this: T) => unknown, thisObj?: T): void {
  const state = isArmatureSetup(name);
  if (state === ArmatureLoadState.FullLoad) {
    callback.call(thisObj as T);
    return;
  }
  if (state === ArmatureLoadState.PartLoad) dbFactory.remove(name, false); // figures that stand there go on
  const calls = waiting.get(name) ?? new CallbackList();
  waiting.set(name, calls);
  calls.push(callback, thisObj);
  for (const [piece, ending] of Object.entries(ENDINGS)) {
    assert(resources.has(name + ending), `loadArmatureRes: ${piece} not found(${name}${ending})`);
  }
  whenLoaded(resourcesOf(name), (skeleton: SkeletonJson, atlas: AtlasJson, sheet: Texture) => {
    if (waiting.get(name) !== calls) return; // another load of the same skeleton was first
    dbFactory.addSkeleton(name, skeleton);
    dbFactory.addAtlas(name, atlas, sheet);
    log('load armature: ', name);
    waiting.delete(name);
    calls.invoke();
  });
}
