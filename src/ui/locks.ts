/** What screens ask of the unlocking of features and of the tutorial, which lie above them. */
import { port } from '#engine/port';
import { setViewState } from '#framework/director/viewState';
import { kuser } from '#framework/kuser';

/** Whether the player may use a feature; `toast` tells him what he lacks. */
export const checkIsOpen = port((key: string, _toast?: boolean): boolean => {
  const flag = kuser.open[key];
  return !flag || !!flag.value;
});

/** What the player lacks for a feature; empty when it is open. */
export const getUnlockTx = port((_key: string): string => '');

/** Tells the tutorial what a view shows now, such as its chosen tab. */
export const setViewStateData = port((view: object, state: number): void => setViewState(view, state));
