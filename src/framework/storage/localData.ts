/**
 * Small values that features keep for a player without telling the server.
 *
 * @namespace kstd
 */
import { writeDevice } from '../storage.ts';
import { readStoredJson } from './storedJson.ts';

/** Kept as long as this object: one login. */
export class TempData {
  protected readonly values: Record<string, unknown> = Object.create(null);

  /** `fallback` also stands in for a stored null. */
  get<T, R extends T = T>(key: string, fallback: T): R;
  get<T = unknown>(key: string): T | undefined;
  get(key: string, fallback?: unknown): unknown {
    return this.values[key] ?? fallback;
  }

  set(key: string, value: unknown): void {
    this.values[key] = value;
  }
}

/** Kept on the device. Each `set` writes everything, so it is for what changes by a tap or once a day. */
export class LocalData extends TempData {
  private readonly item: string;

  constructor(userId: string) {
    super();
    this.item = `local_${userId}`;
    const stored = readStoredJson(this.item);
    if (typeof stored === 'object' && !Array.isArray(stored)) Object.assign(this.values, stored);
  }

  override set(key: string, value: unknown): void {
    super.set(key, value);
    writeDevice(this.item, JSON.stringify(this.values));
  }
}
