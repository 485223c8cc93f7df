/*
 * Registers a test for each door midway finds, in Chinese.
 */
import { openAll } from './openAll.ts';

await openAll('midway', 'zh_cn');
