/** Joins the floors: what the engine and the framework ask of each other from the start. */
import { findTexture } from '#engine/display/image';
import { setReporter } from '#engine/report';
import { decodeSound } from '#engine/resources/loaders';
import { resources } from '#engine/resources/resources';
import { skinText } from '#engine/skins/build';
import { Sound } from '#engine/sound';
import { topViewName } from '#framework/debug/errors';
import { director } from '#framework/director';
import { awaitStageExit } from '#framework/events';
import { loadedFiles } from '#framework/loadedFiles';
import { error, info, warn } from '#framework/log';
import { getSkinCStr } from '#framework/lookups';
import { whenOffStage } from '#ui/whenOffStage';
import { AssetAdapter } from './assetAdapter.ts';

/**
 * Fills the ports through which lower floors reach what they do not import. `openGame` calls it
 * before theme and catalogue are loaded, so that whatever they ask for finds its answer.
 */
export function registerAdapters(): void {
  const assets = new AssetAdapter();
  // One adapter serves all requests; `done` gets undefined when a picture fails to load.
  findTexture.fill((source, done) => assets.getAsset(source, done));
  skinText.fill(getSkinCStr);
  decodeSound.fill(Sound.decode);
  setReporter({ info, warn, error });
  loadedFiles.fill(() => resources);
  // Wrapped in a function, so that the top view is looked up at each call.
  topViewName.fill(() => director.getTopViewName());
  awaitStageExit.fill(whenOffStage);
}
