/** Equipment is enhanced, refined and broken through. */

import { code } from '#framework/code';
import { ITEM_CLASS } from '#framework/def/items';
import { table } from '#framework/table';
import { type BagRecord, type EquipRecord, NOBODY } from '#items/records';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { addRecord, type Holder, type ItemPair, spend, takeFrom } from '#server/bag';
import { listOf, text, whole } from '#server/checks';
import { did } from '#server/deeds';
import { privilegesOf } from '#server/privileges';
import { addInCost } from '#ui/costs/costLists';
import type { ItemRow } from '#ui/rows/items';

/**
 * A copy of the record with its id and table row. Writing to it does not reach the inventory;
 * changes go through grow.
 */
type Piece = EquipRecord & { sid: string; item: ItemRow };

function pieceOf({ inventory }: Holder, sid: string): Piece | undefined {
  // The id comes from the client, and hasOwn keeps inherited names such as __proto__ from being
  // read as records.
  const record = Object.hasOwn(inventory, sid) ? inventory[sid] : undefined;
  const item = record && table.get('item', record.cid, null);
  return item?.class === ITEM_CLASS.EQUIP ? { ...(record as EquipRecord), sid, item } : undefined;
}

/** The piece keeps its id; those that lay with it in one record get another. */
function grow(document: Holder, sid: string, growth: Partial<EquipRecord>): void {
  const record: BagRecord = document.inventory[sid];
  // Must come before the assignment, while the record still has its old growth. Three pieces at
  // level 5 of which one rises to 7 become two at 5 under a new id and one at 7 under the old.
  if (record.cnt > 1) addRecord(document, { ...record, cnt: record.cnt - 1 });
  Object.assign(record, { cnt: 1, ...growth });
}

// Enhancing

const WITH_LUCK = 2;

/** What so many steps cost, each at the price of its own level; nothing when there are not so many. */
function priceOf({ item, enhanceLevel }: Piece, steps: number, highest: number): ItemPair[] | undefined {
  const levels = table.getGroup('enhanceCost', item.quality) ?? {};
  const last = enhanceLevel + steps;
  // The row of the level reached must exist although it is not charged: two steps from level 3 pay
  // the rows 3 and 4 and need row 5 to be there.
  if (steps < 1 || last > highest || !levels[last]) return undefined;
  const total: ItemPair[] = [];
  for (let level = enhanceLevel; level < last; level++) addInCost(total, levels[level].cost);
  return total;
}

/** A lucky step gains two levels, as long as that leaves one for each step that is still paid for. */
function drawGains({ item, enhanceLevel }: Piece, steps: number, highest: number, luck: number): number[] {
  const levels = table.getGroup('enhanceCost', item.quality) ?? {};
  let level = enhanceLevel;
  return Array.from({ length: steps }, (_, step) => {
    // The level after a lucky step now and plain steps for the rest. From 57 with two steps and a
    // ceiling of 60 this is 60, so luck is allowed; at 59 with the last step it is 61, so the gain
    // is 1.
    const reachable = level + WITH_LUCK + (steps - step - 1);
    // The draw is made only where there is room for it, and a luck of 0 can never win because
    // Math.random is never below 0.
    const gain = reachable <= highest && levels[reachable] && Math.random() < luck ? WITH_LUCK : 1;
    level += gain;
    return gain;
  });
}

// What other pieces are spent for

/** Nobody wears it, and nothing was spent on it but gold. */
const isMaterial = ({ heroSid, refineLevel, breachLv }: Piece) => heroSid === NOBODY && !refineLevel && !breachLv;

/** How many are taken of each record; nothing when it is not as many as needed, or one that must not be. */
function materialsOf(
  document: Holder,
  { sid }: Piece,
  spent: readonly string[],
  count: number,
  fits: (material: Piece) => boolean,
): Map<string, number> | undefined {
  const taken = new Map<string, number>();
  // An id may be listed several times to spend several pieces of one record, so the uses are added
  // up before they are compared with cnt.
  for (const material of spent) taken.set(material, (taken.get(material) ?? 0) + 1);
  const isHeld = ([from, used]: [string, number]) => {
    const material = pieceOf(document, from);
    // The piece being upgraded may lie in the same record as its material, and one is held back
    // for it: of 3 there, 2 can be spent.
    const spare = (material?.cnt ?? 0) - (from === sid ? 1 : 0);
    return !!material && isMaterial(material) && fits(material) && spare >= used;
  };
  // When no pieces are needed, an empty list gives an empty map, which is still truthy and so
  // differs from a refusal.
  return spent.length === count && [...taken].every(isHeld) ? taken : undefined;
}

/** All of it, or nothing and what is missing. */
function pay(document: Holder, cost: readonly Readonly<ItemPair>[], materials: Map<string, number>) {
  // spend returns something only when the cost cannot be met, and the pieces stay in the bag then.
  // materialsOf must have checked them beforehand, as nothing is checked here.
  const short = spend(document, cost);
  if (!short) for (const [sid, count] of materials) takeFrom(document, sid, count);
  return short;
}

const onePiece = { sid: text, costSids: listOf(text) };

/**
 * Each handler finishes its checks before it spends, and spends before it grows a piece, so a
 * returned failure leaves the bag as it was.
 */
export default {
  [route.armorEnhanceLevels]: answer({ sids: listOf(text), lvs: listOf(whole) }, ({ payload, document, world }) => {
    const { sids, lvs } = payload;
    // Unknown ids drop out here and shift the pieces against lvs, but the shorter list is then
    // refused and its prices are thrown away.
    const pieces = sids.flatMap((sid) => pieceOf(document, sid) ?? []);
    // A piece named twice would be priced twice from the same starting level, so repeats are
    // refused, as are lists that do not match in length.
    const isEachOnce = new Set(sids).size === sids.length && lvs.length === sids.length;
    const prices = pieces.map((piece, i) => priceOf(piece, lvs[i], document.level));
    if (!sids.length || !isEachOnce || pieces.length < sids.length || prices.includes(undefined))
      return { code: code.FAIL };
    // The costs of all the pieces are joined into one payment, so either every piece is enhanced
    // or none is.
    const total: ItemPair[] = [];
    addInCost(
      total,
      prices.flatMap((price) => price ?? []),
    );
    const short = spend(document, total);
    if (short) return short;
    const luck = privilegesOf(document, world.now())('enhanceLuck') ?? 0;
    // Gains are drawn for all pieces from the levels read before payment, the same levels that the
    // prices were based on.
    const gains = pieces.map((piece, i) => [piece.sid, drawGains(piece, lvs[i], document.level, luck)] as const);
    for (const [i, [sid, levels]] of gains.entries()) {
      // Starts from the level read earlier: 10 with gains of 1, 2 and 1 gives 14.
      const enhanceLevel = pieces[i].enhanceLevel + levels.reduce((sum, gain) => sum + gain, 0);
      grow(document, sid, { enhanceLevel });
    }
    did(
      document,
      'enhance',
      lvs.reduce((sum, levels) => sum + levels, 0),
    );
    return Object.fromEntries(gains);
  }),

  [route.armorRefineLevels]: answer(onePiece, ({ payload: { sid, costSids }, document }) => {
    const piece = pieceOf(document, sid);
    // For an unknown piece this comes to 1, but the next line looks up no row without a piece.
    const refineLevel = (piece?.refineLevel ?? 0) + 1;
    const step = piece && table.getFromGroup('refine', piece.item.quality, refineLevel, null);
    if (!step) return { code: code.FAIL };
    // A step that asks for no pieces becomes a count of 0, and costSids must then be empty.
    const [quality, count] = step.costEquips ?? [0, 0];
    const materials = materialsOf(document, piece, costSids, count, ({ item }) => item.quality === quality);
    if (!materials) return { code: code.FAIL };
    const short = pay(document, step.cost, materials);
    // Comes after the materials are taken, so cnt is already reduced if they lay in this record:
    // of 3 with one spent, 2 are left, and grow splits off one.
    if (!short) grow(document, sid, { refineLevel });
    return short ?? {};
  }),

  [route.armorBreach]: answer(onePiece, ({ payload: { sid, costSids }, document }) => {
    const piece = pieceOf(document, sid);
    const breachLv = (piece?.breachLv ?? 0) + 1;
    const step = piece && table.getFromGroup('armorBreach', piece.cid, breachLv, null);
    if (!step) return { code: code.FAIL };
    // Only pieces with the same cid serve here, whereas refining goes by the quality of the
    // material.
    const materials = materialsOf(document, piece, costSids, step.bodyCost, ({ cid }) => cid === piece.cid);
    if (!materials) return { code: code.FAIL };
    const short = pay(document, step.cost, materials);
    if (!short) grow(document, sid, { breachLv });
    return short ?? {};
  }),
} satisfies Routes;
