/**
 * The account id that this device keeps for logins without a channel SDK.
 *
 * @namespace kdbg
 */
import { readDevice, writeDevice } from '../storage.ts';

const KEY = 'local-user-id';

/** The stored id; when there is none, a new one is made and stored, unless `create` is off. */
export function getLocalUserId(create = true): string | null {
  const stored = readDevice(KEY);
  if (stored || !create) return stored;
  const id = randomId();
  writeDevice(KEY, id);
  return id;
}

export function resetLocalUser(): void {
  writeDevice(KEY, '');
}

/** A version-4 UUID; `crypto.randomUUID` is missing on pages without https. */
function randomId(): string {
  const bytes = crypto.getRandomValues(new Uint8Array(16));
  bytes[6] = (bytes[6] & 0x0f) | 0x40;
  bytes[8] = (bytes[8] & 0x3f) | 0x80;
  const digits = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
  return digits.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
}
