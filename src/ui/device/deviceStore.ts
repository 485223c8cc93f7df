/**
 * Small values that the device keeps for all its players.
 *
 * @namespace util
 */
import { writeDevice } from '#framework/storage';
import { readStoredJson } from '#framework/storage/storedJson';

export function setLocalStorage(key: string, value: unknown): void {
  writeDevice(key, JSON.stringify(value));
}

/** The default when nothing is stored, or nothing that can be read. */
export function getLocalStorage<T>(key: string, fallback: T): T {
  const stored = readStoredJson(key);
  return stored === undefined ? fallback : (stored as T);
}
