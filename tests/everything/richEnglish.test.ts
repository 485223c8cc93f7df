/*
 * Rich's tour in English, undivided and without counting any leftovers.
 */
import { openAll } from './openAll.ts';

await openAll('rich', 'en');
