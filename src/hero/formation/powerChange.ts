/**
 * The display of what the formation has gained or lost in power.
 *
 * @namespace hero2
 */
import { port } from '#engine/port';

/** Shows the difference from the last total; `done` is called when it has gone again. */
export const notifyPowerChange = port((_power: number, _done?: () => unknown, _self?: unknown): void => {});
/** Sets the total to compare with. */
export const initPowerChange = port((_power: number): void => {});
