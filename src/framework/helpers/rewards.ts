/** @namespace global */
import { def } from '../def.ts';
import { table } from '../table.ts';

/** A list that was stored as a record of positions, lists within it too: {"0": {"0": 1001, "1": 5}} is [[1001, 5]]. */
export function obj2Reward(record: object): unknown[] {
  return Object.entries(record)
    .sort(([a], [b]) => Number(a) - Number(b))
    .map(([, value]) => (typeof value === 'object' && value !== null ? obj2Reward(value) : value));
}

/** A record of item ids to counts as [id, count] pairs, without items that are hidden or unknown. */
export function obj2Reward2(counts: Record<string, number>): [itemId: number, count: number][] {
  const isShown = (id: string) => {
    const row = table.get<{ class: number }>('item', id, null);
    return row && row.class !== def.ITEM_CLASS.Hide;
  };
  return Object.entries(counts)
    .filter(([id]) => isShown(id))
    .map(([id, count]) => [Number(id), count]);
}
