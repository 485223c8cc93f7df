/** Frame clips that wait to be used again, by name. Their atlas has to be loaded first. */
import { Rectangle, Texture } from 'pixi.js';
import type { ClipData } from '#engine/clips/clipAtlas';
import { MovieClip } from '#engine/clips/movieClip';
import { removeTweens } from '#engine/tween';
import { error } from '#framework/log';
import { gameCache } from '#framework/pools/gameCache';
import { getFname } from './clipNames.ts';
import { findClipFactory } from './clipRes.ts';

/** Stands for a clip that is missing: nothing is seen, and it ends, so that whoever waits for that goes on. */
const MISSING: ClipData = { name: '', frameRate: 20, frames: [Texture.EMPTY], box: new Rectangle() };

/** Of `effects:fire-1` only the part behind the colon is the clip's name. */
function findClip(key: string, atlas?: string): ClipData {
  const name = key.slice(key.indexOf(':') + 1);
  return findClipFactory(getFname(name, atlas))?.clip(name) ?? MISSING;
}

function build(key: string, atlas?: string): MovieClip {
  const clip = findClip(key, atlas);
  if (clip === MISSING) error(`setupMovieClip: movie clip resource not found.(${getFname(key, atlas)})`);
  return new MovieClip(clip);
}

function reset(clip: MovieClip): void {
  clip.gotoAndStop(1);
  clip.frameRate = clip.clip.frameRate;
  removeTweens(clip);
  clip.pivot.set(0);
  clip.scale.set(1);
  clip.position.set(0);
  clip.visible = true;
  clip.alpha = 1;
}

gameCache.register(MovieClip, build, reset);

export function fetchClip(key: string, atlas: string): MovieClip {
  const wanted = findClip(key, atlas);
  for (;;) {
    const clip = gameCache.fetch(MovieClip, key, atlas) as MovieClip;
    if (clip.clip === wanted) return clip;
    clip.destroy(); // it shows the same name of another atlas, or a sheet that was released meanwhile
  }
}
