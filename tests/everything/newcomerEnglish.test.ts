/*
 * Newcomer's tour in English, without counting what is left behind.
 */
import { openAll } from './openAll.ts';

await openAll('newcomer', 'en');
