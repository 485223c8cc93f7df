/**
 * Heroes of one faction who fight together are stronger: how many of each a team has, and what that reaches.
 *
 * @namespace hero2
 */
import { table } from '#framework/table';

declare module '#framework/tables' {
  interface Tables {
    /** faction, row */
    countrySkill: CountrySkillRow;
  }
}

export interface CountrySkillRow {
  id: number;
  /** heroes that it takes */
  num: number;
  /** rows of "skill" */
  skills: readonly number[];
}

export interface CountryEntry {
  country: number;
  num: number;
}

const FACTIONS = [1, 2, 3, 4];

export const tiersOf = (country: number): readonly CountrySkillRow[] =>
  Object.values(table.getGroup('countrySkill', country) ?? {});

/** How many heroes the highest tier takes that is reached; 0 is none. */
export function getCountryActiveNum({ country, num }: CountryEntry): number {
  return Math.max(0, ...tiersOf(country).flatMap((tier) => (tier.num <= num ? tier.num : [])));
}

/** By unit; those without a faction count nowhere. */
export function countFactions(units: readonly number[]): CountryEntry[] {
  const factions = units.map((id) => table.get('unit', id, null)?.country);
  return FACTIONS.map((country) => ({ country, num: factions.filter((faction) => faction === country).length }));
}

export const armyUnits = (...armyIds: number[]): number[] =>
  armyIds.flatMap((id) => Object.values(table.getGroup('army', id) ?? {}).map(({ heroId }) => heroId));
