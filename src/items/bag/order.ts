import { isRecord } from '#framework/helpers/records';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import type { BagRecord, Held } from '../records.ts';

/** Adds what the server does not write into a record. */
export function complete<R extends BagRecord>(sid: string, record: R): Held<R> {
  if (!record.cdata || record.cdata.id !== record.cid) record.cdata = table.get('item', record.cid, null);
  record.sid = sid;
  return record as Held<R>;
}

/** The records of the bag, oldest first. */
export function inOrder(inventory: PlayerDocument['inventory']): Held[] {
  return Object.entries(inventory)
    .filter(([_sid, record]) => isRecord(record))
    .sort(([a], [b]) => Number(a) - Number(b))
    .map(([sid, record]) => complete(sid, record));
}
