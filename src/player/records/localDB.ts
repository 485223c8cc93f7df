/**
 * Records of others, by key: players and guilds that lists and cards show. Who asks for many at once, or one after
 * another in a moment, causes one request; what is on its way is not asked for again.
 *
 * @namespace com
 */
import { clock } from '#engine/clock';
import { def } from '#framework/def';
import { OK } from '#framework/helpers/shared';
import { freezeObject } from '#framework/table/freeze';
import type { Reply } from '#net/reply';
import { Batch, type Key } from './batch.ts';

/** Calls `done` once: with a list that has a record, or nothing, for each key; with anything else when it failed. */
type Fetch = (keys: Key[], done: (records: unknown) => void) => unknown;

type Stored<R> = R & { FRESH_TIME?: number };

/** Requests of this time go out together. */
const COLLECTING = 100;

export class LocalDB<R extends object> {
  private readonly records = new Map<string, Stored<R>>();
  private fallback = freezeObject({}) as R;
  private intercept?: (key: string) => R | undefined;
  /** collects keys */
  private open = new Batch();
  /** on their way */
  private readonly inFlight = new Map<string, Batch>();

  /** `keyField` is where each record holds its key. */
  constructor(
    private readonly fetch: Fetch,
    private readonly keyField: string,
  ) {}

  /** Calls back when each key has a record that is young enough, or none can be had: `get(key, false)` tells. */
  request(keys: readonly Key[], maxAgeSec: number, callback: (result: Reply) => unknown): void {
    const batch = this.openBatch();
    for (const key of keys) this.want(key, maxAgeSec, batch);
    if (!keys.length || !batch.isWaiting) {
      callback(OK);
      return;
    }
    batch.callbacks.push(() => callback(OK));
    if (batch.keys.length) this.timeSending(batch);
  }

  /** A batch that only waits for others takes no keys any more. */
  private openBatch(): Batch {
    if (this.open.isWaiting && !this.open.keys.length) this.open = new Batch();
    return this.open;
  }

  private want(key: Key, maxAgeSec: number, batch: Batch): void {
    const carrier = this.inFlight.get(String(key));
    if (carrier) batch.waitFor(carrier);
    else if (!this.check(key, maxAgeSec)) {
      batch.keys.push(key);
      batch.waitFor(batch);
      this.inFlight.set(String(key), batch);
    }
  }

  private timeSending(batch: Batch): void {
    const now = Date.now();
    if (batch.timer === undefined) {
      batch.openedAt = now;
      batch.timer = clock.setTimeout(this.send, this, COLLECTING, batch);
    } else if (now > batch.openedAt) this.send(batch);
  }

  private send(batch: Batch): void {
    clock.clearTimer(batch.timer);
    this.open = new Batch();
    // an answer may be lost, and then its keys could never be asked for again
    batch.timer = clock.setTimeout(this.settle, this, def.NETWORK_TIME_OUT, batch);
    this.fetch(batch.keys, (records) => this.settle(batch, records));
  }

  private settle(batch: Batch, records?: unknown): void {
    if (batch.isSettled) return;
    clock.clearTimer(batch.timer);
    if (Array.isArray(records) && records.length === batch.keys.length) {
      batch.keys.forEach((key, i) => {
        if (records[i]) this.setData(key, records[i]);
      });
    }
    for (const key of batch.keys) this.inFlight.delete(String(key));
    batch.settle();
  }

  /** Whoever waits for an answer hears that there is none. */
  letGo(): void {
    for (const batch of new Set(this.inFlight.values())) if (batch !== this.open) this.settle(batch);
  }

  /** The record; without one the default, unless `useDefault` is off. */
  get(key: Key, useDefault?: true): R;
  get(key: Key, useDefault: boolean): R | undefined;
  get(key: Key, useDefault = true): R | undefined {
    const record = this.intercept?.(String(key)) ?? this.records.get(String(key));
    return record ?? (useDefault ? this.fallback : undefined);
  }

  /** There is a record, no older than this. 0 and less take any. */
  check(key: Key, maxAgeSec: number): boolean {
    const record: Stored<R> | undefined = this.get(key, false);
    if (!record) return false;
    return maxAgeSec <= 0 || !record.FRESH_TIME || Date.now() - record.FRESH_TIME <= maxAgeSec * 1000;
  }

  setData(key: Key, record: R): void {
    this.records.set(String(key), Object.assign(record, { [this.keyField]: key, FRESH_TIME: Date.now() }));
  }

  /** What `get` gives for a key without a record. */
  setDefault(record: R): void {
    this.fallback = freezeObject(record);
  }

  /** It is asked before the records. */
  setIntercept(intercept?: (key: string) => R | undefined): void {
    this.intercept = intercept;
  }

  /** Forgets the records; what is on its way still comes. */
  clear(): void {
    this.records.clear();
  }
}
