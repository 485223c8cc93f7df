/**
 * The logged-in player's model, as every floor sees it.
 *
 * Each feature adds its own member where it defines the manager:
 *
 *     declare module '#framework/kuser' {
 *       interface User { inventory: Inventory }
 *     }
 *
 * @namespace global
 */

// biome-ignore lint/suspicious/noEmptyInterface: the features fill it
export interface User {}

/** One per login; made empty before the first one, replaced at logout. */
export let kuser: User;

export function setUser(user: User): void {
  kuser = user;
}
