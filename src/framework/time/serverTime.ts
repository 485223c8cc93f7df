/**
 * The server's clock, as far as this device can tell. Every rule that depends on time goes by it.
 *
 * Zones are offsets in minutes, UTC minus local time: UTC+8 is -480.
 *
 * @namespace kstd
 */
export const OneSecond = 1000;
export const OneMinute = 60 * OneSecond;
export const OneHour = 60 * OneMinute;
export const OneDay = 24 * OneHour;

/** The device's own zone. */
export const localTimeZone = new Date().getTimezoneOffset();

/** From the monotonic clock to the server's: what the player does to the device's clock changes nothing. */
let offset = Date.now() - performance.now();
let serverZone = localTimeZone;

/** How far the device's two clocks were apart when the page went out of sight. */
let apartWhenHidden: number | undefined;

/** Sets the clock by an answer of the gate. `setServerTime(Date.now(), localTimeZone)` is the state before the first. */
export function setServerTime(time: number, zone: number): void {
  offset = time - performance.now();
  serverZone = zone;
}

/** Minutes from the server's wall clock to UTC; the device's own until the gate has answered. */
export const getServerZone = (): number => serverZone;

/** Milliseconds; the device's clock until the gate has answered. */
export function getServerTime(): number {
  return Math.round(performance.now() + offset);
}

/**
 * On many devices the monotonic clock stands still while they sleep. They sleep out of sight only, and the other clock
 * tells afterwards for how long, unless somebody has set it meanwhile. So the answer is whether the server had better be
 * asked.
 */
export function countSleep(isSeen: boolean): boolean {
  const apart = Date.now() - performance.now();
  const slept = isSeen && apartWhenHidden !== undefined ? apart - apartWhenHidden : 0;
  apartWhenHidden = isSeen ? undefined : apart;
  if (slept <= OneSecond) return false;
  offset += slept;
  return true;
}

/** A server time moved so that its UTC reading is the server's wall clock, and a moved one back. */
export const toWallClock = (time: number): number => time - serverZone * OneMinute;
export const fromWallClock = (time: number): number => time + serverZone * OneMinute;
