import { ITEM_CLASS } from '#framework/def/items';
import { isRecord } from '#framework/helpers/records';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import type { AnyRecord, BagRecord, Held } from '../records.ts';

/** What a server may leave out of a record, since nothing has grown yet. */
const UNGROWN: { [Class in ITEM_CLASS]?: Partial<AnyRecord> } = {
  [ITEM_CLASS.Hero]: { level: 1, exp: 0, star: 0 },
  [ITEM_CLASS.Runic]: { level: 1, exp: 0, order: 0 },
  [ITEM_CLASS.EQUIP]: { enhanceLevel: 0, refineLevel: 0, breachLv: 0 },
};

export function addGrowth<R extends object>(record: R, itemClass?: ITEM_CLASS): R {
  const usual = itemClass && UNGROWN[itemClass];
  return usual ? Object.assign(record, { ...usual, ...record }) : record;
}

/** Adds what the server does not write into a record. */
export function complete<R extends BagRecord>(sid: string, record: R): Held<R> {
  if (!record.cdata || record.cdata.id !== record.cid) record.cdata = table.get('item', record.cid, null);
  record.sid = sid;
  return addGrowth(record, record.cdata?.class) as Held<R>;
}

/** The records of the bag, oldest first. */
export function inOrder(inventory: PlayerDocument['inventory']): Held[] {
  return Object.entries(inventory)
    .filter(([_sid, record]) => isRecord(record))
    .sort(([a], [b]) => Number(a) - Number(b))
    .map(([sid, record]) => complete(sid, record));
}
