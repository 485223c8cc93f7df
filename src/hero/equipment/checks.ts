/**
 * What could be done for a hero's equipment now.
 *
 * @namespace hero
 */
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { spareOfItem, spareOfQuality } from '#items/bag/spare';
import { NOBODY } from '#items/records';
import type { ItemCount } from '#ui/rows/items';
import { checkIsWear } from '#ui/rows/wearing';
import { armorWearSortFun2, type Piece } from './orders.ts';

/**
 * Works out which places of a hero allow a better piece, an enhancement or a refinement, without
 * sending or changing anything. Which sid stands in which place comes from the document; the
 * pieces themselves come from the index and counts of `armorManager`, so both have to be up to
 * date. The last functions look for spare pieces to spend.
 */
const armorsOf = (heroSid: string) => Object.entries(kuser.remote.fetch(`inventory.${heroSid}.armors`, {}));

/**
 * An absent or empty cost counts as held.
 */
const isHeld = (cost: readonly ItemCount[] = []) => cost.every(([id, count]) => kuser.inventory.countItem(id) >= count);

/** For each place the best piece that nobody else wears, when it is better than what stands there. */
export function checkArmorWear(heroSid: string): string[] {
  const { armorManager } = kuser;
  // Before the manager exists the answer is that nothing is better.
  if (!armorManager) return [];
  const isFree = (piece: Piece) => !checkIsWear(piece) || String(piece.heroSid) === String(heroSid);
  // Sorted best first, so the first match for a place is its best piece and a smaller index means
  // better.
  const candidates = Object.values(armorManager.armorData).filter(isFree).sort(armorWearSortFun2);
  return armorsOf(heroSid).flatMap(([slot, worn]) => {
    const best = candidates.find(({ cdata }) => String(cdata?.slot) === slot);
    // A worn candidate can only be his own, so he already has the best one.
    if (!best || checkIsWear(best)) return [];
    if (worn === NOBODY) return [best.sid];
    const present = candidates.findIndex(({ sid }) => sid === worn);
    // With the best at index 2 and his own at 5 the new one is offered. If his own is not among
    // the candidates, its index is -1 and nothing is offered.
    return candidates.indexOf(best) < present ? [best.sid] : [];
  });
}

/**
 * Places whose sid has no piece in `armorData` drop out, so callers need no check for empty ones.
 */
function wornPieces(heroSid: string): [slot: string, piece: Piece][] {
  const pieces = kuser.armorManager?.armorData ?? {};
  return armorsOf(heroSid).flatMap(([slot, sid]) => (pieces[sid] ? [[slot, pieces[sid]]] : []));
}

/** The places whose piece can be enhanced. */
export function checkArmorEnhance(heroSid: string): number[] {
  // With the fallback of 5, a player at level 30 gets 25 here: a piece at 24 may still rise, one
  // at 25 may not.
  const highest = kuser.remote.fetch('level', 1) - getConst('ARMOR_ENHANCE_UP', 5);
  return wornPieces(heroSid).flatMap(([slot, { cdata, enhanceLevel }]) => {
    const costAt = (level: number) => table.getFromGroup('enhanceCost', cdata?.quality ?? 0, level, null);
    // The row of the present level holds the price of leaving it. The next row has to exist too,
    // or the piece is at its top.
    const step = enhanceLevel < highest && costAt(enhanceLevel + 1) ? costAt(enhanceLevel) : null;
    return step && isHeld(step.cost) ? [Number(slot)] : [];
  });
}

/** The places whose piece can be refined. */
export function checkArmorRefine(heroSid: string): string[] {
  const least = getConst('REDOT_ARMOR_MIN_QUALITY', 5);
  return wornPieces(heroSid).flatMap(([slot, { cdata, refineLevel }]) => {
    const quality = cdata?.quality ?? 0;
    // Here the price stands in the row of the level to be reached, unlike enhancing.
    const step = quality < least ? null : table.getFromGroup('refine', quality, refineLevel + 1, null);
    if (!step || !isHeld(step.cost)) return [];
    // A quality and how many pieces of it are used up. Without the field it becomes 0 of quality
    // 0, which is always met.
    const [needed, count] = step.costEquips ?? [0, 0];
    return (kuser.armorManager.refineCostData[needed] ?? 0) >= count ? [slot] : [];
  });
}

/** Whether nobody in the team could wear something better. */
export function checkEmbattleAllArmorReine(team = 0): boolean {
  const sids = Object.keys(kuser.remote.fetch(`embattle.main_1.${team}`, {}));
  // A sid without a hero counts as 0, and an empty team gives true.
  return !sids.some((sid) => (kuser.heroManage.heroes[sid]?.upArmorWear.value ?? 0) > 0);
}

type Used = Readonly<Record<string, number>>;

export const getCostSameQualityEquips = (quality: number, used?: Used, rare?: number | null): Piece[] =>
  spareOfQuality(kuser.inventory.itemArmorList.value, quality, used, rare);

export const getCostSameIdEquips = (id: number, used?: Used): Piece[] =>
  spareOfItem(kuser.inventory.itemArmorList.value, id, used);
