/** Short messages to the player, for the floors below the one that draws them. */
import { port } from '#engine/port';
import { warn } from './log.ts';

/** Shows the interface text of a key. */
export const toast = port((key: string, ..._args: unknown[]): void => warn('kui.toast: ', key));

/** Shows the text itself. */
export const toastRaw = port((text: string): void => warn('kui.toast: ', text));
