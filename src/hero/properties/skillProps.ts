/**
 * What skills lift. Effects that act in a fight lift nothing.
 *
 * @namespace hero2
 */
import { table } from '#framework/table';
import { BASIC_PROPS, RATIO_PROPS } from '#items/propertyKeys';
import type { UnitRow } from '#ui/rows/items';
import type { EffectRow, SkillRow } from '../rows.ts';
import { addProp, type Vector } from './vectors.ts';

/**
 * Either one value for all levels or a list with one value for each level.
 */
type Base = number | readonly number[] | undefined;
/**
 * A plain number is gained with each level after the first; the pair limits which levels count.
 */
type Gain = number | readonly [range: readonly [start: number, cap?: number], step: number] | undefined;

/** A list names the value of each level; its last one holds for all that follow. */
function baseAt(base: Base, level: number): number {
  if (typeof base === 'number' || base === undefined) return base ?? 0;
  // With three values, level 5 takes the third and level 0 the first; an empty list gives 0.
  return base[Math.min(Math.max(level, 1), base.length) - 1] ?? 0;
}

function gainAt(gain: Gain, level: number): number {
  if (typeof gain === 'number' || gain === undefined) return (gain ?? 0) * (level - 1);
  const [[start, cap = Number.POSITIVE_INFINITY], step] = gain;
  // The cap limits the levels counted, not the gain itself. With start 5, cap 10 and step 2, level
  // 8 gives 6, and level 15 and all above give 20.
  return Math.min(Math.max(level - start, 0), cap) * step;
}

function lifted(skill: SkillRow, level: number, keys: readonly string[], suffix = ''): Vector {
  const sum: Vector = {};
  for (const id of skill.effect ?? []) {
    const effect = table.get<EffectRow | null>('effect', id, null);
    // Effects with a func are the ones that act in a fight, so they are passed over.
    if (!effect || effect.func) continue;
    const { property, propertyAdd } = effect;
    for (const key of keys) {
      const name = key + suffix;
      // A key that no effect names stays out of the result instead of appearing as 0.
      if (property?.[name] === undefined && propertyAdd?.[name] === undefined) continue;
      // A base of 10 with a plain gain of 2 gives 16 at level 4. The sum is stored without the
      // suffix, so fractions lie under the same keys as amounts.
      sum[key] = (sum[key] ?? 0) + baseAt(property?.[name], level) + gainAt(propertyAdd?.[name], level);
    }
  }
  return sum;
}

export const calcSkillBasicAdd = (skill: SkillRow, level: number): Vector => lifted(skill, level, BASIC_PROPS);
/** Fractions of the basic properties. */
export const calcSkillBasicMul = (skill: SkillRow, level: number): Vector => lifted(skill, level, BASIC_PROPS, '_R');
export const calcSkillRatioAdd = (skill: SkillRow, level: number): Vector => lifted(skill, level, RATIO_PROPS);

/**
 * `adds` and `fractions` share the basic keys with different meanings, so they must never be
 * merged; `ratios` has keys of its own.
 */
export interface SkillSums {
  adds: Vector;
  fractions: Vector;
  ratios: Vector;
}

/**
 * Writes into `sums` and checks neither level nor kind, which is left to the callers. An unknown
 * id changes nothing.
 */
export function addSkill(sums: SkillSums, id: number, level: number): void {
  const skill = table.get('skill', id, null);
  if (!skill) return;
  addProp(sums.adds, calcSkillBasicAdd(skill, level), BASIC_PROPS, sums.adds);
  addProp(sums.fractions, calcSkillBasicMul(skill, level), BASIC_PROPS, sums.fractions);
  addProp(sums.ratios, calcSkillRatioAdd(skill, level), RATIO_PROPS, sums.ratios);
}

/** The kind of skills that only act in a fight. */
export const LIFTS_NOTHING = 5;

/** Of all skills that the hero has learned. */
export function learnedSkills(unit: UnitRow, levels: Readonly<Record<string, number>> = {}): SkillSums {
  const sums: SkillSums = { adds: {}, fractions: {}, ratios: {} };
  // Only skills of the unit are considered, so a level recorded for any other skill has no effect.
  for (const id of unit.skills ?? []) {
    // A skill without a recorded level fails this comparison too, as undefined >= 1 is false.
    const skill = levels[id] >= 1 ? table.get('skill', id, null) : null;
    if (skill && !skill.hide && skill.type !== LIFTS_NOTHING) addSkill(sums, id, levels[id]);
  }
  return sums;
}
