/**
 * Flags of the four factions.
 *
 * @namespace util
 */
import { unitOf } from '../rows/items.ts';
import { numbered } from './numbered.ts';

export enum CountryFlagType {
  LABEL,
  ROUND,
  HEXAGO,
  TRAINING,
}

/**
 * Index 0 belongs to faction 1, so faction 3 as ROUND is entry 2, 'Jbiao-zz03_png'.
 */
const FLAGS = {
  [CountryFlagType.LABEL]: numbered('TXK-ZZHu', 1, 4),
  [CountryFlagType.ROUND]: numbered('Jbiao-zz', 1, 4),
  [CountryFlagType.HEXAGO]: numbered('Jbiao-zx', 1, 4),
  [CountryFlagType.TRAINING]: numbered('ZZSL-ZXTB', 1, 4),
};

export function getHeroCountryFlag(faction: number | undefined, type: CountryFlagType): string | undefined {
  // Faction 0 is no faction; one above 4 runs past the list and is undefined too.
  return faction ? FLAGS[type][faction - 1] : undefined;
}

/** The flag of a hero or unit. */
export function getCountryFlagByHid(id: number, type = CountryFlagType.ROUND): string | undefined {
  return getHeroCountryFlag(unitOf(id).country, type);
}
