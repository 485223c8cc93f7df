/**
 * Whether a realm can be entered, and how it looks in lists.
 *
 * @namespace login
 */
import { config } from '#framework/config';
import * as screens from '#framework/screens';

export const RealmState = {
  Normal: 1,
  Hot: 2,
  Closed: 3,
  /** it opens at a time that is announced */
  Preview: 4,
  /** for developers; to everybody else it is closed */
  Test: 5,
} as const;

type Sources = Readonly<Record<number, string>>;

const seenAs = (state: number): number => (state === RealmState.Test && !config.debug ? RealmState.Closed : state);

const sources = (name: string): Sources =>
  Object.defineProperties(
    {},
    Object.fromEntries(
      Object.values(RealmState).map((state) => [state, { enumerable: true, get: () => `${name}${seenAs(state)}_png` }]),
    ),
  );

export const REALM_STATE_MARK_SRC = sources('login_server_mark');
export const REALM_STATE_SRC = sources('login_server_state');

export function isRealmAvailable(state: number): boolean {
  return state < RealmState.Closed || (state === RealmState.Test && config.debug);
}

/** Lets developers see and enter the realms that are for them. */
export function showTest(): void {
  config.debug = true;
}

screens.showTest.fill(showTest);
