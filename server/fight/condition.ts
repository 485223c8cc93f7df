/** How a side comes to a fight: wounded by an earlier one, stronger than usual, or with a life that a whole realm shares. */
import type { HealthLeft } from '#battle/prelude/widgetEmBattleHero';
import { sum } from '#framework/helpers/lists';
import { multiplied } from '#hero/properties/factionProps';
import { type UnitRow, unitOf } from '#ui/rows/items';
import type { Somebody } from './armies.ts';
import type { Fighter } from './fighter.ts';

/** By how much he has more than usual: 0.1 is a tenth. */
export interface Lift {
  health?: number;
  attack?: number;
  defence?: number;
}

export interface Condition {
  /** what an earlier fight has left of them; who is not listed has all */
  left?: HealthLeft;
  /** who is stronger, or weaker: `({ country }) => (country === 2 ? { attack: 0.1 } : {})` */
  lift?: (unit: UnitRow) => Lift;
}

/** The life of a boss whom many wound. */
export interface Life {
  hp: number;
  hpMax: number;
}

export function inCondition(one: Somebody, { left = {}, lift }: Condition): Somebody {
  const { health = 0, attack = 0, defence = 0 } = lift?.(unitOf(one.hid)) ?? {};
  const factors = { phyAtk: attack, magAtk: attack, phyDef: defence, magDef: defence, hpMax: health };
  const property = multiplied(one.property, Object.fromEntries(Object.entries(factors).map(([k, v]) => [k, 1 + v])));
  const hpMax = Math.round(property.hpMax);
  return { ...one, property, hpMax, hp: Math.ceil((hpMax * (left[one.key] ?? 100)) / 100) };
}

/** In percent, of which two places are kept. Nobody who lives has nothing left. */
export function leftOf(fighters: readonly Fighter[], hpOf: Record<number, number>): Record<string, number> {
  const percent = ({ sid, hpMax }: Fighter) => Math.ceil((10_000 * hpOf[sid]) / hpMax) / 100;
  return Object.fromEntries(fighters.map((one) => [one.key, percent(one)]));
}

/** Everybody in the army has his part of it, to the last point. */
export function sharing({ hp, hpMax }: Life, army: readonly Fighter[]): Fighter[] {
  const whole = sum(army.map((one) => one.hpMax));
  let before = 0;
  return army.map((one) => {
    const upTo = before + one.hpMax;
    const part = (life: number) => Math.round((life * upTo) / whole) - Math.round((life * before) / whole);
    const shared = { ...one, hp: part(hp), hpMax: part(hpMax) };
    before = upTo;
    return shared;
  });
}
