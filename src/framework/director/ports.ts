/** What the floor above makes for the director. */
import { port } from '#engine/port';
import type { GameScene, GameView, WaitWidget } from './types.ts';

/** The view stack on a root view. */
export const createScene = port((_view: GameView): GameScene => {
  throw new Error('Nothing makes scenes');
});

/** The one indication that the network is slow. */
export const getWgLoad = port((): WaitWidget | undefined => undefined);

/** A scene is over, and its skeletons go with it. */
export const clearSkeletons = port((): void => {});

/** Skeletons that the scene has dropped leave the clock of the animations. */
export const clearClockRemove = port((): void => {});
