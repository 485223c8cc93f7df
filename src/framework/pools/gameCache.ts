/** @namespace global */
import { Cache } from './cache.ts';

/** The pools of the whole client. The director empties them at each change of scene. */
export const gameCache = new Cache();
