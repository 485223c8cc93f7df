/** What has gone into a hero or a piece, and comes back when he begins anew or is gone. */
import { ITEM_CLASS } from '#framework/def/items';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { growing } from '#hero/growth/refunds';
import { getOrginCid } from '#hero/origin';
import type { AnyRecord } from '#items/records';
import type { Cost } from '#ui/costs/costLists';
import type { ItemPair } from './bag.ts';

/**
 * Undefined stands for a table row that does not exist or has no such column; sumUp passes over
 * it.
 */
type Pairs = readonly Readonly<ItemPair>[] | undefined;

/** Each item once. */
export function sumUp(lists: readonly Pairs[]): ItemPair[] {
  const counts = new Map<number, number>();
  // From [[7, 5], [8, 0]] and [[7, 3]] comes [[7, 8]]: equal ids are added, and what sums to
  // nothing is dropped.
  for (const [id, count] of lists.flatMap((list) => list ?? [])) counts.set(id, (counts.get(id) ?? 0) + count);
  return [...counts].filter(([, count]) => count > 0);
}

/** The levels from which something has risen. */
const below = (level = 1): number[] => Array.from({ length: Math.max(0, level - 1) }, (_, i) => i + 1);
/**
 * Here the reached level counts too: below(4) and upTo(3) both give 1, 2, 3. A missing value gives
 * no levels in either.
 */
const upTo = (level = 0): number[] => below(level + 1);

/**
 * Fractions are cut off for each pair, so lists are summed before: at a share of 0.5, 3 and 3
 * apart give 1 + 1, but together 3.
 */
const shareOf = (pairs: ItemPair[], share: number) =>
  pairs.map(([id, count]): ItemPair => [id, Math.trunc(count * share)]);

/** Of one unit. */
export function growthOf(record: AnyRecord): ItemPair[] {
  const { cid, level, skills = {}, star, awakenLv, enhanceLevel, refineLevel, breachLv } = record;
  const { class: kind, quality } = table.get('item', cid);
  if (kind === ITEM_CLASS.Hero) {
    // A row holds the price of leaving its level, so a hero of level 4 has paid rows 1 to 3.
    const levels = below(level).map((at) => table.getFromGroup('heroXp', quality, at, null)?.cost);
    const learnt = Object.values(skills).flatMap((skill) =>
      below(skill).map((at) => table.get('skillUp', at, null)?.cost),
    );
    // Only levels and skills shrink by the rate, and without the constant they give nothing. Stars
    // and awakenings add what their rows name, uncut.
    return sumUp([
      shareOf(sumUp([...levels, ...learnt]), getConst('HERO_RESET_RATE', 0)),
      ...upTo(star).map((at) => table.getFromGroup('heroStar', quality, at, null)?.backward),
      ...upTo(awakenLv).map((at) => table.getFromGroup('heroAwaken', getOrginCid(cid), at, null)?.downGain),
    ]);
  }
  if (kind === ITEM_CLASS.Runic) {
    // The list is handed over empty and filled by add, then summed like the others.
    const eaten: Cost[] = [];
    growing[kind].add(eaten, record);
    return sumUp([eaten]);
  }
  // Any other kind of item gives nothing back.
  if (kind !== ITEM_CLASS.EQUIP) return [];
  const levels = below(enhanceLevel).map((at) => table.getFromGroup('enhanceCost', quality, at, null)?.cost);
  return sumUp([
    shareOf(sumUp(levels), getConst('EQUIP_RESET_RATE', 0)),
    ...upTo(refineLevel).map((at) => table.getFromGroup('refine', quality, at, null)?.backward),
    ...upTo(breachLv).map((at) => table.getFromGroup('armorBreach', cid, at, null)?.downGain),
  ]);
}
