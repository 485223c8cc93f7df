/**
 * The logged-in player's model, as every floor sees it.
 *
 * Each feature adds its own member where it defines the manager:
 *
 *     declare module '#framework/kuser' {
 *       interface User { inventory: Inventory }
 *     }
 *
 * A floor below the feature that needs something of its manager says what, and asks `above` for it:
 *
 *     declare module '#framework/kuser' {
 *       interface Above { inventory: { countItem(id: number): number } }
 *     }
 *
 * @namespace global
 */
import type { RemoteObject } from './remote.ts';
import type { AnySource, DataSource } from './values/dataSource.ts';

/** Values that screens bind to, by the key of a feature. */
export type Sources = Record<string, AnySource | undefined>;

export interface User {
  /** the mirror of the player's document */
  remote: RemoteObject;

  /** counts, or true, for the dots on buttons */
  readonly redot: Sources;
  /** whether a feature is there to be seen or used */
  readonly open: Sources;
  readonly hover: Sources;
  /** when something ends, in server time */
  readonly timer: Sources;
  readonly cirLight: Sources;

  /** when the role was made */
  createTime: number;
  /** the day of the role's life; its first is day 1 */
  dsCreateDay: DataSource<number>;
  /** the day of the realm's life; its first is day 1 */
  readonly dsOpenDay: DataSource<number>;

  /** Calls at the end of the frame, in the order of asking. */
  setCallLater<A extends unknown[], T>(fn: (this: T, ...args: A) => unknown, self?: T, ...args: A): void;
}

// biome-ignore lint/suspicious/noEmptyInterface: the floors below the features fill it
export interface Above {}

/** One per login; made empty before the first one, replaced at logout. */
export let kuser: User;

/** The same one, as floors below its features may know it. */
export let above: Above;

export function setUser(user: User): void {
  kuser = user;
  above = user; // what does not compile here is a manager that lacks what a lower floor needs of it
}
