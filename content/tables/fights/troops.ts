/** Soldiers and beasts: they fight as heroes do, but nobody owns them. */
import { monsters, soldiers } from '../../art/figures/heroes.ts';
import { monsterId, soldierIds } from '../ids.ts';

export const troops = [
  ...soldiers.map((figure, i) => ({ id: soldierIds[i], figure })),
  ...monsters.map((figure, i) => ({ id: monsterId(i), figure })),
];
