/**
 * The orders in which equipment is offered.
 *
 * @namespace hero
 */
import { kuser } from '#framework/kuser';
import type { EquipRecord, Held } from '#items/records';
import { checkIsWear } from '#ui/rows/wearing';

export type Piece = Held<EquipRecord>;
type Rank = (piece: Piece) => number;
type Order = (a: Piece, b: Piece) => number;

const worn: Rank = (piece) => Number(checkIsWear(piece));
const suit: Rank = ({ cid }) => kuser.armorManager?.suitRankOf(cid) ?? 0;
const grown: Rank[] = [
  ({ cdata }) => cdata?.quality ?? 0,
  ({ breachLv }) => breachLv ?? 0,
  ({ refineLevel }) => refineLevel ?? 0,
  ({ enhanceLevel }) => enhanceLevel ?? 0,
];

/** The higher comes first. */
function compare(a: Piece, b: Piece, ranks: readonly Rank[]): number {
  for (const rank of ranks) {
    const difference = rank(b) - rank(a);
    if (difference) return difference;
  }
  return 0;
}

const bySuit = (a: Piece, b: Piece) => compare(a, b, suit(a) || suit(b) ? [suit, worn] : []);

const inOrder =
  (first: readonly Rank[], ofOneKind: readonly Rank[]): Order =>
  (a, b) =>
    compare(a, b, [...first, ...grown]) || (a.cid === b.cid ? compare(a, b, ofOneKind) : bySuit(a, b));

/** What is worn first. */
export const armorWearSortFun = inOrder([worn], []);
/** What lies in the bag first. */
export const armorWearSortFun_2 = inOrder([(piece) => -worn(piece)], []);
/** The best first, worn or not. */
export const armorWearSortFun2 = inOrder([], [worn]);
