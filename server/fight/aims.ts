/** Whom somebody goes for. */
import type { Point } from '#framework/geometry/vec2';
import { findBest, sum } from '#framework/helpers/lists';
import type { Combatant } from './combatant.ts';
import type { Fight } from './fight.ts';
import { foresee } from './walking.ts';

/** Two figures who are closer than this stand in each other. */
const WIDTH = 90;
const DEPTH = 48;

/** 0 when nobody is in his way, 1 for each who stands in the same place. */
export function crowdAt(place: Point, others: readonly Point[]): number {
  return sum(others.map(({ x, y }) => Math.max(0, 1 - Math.hypot((x - place.x) / WIDTH, (y - place.y) / DEPTH))));
}

/** In ticks of his way. */
const CROWD = 60;
const SHARED = 4;

/** Whom he goes for: near, without standing in anybody, and not all for the same. */
export function chooseEnemy(fight: Fight, who: Combatant): Combatant | null {
  const { living } = fight;
  const friends = living.filter((one) => one.side === who.side && one !== who);
  const cost = (enemy: Combatant): number => {
    const { ticks, place, others } = foresee(living, who, enemy);
    const shared = friends.filter(({ target }) => target === enemy).length;
    return ticks + CROWD * crowdAt(place, others) + SHARED * shared;
  };
  const costs = new Map(fight.enemiesOf(who).map((enemy) => [enemy, cost(enemy)]));
  return findBest([...costs.keys()], (a, b) => (costs.get(a) as number) - (costs.get(b) as number)) ?? null;
}
