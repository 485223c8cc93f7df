/*
 * Rich's doors with gpBuilding in their names, counted for leftovers.
 */
import { BUILDINGS, openAll } from './openAll.ts';

await openAll('rich', 'zh_cn', { part: BUILDINGS, counts: true });
