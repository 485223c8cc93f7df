/*
 * Rich's doors with gpBelowHead in their names, counted for leftovers.
 */
import { BUTTONS, openAll } from './openAll.ts';

await openAll('rich', 'zh_cn', { part: BUTTONS, counts: true });
