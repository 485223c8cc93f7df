/** Screens that the framework asks for and an upper floor draws. */
import { port } from '#engine/port';
import type { GameView } from './director/types.ts';

/** The root view of the first scene; without an answer it is an empty one. */
export const firstView = port((): GameView | undefined => undefined);

/** Goes to the screen that has the native shell install packages. */
export const showUpdateScreen = port((_resList: string[]): void => {
  throw new Error('There is no update screen');
});

/** Shows realms that only developers may enter. */
export const showTest = port((): void => {});
