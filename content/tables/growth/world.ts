/** What else lifts heroes and enemies: talents, and the age of the world. */
import { LEVELS } from '../curves.ts';
import { grouped, table } from '../table.ts';

/** For everybody, for all properties, and for the classes: warriors and tanks, assassins, rangers and mages, priests. */
const talents = [
  { type: 0, effect: { hpMax: 400 } },
  { type: 0, effect: { phyAtk: 30, magAtk: 30 } },
  { type: 4, allProp: 0.004 },
  { type: 5, effect: { hpMax: 800, phyDef: 30 } },
  { type: 6, effect: { phyAtk: 60 } },
  { type: 7, effect: { phyAtk: 50, magAtk: 50 } },
  { type: 8, effect: { hpMax: 500, magAtk: 30 } },
];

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
  table('talent', talents),
  /** revolts, the world boss, the battlefield */
  grouped('worldProp', { 1: ages(1), 2: ages(1.5), 3: ages(1.2) }),
];
