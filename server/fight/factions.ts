import { factionFactors, multiplied } from '#hero/properties/factionProps';
import type { PropVector } from '#hero/records';

interface Somebody {
  hid: number;
  hp: number;
  hpMax: number;
  property: PropVector;
}

/** Both teams of a side count together. Who comes with less than all his health keeps that part of it. */
export function withFactions<T extends Somebody>(side: readonly T[]): T[] {
  const factors = factionFactors(side.map(({ hid }) => hid));
  return side.map((one) => {
    const hpMax = Math.round(one.hpMax * (factors.hpMax ?? 1));
    const hp = Math.round((one.hp / one.hpMax) * hpMax);
    return { ...one, property: multiplied(one.property, factors), hpMax, hp };
  });
}
