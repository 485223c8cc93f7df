/**
 * How fast engine time runs.
 *
 * @namespace kdbg
 */
import { clock } from '#engine/clock';
import { config } from '../config.ts';

let globalScale = 1;
let localScale = 1;

/** The developers' own factor. */
export function setGlobalTimeScale(scale: number): void {
  globalScale = scale;
  clock.speed = globalScale * localScale;
}

/** The factor of the battle that is running; 1 outside battles. */
export function setLocalTimeScale(scale: number): void {
  localScale = scale;
  clock.speed = globalScale * localScale;
}

/** In debug builds PageUp runs the game ten times as fast and PageDown at its own pace. Returns the undoing. */
export function watchSpeedKeys(page: EventTarget = window): () => void {
  const onKey = (event: Event) => {
    if (!config.debug) return;
    const { key } = event as KeyboardEvent;
    if (key === 'PageUp') setGlobalTimeScale(10);
    else if (key === 'PageDown') setGlobalTimeScale(1);
  };
  page.addEventListener('keydown', onKey);
  return () => page.removeEventListener('keydown', onKey);
}
