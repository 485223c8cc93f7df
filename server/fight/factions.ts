/** Heroes of one faction who fight together are stronger, and all who fight with them. */
import { countFactions, getCountryActiveNum, tiersOf } from '#hero/factions/synergy';
import { addSkill, type SkillSums } from '#hero/properties/skillProps';
import { mulProp, normalizeMul } from '#hero/properties/vectors';
import type { PropVector } from '#hero/records';
import { BASIC_PROPS } from '#items/propertyKeys';

interface Somebody {
  hid: number;
  hp: number;
  hpMax: number;
  property: PropVector;
}

/** Each faction brings the highest tier that it reaches. */
function broughtTo(units: readonly number[]): SkillSums {
  const sums: SkillSums = { adds: {}, fractions: {}, ratios: {} };
  for (const entry of countFactions(units)) {
    const reached = getCountryActiveNum(entry);
    const tier = tiersOf(entry.country).find(({ num }) => num === reached);
    for (const skill of tier?.skills ?? []) addSkill(sums, skill, 1);
  }
  return sums;
}

/** Both teams of a side count together. Who comes with less than all his health keeps that part of it. */
export function withFactions<T extends Somebody>(side: readonly T[]): T[] {
  const factors = normalizeMul(broughtTo(side.map(({ hid }) => hid)).fractions, BASIC_PROPS);
  return side.map((one) => {
    const property = { ...one.property, ...mulProp({ ...one.property }, factors, BASIC_PROPS) };
    const hpMax = Math.round(one.hpMax * (factors.hpMax ?? 1));
    return { ...one, property, hpMax, hp: Math.round((one.hp / one.hpMax) * hpMax) };
  });
}
