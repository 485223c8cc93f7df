/**
 * Rows of items and units, as all screens read them.
 *
 * Features that read more fields add them to the row:
 *
 *     declare module '#ui/rows/items' {
 *       interface ItemRow { desc: string }
 *     }
 *
 * @namespace util
 */
import { ITEM_CLASS } from '#framework/def/items';
import { table } from '#framework/table';

export interface ItemRow {
  id: number;
  name: string;
  class: ITEM_CLASS;
  /** 0 to 10 */
  quality: number;
  /** 1 to 3; nothing for common ones */
  rare?: number;
  icon: string;
  /** a small icon, for prices */
  mIcon?: string;
  /** the unit of a hero that comes with stars */
  source?: number;
  /** rows of "forward": where it can be got */
  from?: readonly number[];
  /** its price, when it can be bought right away */
  cost?: readonly ItemCount[];
  /** what it does when it is used */
  func?: string;
}

export interface UnitRow {
  id: number;
  name: string;
  icon?: string;
  quality?: number;
  rare?: number;
  /** faction, 1 to 4 */
  country?: number;
  /** 1 to 6 */
  job: number;
}

declare module '#framework/tables' {
  interface Tables {
    item: ItemRow;
    unit: UnitRow;
  }
}

export type ItemCount = readonly [itemId: number, count: number];

/** The unit behind a hero: that of an item with stars has another id. */
function unitId(id: number): number {
  const item = table.get('item', id, null);
  return (item?.class === ITEM_CLASS.StarHero && item.source) || id;
}

export const unitOf = (id: number): UnitRow => table.get('unit', unitId(id));

/** A field of the unit, or else of the item. */
export function getUnitConfig<F extends keyof UnitRow & keyof ItemRow>(id: number, field: F): UnitRow[F] | ItemRow[F];
export function getUnitConfig<F extends keyof UnitRow>(id: number, field: F): UnitRow[F];
export function getUnitConfig(id: number, field: string): unknown {
  const own = unitId(id);
  const unit: object = table.get('unit', own);
  const item: object | null = table.get('item', own, null);
  return unit[field as never] || item?.[field as never];
}

export function getHeroQuality(id: number): number | undefined {
  return table.get('unit', id).quality || table.get('item', id, null)?.quality;
}

export function getHeroRare(id: number): number | undefined {
  const unit = table.get('unit', id);
  return unit.quality ? unit.rare : table.get('item', id, null)?.rare;
}

/** The empty text for an item that does not exist. */
export function getItemIcon(id: number, small = false): string {
  const row = table.get('item', id, null);
  return (small ? row?.mIcon : row?.icon) ?? '';
}

/** Heroes of 10 and of 20 stars look different, if they have such pictures. */
export function getHeroIcon({ cid, star = 0 }: { cid: number; star?: number }): string {
  const unit = table.get('unit', cid, null);
  if (unit?.icon) return unit.icon;
  const grown = star < 10 ? null : table.get('item', `${cid}${star < 20 ? 1 : 2}`, null);
  return grown ? grown.icon : table.get('item', cid).icon;
}
