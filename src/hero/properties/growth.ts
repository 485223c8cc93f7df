/**
 * What a hero's level, stars and awakening bring.
 *
 * @namespace hero2
 */
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { BASIC_PROPS, BASIC_PROPS_NOHP } from '#items/propertyKeys';
import type { UnitRow } from '#ui/rows/items';
import type { HeroAwakenRow } from '../rows.ts';
import { getProp, scaleProp, type Vector } from './vectors.ts';

/** How much faster health grows with each level, by class. */
const HEALTH_GAIN = [0, 0.00395, 0.00395, 0.00395, 0.00395, 0.00395, 0.00395];

export function calcHeroLevelAdd(unit: UnitRow, level: number): Vector {
  const growth = getProp(unit, BASIC_PROPS, null, 'Grow');
  const gain = scaleProp(growth, level, BASIC_PROPS_NOHP);
  if (growth.hpMax !== undefined) {
    const more = getConst('JOB_HP_RATIO', HEALTH_GAIN)[unit.job] ?? 0;
    gain.hpMax = growth.hpMax * level * (1 + more * (level - 1));
  }
  return gain;
}

const stepOf = (quality: number, star: number) => table.getFromGroup('heroStar', quality, star, null);

export function calcHeroStarAdd(unit: UnitRow, quality: number, star: number): Vector {
  const step = stepOf(quality, star);
  const base = getProp(unit, BASIC_PROPS);
  const gain = scaleProp(base, step?.starGrow ?? 0, BASIC_PROPS_NOHP);
  gain.hpMax = (base.hpMax ?? 0) * (step?.starGrowHp ?? 0);
  return gain;
}

export function calcHeroStarScale(quality: number, star: number): number {
  return (stepOf(quality, star)?.ratio ?? 1) ** star;
}

/** The row holds all that the levels so far have brought. */
export function awakeningOf(origin: number, level = 0): HeroAwakenRow | null {
  return level > 0 ? table.getFromGroup('heroAwaken', origin, level, null) : null;
}
