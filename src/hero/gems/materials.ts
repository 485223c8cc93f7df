/**
 * What gems are made of, and gems to pay with.
 *
 * @namespace gem
 */
import { kuser } from '#framework/kuser';
import { spareOfItem, spareOfQuality } from '#items/bag/spare';
import type { GemRecord, Listed } from '#items/records';
import type { ItemCount } from '#ui/rows/items';

declare module '#ui/rows/items' {
  interface ItemRow {
    /** of gems: the one of which it is made */
    compound?: readonly ItemCount[];
  }
}

/** So many gems make a better one. */
export const COMPOUND_NUM = 4;

type Used = Readonly<Record<string, number>>;

const gems = (): readonly Listed<GemRecord>[] => kuser.inventory.itemGemList.value;

export const getCostSameQualityGems = (quality: number, used?: Used, rare?: number | null): Listed<GemRecord>[] =>
  spareOfQuality(gems(), quality, used, rare);
export const getCostSameIdGems = (id: number, used?: Used): Listed<GemRecord>[] => spareOfItem(gems(), id, used);
