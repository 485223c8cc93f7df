/** @namespace com */
import { table } from '#framework/table';
import type { BagRecord } from '../records.ts';

/** As stacks that are no larger than the item allows, the last with the rest. What fits stays the record that it is. */
export function splitItem<R extends BagRecord>(record: R): R[] {
  const maxStack = (record.cdata ?? table.get('item', record.cid, null))?.maxStack ?? 0;
  if (maxStack <= 0 || record.cnt <= maxStack) return [record];
  const stacks = Array.from({ length: Math.ceil(record.cnt / maxStack) }, (_, i) => i * maxStack);
  return stacks.map((before) => ({ ...record, cnt: Math.min(maxStack, record.cnt - before) }));
}
