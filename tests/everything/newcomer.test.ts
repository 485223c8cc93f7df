/*
 * Newcomer's tour in Chinese, also counting what each door leaves behind.
 */
import { openAll } from './openAll.ts';

await openAll('newcomer', 'zh_cn', { counts: true });
