/**
 * Shows in the log how the properties of one hero come about.
 *
 * @namespace hero2
 */
import { log } from '#framework/log';

let traced: number | undefined;

/** From now on, each time that the properties of this item's heroes are worked out. */
export function logPower(cid: number): void {
  traced = cid;
}

export function traceSteps(cid: number, steps: object): void {
  if (cid === traced) for (const [step, value] of Object.entries(steps)) log(`power of ${cid}:`, step, value);
}
