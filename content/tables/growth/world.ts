/** Enemies grow with the age of the world. */
import { LEVELS } from '../curves.ts';
import { grouped } from '../table.ts';

/** Enemies grow with the world as heroes do who are kept in shape. */
const ages = (force: number) =>
  Array.from({ length: LEVELS }, (_, i) => {
    const growth = Number((force * (1 + 0.25 * (i + 1)) * 1.02 ** i).toFixed(3));
    return {
      id: i + 1,
      skillLv: i + 1,
      ...{ phyAtk: growth, magAtk: growth, phyDef: growth, magDef: growth, hpMax: growth },
      subDmg: Math.min(0.2, i / 500),
    };
  });

export default [
  /** revolts, the world boss, the battlefield */
  grouped('worldProp', { 1: ages(1), 2: ages(1.5), 3: ages(1.2) }),
];
