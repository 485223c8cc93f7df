/**
 * What runes lift.
 *
 * @namespace hero2
 */
import { table } from '#framework/table';
import { ALL_PROPS } from '#items/propertyKeys';
import { NOBODY } from '#items/records';
import type { ItemRow } from '#ui/rows/items';
import type { OtherHeroData, WornRunic } from '../records.ts';
import { activeSeries } from './runicTable.ts';
import { addSkill, type SkillSums } from './skillProps.ts';
import { addProp, scaleProp, type Vector } from './vectors.ts';

/** A rune that was never raised is on its first level. */
const risenBy = (level: number | undefined): number => (level || 1) - 1;

/**
 * Level 0, undefined and 1 all give the bare `shuxing`: 100 with a growth of 10 stays 100, and
 * level 5 makes it 140.
 */
export function calcRunicLevelAdd({ shuxing, grow }: ItemRow, level?: number): Vector {
  return addProp(shuxing, scaleProp(grow, risenBy(level), ALL_PROPS), ALL_PROPS);
}

export function calcRunicLevelMul({ shuxingPct, growPct }: ItemRow, level?: number): Vector {
  return addProp(shuxingPct, scaleProp(growPct, risenBy(level), ALL_PROPS), ALL_PROPS);
}

const gradeOf = ({ id }: ItemRow, order = 0) => table.getFromGroup('treasureGrade', id, order, null);

/**
 * The spread copies the grade row's values and yields an empty vector when there is no row; an
 * order left out is read as 0.
 */
export const getRunicRankAddConst = (row: ItemRow, order?: number): Vector => ({ ...gradeOf(row, order)?.baseInprove });
export const getRunicRankMulConst = (row: ItemRow, order?: number): Vector => ({
  ...gradeOf(row, order)?.basePerInprove,
});

/** All that a rune shows as one percentage each. */
export function calcRunicAllPropMul(row: ItemRow, level?: number, order?: number): Vector {
  // Amounts and fractions end up added under the same keys here, so the result cannot take the
  // place of the sums of wornRunics, which calcHeroProp needs apart.
  const adds = addProp(calcRunicLevelAdd(row, level), getRunicRankAddConst(row, order), ALL_PROPS);
  const fractions = addProp(calcRunicLevelMul(row, level), getRunicRankMulConst(row, order), ALL_PROPS);
  return addProp(adds, fractions, ALL_PROPS);
}

export function calcAllRunicMul(runes: readonly Pick<WornRunic, 'cid' | 'level' | 'order'>[]): Vector {
  const sum: Vector = {};
  for (const { cid, level, order } of runes) {
    const row = table.get('item', cid, null);
    if (row) addProp(sum, calcRunicAllPropMul(row, level, order), ALL_PROPS, sum);
  }
  return sum;
}

/**
 * `adds` spans basic properties and ratios alike; of `fractions`, calcHeroProp uses the basic
 * properties.
 */
interface RunicSums {
  adds: Vector;
  fractions: Vector;
}

/** The sets that they make count as skills of the hero. */
export function wornRunics(treasure: OtherHeroData['treasure'] = {}, skills: SkillSums): RunicSums {
  // Only the sums of the runes themselves are returned; the gains of sets are written into the
  // `skills` of the caller.
  const sums: RunicSums = { adds: {}, fractions: {} };
  const sets = new Map<number, number[]>();
  for (const rune of Object.values(treasure)) {
    if (!rune || rune.sid === NOBODY) continue;
    const row = table.get('item', rune.cid, null);
    if (!row) continue;
    const { level, order } = rune;
    for (const gain of [calcRunicLevelAdd(row, level), getRunicRankAddConst(row, order)])
      addProp(sums.adds, gain, ALL_PROPS, sums.adds);
    for (const gain of [calcRunicLevelMul(row, level), getRunicRankMulConst(row, order)])
      addProp(sums.fractions, gain, ALL_PROPS, sums.fractions);
    // One quality is kept for each rune, equal ones included, because activeSeries counts them.
    if (row.setId) sets.set(row.setId, [...(sets.get(row.setId) ?? []), row.quality]);
  }
  // This waits until all runes are gathered, since a tier depends on the whole set. Qualities 4, 3
  // and 4 look up the tier of two runes at quality 4 and the tier of three at quality 3.
  // Runic_Table must have been filled by then, or no set is found.
  for (const [set, qualities] of sets) for (const { skill } of activeSeries(set, qualities)) addSkill(skills, skill, 1);
  return sums;
}
