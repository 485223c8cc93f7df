import { port } from '#engine/port';
import { ITEM_CLASS } from '../def/items.ts';
import { getCStr } from '../lookups.ts';
import { table } from '../table.ts';
import { num2str } from './shortNumber.ts';

/** What a template may be given for an item, besides its id. */
export interface ShownItem {
  cid: number;
  cnt?: number;
  star?: number;
  refine?: number;
}

interface ItemRow {
  name: string;
  class: number;
  quality: number;
}

/** The name of a hero with a star. */
export const heroFullName = port((_cid: number, _star: number): string | undefined => undefined);

const toItem = (value: unknown): ShownItem =>
  typeof value === 'object' ? (value as ShownItem) : { cid: value as number };
const findRow = (cid: number) => table.get<ItemRow>('item', cid, null);

/** The name with all that tells this item from others of its kind, and how many there are. */
export function itemName(value: unknown): string {
  const { cid, cnt = 1, star = 0, refine = 0 } = toItem(value);
  const row = findRow(cid);
  let name = row?.name ?? getCStr('lbItemUnknow', '[lbItemUnknow]');
  if (row?.class === ITEM_CLASS.Hero && star > 0) name = heroFullName(cid, star) ?? name;
  if (row?.class === ITEM_CLASS.EQUIP && refine > 0) {
    name += table.getFromGroup<{ name: string }>('refine', row.quality, refine, null)?.name ?? '';
  }
  return cnt > 1 ? `${name}×${num2str(cnt)}` : name;
}

export function itemQuality(value: unknown): number {
  return findRow(toItem(value).cid)?.quality ?? 2;
}
