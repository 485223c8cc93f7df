/** @namespace kexSDK */
import { steadyClock } from '#engine/clock';

/** Answers on the next tick: nobody hears an answer before his own call has returned. */
export function callbackCode<A extends unknown[]>(call: (...args: A) => unknown, ...args: A): void {
  steadyClock.setTimeout(() => call(...args), null, 0);
}
