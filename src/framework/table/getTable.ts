/** @namespace kstd */
import { type Table, table } from '../table.ts';

/**
 * Reads `table` anew at each call rather than once.
 */
export const getTable = (): Table => table;
