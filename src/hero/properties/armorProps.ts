/**
 * What equipment lifts: each piece by itself, six pieces on one level as a master, and pieces of one suit.
 *
 * @namespace hero2
 */
import { exact } from '#framework/helpers/numbers';
import { table } from '#framework/table';
import { ALL_PROPS, BASIC_PROPS, BASIC_PROPS_INTSP, BASIC_PROPS_NOHP } from '#items/propertyKeys';
import type { ItemRow } from '#ui/rows/items';
import type { OtherHeroData, WornEquip } from '../records.ts';
import { addProp, addPropByNumber, getProp, mulProp, scaleProp, type Vector } from './vectors.ts';

type Worn = Pick<OtherHeroData, 'armors'>;

/** How much faster a piece's health grows with each level. */
const HEALTH_GAIN = 0.0028;

/**
 * A place can also hold a string such as '-1' or null, and `typeof null` is 'object', so both
 * checks are needed.
 */
const isPiece = (piece: WornEquip | string | null | undefined): piece is WornEquip =>
  typeof piece === 'object' && piece !== null;

export const wornPieces = ({ armors }: Worn): WornEquip[] => Object.values(armors ?? {}).filter(isPiece);

const rowOf = ({ cid }: WornEquip): ItemRow | null => table.get('item', cid, null);

/** The gain of its levels alone. */
export function calcArmorEnhanceNoBase(row: ItemRow, level = 0): Vector {
  const growth = getProp(row, BASIC_PROPS, null, 'Eg');
  const gain = scaleProp(growth, level, BASIC_PROPS_NOHP);
  // Health is set apart from the linear gains, as each level also raises the rate. A growth of 10
  // at level 2 gives 10 * 2 * 1.0028 = 20.056, and level 0 gives 0.
  gain.hpMax = (growth.hpMax ?? 0) * level * (1 + HEALTH_GAIN * (level - 1));
  return gain;
}

export function calcArmorEnhance(row: ItemRow, level?: number): Vector {
  return addProp(getProp(row, BASIC_PROPS), calcArmorEnhanceNoBase(row, level), BASIC_PROPS);
}

/**
 * Level 0 is never looked up, so an unrefined piece gets the neutral values of the callers: a
 * ratio of 1 and a share of 0.
 */
const refineOf = (quality: number, level = 0) =>
  level > 0 ? table.getFromGroup('refine', quality, level, null) : null;

export function calcArmorRefineScale({ quality }: ItemRow, level = 0): number {
  // The ratio of the reached level is raised to that level: 1.5 at level 2 gives 2.25. Without a
  // row the scale stays 1.
  return (refineOf(quality, level)?.ratio ?? 1) ** level;
}

export const getArmorRefineMul = (quality: number, level?: number): number => refineOf(quality, level)?.allPropMul ?? 0;

/** What refining adds to the amounts of an enhanced piece. */
export function calcArmorRefineAdd(row: ItemRow, enhanceLevel: number, refineLevel: number): Vector {
  // Taking 1 off the scale leaves the surplus alone: an amount of 20 at a scale of 2.25 gives 25.
  return scaleProp(calcArmorEnhance(row, enhanceLevel), calcArmorRefineScale(row, refineLevel) - 1, BASIC_PROPS);
}

const breachOf = (cid: number, level = 0) => (level > 0 ? table.getFromGroup('armorBreach', cid, level, null) : null);

export const calcArmorBreachMul = ({ id }: ItemRow, level?: number): number => breachOf(id, level)?.allEffect ?? 0;

export function getArmorNumProp(piece: WornEquip): Vector {
  const row = rowOf(piece);
  if (!row) return {};
  const { enhanceLevel, refineLevel, breachLv } = piece;
  // Refining scales the base and the levels together; the amounts of a breach are added afterwards
  // and stay unscaled.
  const own = scaleProp(calcArmorEnhance(row, enhanceLevel), calcArmorRefineScale(row, refineLevel), BASIC_PROPS);
  return addProp(own, breachOf(row.id, breachLv)?.effect, BASIC_PROPS);
}

/** Sums fractions in four decimals, as they are shown. */
function sumFractions(fractions: readonly number[]): number {
  // Whole ten-thousandths are added, each fraction cut before the sum: 0.1 and 0.2 become 1000 +
  // 2000 and come back as 0.3, without the noise of binary fractions.
  return fractions.reduce((sum, fraction) => sum + Math.trunc(exact(fraction * 10_000)), 0) / 10_000;
}

const refineMulOf = (piece: WornEquip) => getArmorRefineMul(rowOf(piece)?.quality ?? 0, piece.refineLevel);
const breachMulOf = ({ cid, breachLv }: WornEquip) => breachOf(cid, breachLv)?.allEffect ?? 0;

export const getArmorPerProp = (piece: WornEquip): number => sumFractions([refineMulOf(piece), breachMulOf(piece)]);
export const calcAllArmorRefineMul = (hero: Worn): number => sumFractions(wornPieces(hero).map(refineMulOf));
export const calcAllArmorBreachMul = (hero: Worn): number => sumFractions(wornPieces(hero).map(breachMulOf));

// Masters

/** Of all places: one that is empty counts as 0. */
function lowest({ armors }: Worn, field: 'enhanceLevel' | 'refineLevel'): number {
  // The places come from the table and not from the hero, so a place he lacks pulls the result
  // down to 0. Two places at levels 3 and 4 give 3.
  const places = Object.keys(table.getAll('armorSlot') ?? {});
  const levels = places.map((place) => {
    const piece = armors?.[place];
    return isPiece(piece) ? piece[field] || 0 : 0;
  });
  // `Math.min` of nothing would be Infinity and would reach every master.
  return levels.length ? Math.min(...levels) : 0;
}

export const getMinEnhanceLevel = (hero: Worn): number => lowest(hero, 'enhanceLevel');
export const getMinRefineLevel = (hero: Worn): number => lowest(hero, 'refineLevel');

function masterAdd(group: number, level: number): Vector {
  const reached = Object.values(table.getGroup('armorMaster', group) ?? {}).filter((row) => row.equipLevel <= level);
  if (!reached.length) return {};
  // Masters do not add up: of the rows reached, the one with the highest level counts alone.
  const best = reached.reduce((a, b) => (b.level > a.level ? b : a));
  return getProp(best, BASIC_PROPS_INTSP);
}

export const calcEnhanceMasterAdd = (level: number): Vector => masterAdd(1, level);
export const calcRefineMasterAdd = (level: number): Vector => masterAdd(2, level);

// Suits

type Suit = [id: number, pieces: number];

/** Those of which more than one piece is worn. */
export function checkArmorSuit(hero: Worn): Suit[] {
  // A set of cids, so two copies of the same piece count once towards a suit.
  const worn = new Set(wornPieces(hero).map(({ cid }) => cid));
  if (worn.size < 2) return [];
  return Object.values(table.getAll('armorSuit') ?? {}).flatMap(({ id, equips }): Suit[] => {
    const pieces = equips.filter((cid) => worn.has(cid)).length;
    return pieces > 1 ? [[id, pieces]] : [];
  });
}

/**
 * Steps add up: with 4 pieces, the step for 2 and the step for 4 both count.
 */
export function calcArmorSuitAdd(suits: readonly Suit[]): Vector {
  const sum: Vector = {};
  for (const [id, pieces] of suits)
    for (const [needed, props] of table.get('armorSuit', id).props)
      if (needed <= pieces) addProp(sum, props, ALL_PROPS, sum);
  return sum;
}

interface ArmorSums {
  /**
   * Amounts of pieces and masters, already lifted by the shares.
   */
  adds: Vector;
  /**
   * The suits' sums as they are, including the basic shares that `adds` has already used; a caller
   * that applied those again would count them twice.
   */
  ratios: Vector;
  /** rage at the start */
  intSp: number;
}

/** All of it together. */
export function wornArmors(hero: Worn): ArmorSums {
  if (!hero.armors) return { adds: {}, ratios: {}, intSp: 0 };
  const adds: Vector = {};
  let fraction = 0;
  for (const piece of wornPieces(hero)) {
    addProp(adds, getArmorNumProp(piece), BASIC_PROPS, adds);
    // Shares of all pieces go into one sum that lifts the amounts of every piece, not just those
    // of the piece that brings it. They are added uncut here, unlike in `sumFractions`.
    fraction += refineMulOf(piece) + breachMulOf(piece);
  }
  // Masters join `adds` before the multiplication, so the shares lift them too; their rage is
  // summed apart and stays unlifted.
  const masters = [calcEnhanceMasterAdd(getMinEnhanceLevel(hero)), calcRefineMasterAdd(getMinRefineLevel(hero))];
  for (const master of masters) addProp(adds, master, BASIC_PROPS, adds);
  const suits = calcArmorSuitAdd(checkArmorSuit(hero));
  // Shares of suits and of pieces are added to each other before they multiply: an attack of 20
  // with 0.5 from a suit and 0.1 from refining gives 20 * 1.6 = 32.
  const factors = addPropByNumber(suits, 1 + fraction, BASIC_PROPS);
  return {
    adds: mulProp(adds, factors, BASIC_PROPS),
    ratios: suits,
    intSp: masters.reduce((sum, { intSp = 0 }) => sum + intSp, 0),
  };
}
