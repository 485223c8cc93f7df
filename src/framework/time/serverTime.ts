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

let offset = 0;
let serverZone = localTimeZone;

/** Sets the clock by an answer of the gate. `setServerTime(Date.now(), localTimeZone)` is the state before the first. */
export function setServerTime(time: number, zone: number): void {
  offset = time - Date.now();
  serverZone = zone;
}

/** Milliseconds; the device's clock until the gate has answered. */
export function getServerTime(): number {
  return Date.now() + offset;
}

/** A server time moved so that its UTC reading is the server's wall clock, and a moved one back. */
export const toWallClock = (time: number): number => time - serverZone * OneMinute;
export const fromWallClock = (time: number): number => time + serverZone * OneMinute;
