import { readDevice } from '../storage.ts';

/** The value stored on the device as JSON; undefined when there is none or the text is broken. */
export function readStoredJson(key: string): unknown {
  try {
    return JSON.parse(readDevice(key) ?? '') as unknown;
  } catch {
    return undefined;
  }
}
