/**
 * Levels of the lines in the in-game console.
 *
 * @namespace kui
 */
export const LOG_NORMAL = 1;
export const LOG_INFO = 2;
export const LOG_WARN = 3;
export const LOG_ERROR = 4;
export const LOG_GROUP = 5;
export const LOG_DEBUG = 6;
