/** Who is meant by an effect. */
import { groundDistance } from '#battle/unit/geometry';
import { findBest } from '#framework/helpers/lists';
import type { EffectRow } from '#hero/rows';
import type { Combatant } from './combatant.ts';
import type { Cast, Fight } from './fight.ts';

type Units = readonly Combatant[];

/** Codes below it mean enemies. */
const OWN_SIDE = 200;

/** Ten against ten stand in two groups of five. */
const placeInFive = ({ place }: Combatant): number => place % 5;
const inPlaces = (units: Units, places: readonly number[]): Combatant[] =>
  units.filter((unit) => places.includes(placeInFive(unit)));

/** Whom of the back row somebody strikes first, by his own place. */
const BACK_ROW = [
  [2, 3, 4],
  [4, 3, 2],
  [2, 3, 4],
  [3, 2, 4],
  [4, 3, 2],
];

function first(units: Units, measure: (unit: Combatant) => number): Combatant[] {
  const found = findBest(units, (a, b) => measure(a) - measure(b));
  return found ? [found] : [];
}

const nearest = (who: Combatant, units: Units) => first(units, ({ pos }) => groundDistance(who.pos, pos));

function some({ chance }: Fight, units: Units, count = 1): Combatant[] {
  const rest = [...units];
  return units.slice(0, count).map(() => rest.splice(Math.floor(chance() * rest.length), 1)[0]);
}

type Search = (units: Units, cast: Cast, row: EffectRow, fight: Fight) => readonly Combatant[];

const searches: Record<number, Search> = {
  101: (units) => inPlaces(units, [0, 1]),
  102: (units) => inPlaces(units, [2, 3, 4]),
  103: (units) => units,
  104: (units, { source }) => units.filter(({ place }) => place === source.place),
  105: (units) => first(units, ({ hp }) => -hp),
  108: (units, _cast, { targetNumber }, fight) => some(fight, units, targetNumber),
  110: (_units, { victim }) => [victim],
  113: (units, { source }) => nearest(source, units),
  116: (units, { source }) => BACK_ROW[placeInFive(source)].flatMap((place) => inPlaces(units, [place])).slice(0, 1),
  201: (_units, { source }) => [source],
  202: (units) => units,
  203: (units, _cast, { targetNumber }, fight) => some(fight, units, targetNumber),
};

/** When nobody stands where an effect looks for enemies, it takes whom the blow was meant for. */
export function targetsOf(fight: Fight, cast: Cast, row: EffectRow): readonly Combatant[] {
  const { source, victim } = cast;
  const code = row.target ?? 0;
  const side = code < OWN_SIDE ? 1 - source.side : source.side;
  const units = fight.living.filter((unit) => unit.side === side && unit.canBeChosen);
  const found = searches[code]?.(units, cast, row, fight) ?? [];
  return found.length || code >= OWN_SIDE ? found : [victim];
}
