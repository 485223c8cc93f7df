/** What the framework and start-up ask of the floors above. */
import { port } from '#engine/port';
import type { GameView } from './director/types.ts';

/** The root view of the first scene; without an answer it is an empty one. */
export const firstView = port((): GameView | undefined => undefined);

/** Loads everything that the first screen does without. Gives nothing when it is there. */
export const loadRest = port((): Promise<void> | undefined => undefined);

/** Goes to the screen that has the native shell install packages. */
export const showUpdateScreen = port((_resList: string[]): void => {
  throw new Error('There is no update screen');
});

/** Shows realms that only developers may enter. */
export const showTest = port((): void => {});

/** Makes what lives as long as the client and belongs to no scene, such as the caches of other players' records. */
export const initGlobal = port((): void => {});
