/**
 * Everything that the first screen does without: features, skins, texts, and the catalogue of what there is to load. It
 * comes while the player chooses his realm and logs in; who enters the game waits for it (sceneLoading.ts).
 */
import { clock } from '#engine/clock';
import { resources } from '#engine/resources/resources';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import * as screens from '#framework/screens';
import { loadMoreSkins } from './skins.ts';

const MORE_TEXTS = 'skin_more_json';

let loading: Promise<void> | undefined;
let isLoaded = false;

/** Gives nothing when all is there. After a failure the next call tries again. */
export function loadRest(): Promise<void> | undefined {
  if (isLoaded) return undefined;
  loading ??= load().finally(() => {
    loading = undefined;
  });
  return loading;
}

async function load(): Promise<void> {
  await Promise.all([import('./features.ts'), loadMoreSkins(), loadMoreContent()]);
  isLoaded = true;
  clock.callLater(dispatchEvent, null, evtd.INIT); // reaches those who came too late for the first one
}

async function loadMoreContent(): Promise<void> {
  await resources.loadMore();
  if (!resources.has(MORE_TEXTS)) return;
  const [texts, more] = await Promise.all(['skin_json', MORE_TEXTS].map((name) => resources.getAsync<object>(name)));
  Object.assign(texts, more);
}

screens.loadRest.fill(loadRest);
