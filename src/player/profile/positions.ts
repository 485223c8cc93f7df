/**
 * What a member of a guild can be: rows of table "corpsPosition".
 *
 * @namespace corps
 */
export const POS_LEADER = 1;
export const POS_VICE = 2;
export const POS_MEMBER = 4;
