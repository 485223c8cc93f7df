/**
 * The device's key-value storage. A page that may not store anything (a portal's frame, a private window) keeps the
 * values for this run only.
 */
const memory = new Map<string, string>();

/** The stored text, null when there is none. */
export function readDevice(key: string): string | null {
  try {
    return localStorage.getItem(key);
  } catch {
    return memory.get(key) ?? null;
  }
}

export function writeDevice(key: string, text: string): void {
  try {
    localStorage.setItem(key, text);
  } catch {
    memory.set(key, text);
  }
}

export function removeDevice(key: string): void {
  memory.delete(key);
  try {
    localStorage.removeItem(key);
  } catch {
    // it was in memory only
  }
}
