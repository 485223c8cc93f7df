/*
 * Rich's doors outside the other two groups, counted for leftovers.
 */
import { BARS, openAll } from './openAll.ts';

await openAll('rich', 'zh_cn', { part: BARS, counts: true });
