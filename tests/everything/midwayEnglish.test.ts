/*
 * The same tour for midway with the game in English.
 */
import { openAll } from './openAll.ts';

await openAll('midway', 'en');
