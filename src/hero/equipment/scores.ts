/**
 * How good a piece, a gem or a rune is, in one number.
 *
 * @namespace hero2
 */
import { exact } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';

type Grown = { cid: number; refineLevel?: number; level?: number; order?: number };

/**
 * With a score of 100, one refinement gives 133.3, rounded up to 134, and three give 200.
 */
const REFINES_TO_DOUBLE = 3;

/** Of the piece, or of the record with that sid. */
export function getEquipScore(piece?: Grown | null, sid = ''): number {
  // The piece itself wins over `sid`. With neither, cid 0 is looked up, and a missing row scores
  // 0.
  const { cid, refineLevel = 0 } = piece ?? kuser.inventory.getItem(sid) ?? { cid: 0 };
  const score = table.get('item', cid, null)?.score ?? 0;
  return Math.ceil(exact(score * (1 + refineLevel / REFINES_TO_DOUBLE)));
}

export function getGemScore(gemCid?: number | null, sid = ''): number {
  const cid = gemCid ?? kuser.inventory.getItem(sid)?.cid ?? 0;
  return table.get('item', cid, null)?.score ?? 0;
}

/**
 * `||` rather than `??`: a rate of 0 counts as 1 too, so it cannot wipe out the product.
 */
const rate = (key: string, index: number): number => getConst<readonly number[]>(key, [])[index] || 1;

export function getRunicScore(rune?: Grown | null, sid = ''): number {
  const { cid, level, order = 0 } = rune ?? kuser.inventory.getItem(sid) ?? { cid: 0 };
  const row = table.get('item', cid, null);
  if (!row) return 0;
  // Level 1, or none, leaves the factor at 1. At a rate of 0.5, level 5 gives 4 * 0.5 + 1 = 3.
  // Qualities count from 1 but their rates from index 0, while `order` is used as the index
  // directly.
  const grown = ((level || 1) - 1) * getConst('TREASURE_LEVEL_RATE', 1) + 1;
  return Math.floor(exact(grown * rate('TREASURE_QUALITY_RATE', row.quality - 1) * rate('TREASURE_ORDER_RATE', order)));
}
