/** For benches: the game's screen with everything that a player has loaded, and what has to be given back. */
import { openStage } from '#engine/benchStage';
import { Group } from '#engine/display/group';
import { countLive, describeLive, watchLive } from '#engine/live';
import { resources } from '#engine/resources/resources';
import type { Stage } from '#engine/stage';
import { config } from '#framework/config';
import { director } from '#framework/director';
import type { Root } from '#framework/director/screen';
import { ScaleMode, Z } from '#ui/layers';
import { View } from '#ui/view';
import { registerAdapters } from './adapters.ts';
import { loadRest } from './rest.ts';
import { loadTheme } from './skins.ts';

/**
 * Exists only in a browser that was started with its garbage collector exposed; elsewhere `heap`
 * throws.
 */
declare const gc: () => void;
declare global {
  interface Performance {
    memory: { usedJSHeapSize: number };
  }
}

export const nextTask = (ms = 0) => new Promise((next) => setTimeout(next, ms));

/**
 * The order matters: adapters come first, and groups can be loaded only once the catalogue is
 * there. It ends with an empty full-screen view as the scene, so that a bench has something to
 * replace.
 */
export async function openGame(): Promise<Stage> {
  registerAdapters();
  config.cdnRoot = '/';
  await Promise.all([loadTheme(), resources.loadCatalogue('/resource/zh_cn.res.json', '/resource/')]);
  await loadRest();
  await Promise.all(['preload', 'load', 'mainTower', 'afterwards'].map((group) => resources.loadGroup(group)));
  const stage = await openStage();
  // A plain group with margins of zero takes the place of the game's root, hence the cast.
  const root = Object.assign(new Group(), { stage, left: 0, right: 0, top: 0, bottom: 0 }) as unknown as Root;
  stage.root.addChild(root);
  director.init(root);
  director.start(new View({ zOrder: Z.BASE, scaleMode: ScaleMode.FULL_SCREEN }));
  return stage;
}

const countTextures = ({ renderer }: Stage) => renderer.texture.managedTextures.filter(Boolean).length;

async function heap({ renderer }: Stage): Promise<number> {
  renderer.gc.run(); // it does so now and then
  // One pass may not free everything, since some objects are let go only after callbacks that run
  // later; the pauses give those their turn.
  for (let i = 0; i < 3; i++) {
    gc();
    await nextTask(100);
  }
  return performance.memory.usedJSHeapSize;
}

/** What `work` leaves behind. */
export async function leftBy(
  stage: Stage,
  work: () => Promise<unknown>,
): Promise<{ textures: number; live: number; memory: number }> {
  // Textures are counted before `heap` here and below, because `heap` runs the renderer's own
  // collection and would change the number.
  const textures = countTextures(stage);
  const before = await heap(stage);
  watchLive(true);
  await work();
  // Names the places that still hold something, since the bare count in the answer would not tell
  // where to look.
  for (const place of describeLive()) console.error(place);
  return {
    textures: countTextures(stage) - textures,
    live: Object.values(countLive()).reduce((sum, kind) => sum + kind, 0),
    memory: (await heap(stage)) / before,
  };
}
