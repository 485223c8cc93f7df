/**
 * Heroes of one faction who fight together make everybody on their side stronger.
 *
 * @namespace hero2
 */
import { BASIC_PROPS } from '#items/propertyKeys';
import type { PropVector } from '../records.ts';
import { addSkill, type SkillSums } from './skillProps.ts';
import { countFactions, getCountryActiveNum, tiersOf } from './synergy.ts';
import { mulProp, normalizeMul, type Vector } from './vectors.ts';

/** By what their properties are multiplied. Each faction brings the highest tier that it reaches. */
export function factionFactors(units: readonly number[]): Vector {
  const sums: SkillSums = { adds: {}, fractions: {}, ratios: {} };
  for (const entry of countFactions(units)) {
    const reached = getCountryActiveNum(entry);
    const tier = tiersOf(entry.country).find(({ num }) => num === reached);
    for (const skill of tier?.skills ?? []) addSkill(sums, skill, 1);
  }
  return normalizeMul(sums.fractions, BASIC_PROPS);
}

export const multiplied = (property: PropVector, factors: Vector): PropVector => ({
  ...property,
  ...mulProp({ ...property }, factors, BASIC_PROPS),
});
