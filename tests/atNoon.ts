import { OneHour } from '#framework/time/serverTime';
import { midnightBefore } from '#server/wallClock';

const begun = Date.now();
const shift = midnightBefore(begun) + 12 * OneHour - begun;

/** A server's clock that shows noon in the realm as the test begins: at night some features rest. */
export const atNoon = (): number => Date.now() + shift;
