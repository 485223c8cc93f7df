/** @namespace hero */
import { table } from '#framework/table';

/** The first form of a hero; the id itself when the item has no forms. */
export function getOrginCid(cid: number): number {
  return table.get('item', cid, null)?.orginID || cid;
}
