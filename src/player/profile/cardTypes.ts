/**
 * Who looks at whom in a player's card: that decides what its action button does.
 *
 * @namespace player
 */

/** Blocks the player, or takes that back. */
export const TYPE_DEFAULT = 0;
/** The guild's leader looks at a member. */
export const TYPE_CORPS_MANAGE = 1;
/** The player looks at himself among the members of his guild. */
export const TYPE_CORPS_MYSELF = 2;
/** A vice leader looks at a member. */
export const TYPE_CORPS_VICE = 3;
/** A member looks at the guild's leader. */
export const TYPE_CORPS_LEARDER = 4;
/** Somebody wants to join the guild. */
export const TYPE_CORPS_APPLY = 5;
export const TYPE_CROSSBATTLE = 7;
