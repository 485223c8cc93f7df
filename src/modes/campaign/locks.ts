/** @namespace hdun */

/** Constants with the sums of stars that open the difficulties of a line, which is its last letter. */
export const DFLOCK = 'HISTORY_DUNGEON_DF_LOCK';
