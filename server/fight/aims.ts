/** Whom somebody goes for. */
import type { Point } from '#framework/geometry/vec2';
import { findBest, sum } from '#framework/helpers/lists';
import type { Combatant } from './combatant.ts';
import type { Fight } from './fight.ts';
import { foresee, isWithinReach } from './walking.ts';

/** Two figures who are closer than this stand in each other. */
const WIDTH = 140;
const DEPTH = 100;

/** 0 when nobody is in his way, 1 for each who stands in the same place. */
export function crowdAt(place: Point, others: readonly Point[]): number {
  return sum(others.map(({ x, y }) => Math.max(0, 1 - Math.hypot((x - place.x) / WIDTH, (y - place.y) / DEPTH))));
}

/** In ticks of his way. */
const CROWD = 60;
const CROSSES = 10;
const SHARED = 4;
const MEETS = 8;
const KEEPS = 8;
/** Assassins look for the back row. */
const HUNTS = 14;
const ASSASSIN = 2;

/** No room for one more. */
const FULL = 0.55;

/** Whom he goes for: near, without standing in anybody, and not all for the same. Nobody: others fight there already. */
export function chooseEnemy(fight: Fight, who: Combatant): Combatant | null {
  const { living } = fight;
  const friends = living.filter((one) => one.side === who.side && one !== who);
  const isAssassin = who.unit.job === ASSASSIN;
  const choices = fight.enemiesOf(who).map((enemy) => {
    const { ticks, place, others, crossing } = foresee(living, who, enemy);
    const rivals = friends.filter(({ target }) => target === enemy);
    const crowd = crowdAt(place, others);
    const meets = enemy.target === who ? MEETS : 0;
    const keeps = enemy === who.target ? KEEPS : 0;
    const hunts = isAssassin && enemy.place % 5 >= 2 ? HUNTS : 0;
    const cost = ticks + CROWD * crowd + CROSSES * crossing + SHARED * rivals.length - meets - keeps - hunts;
    return { enemy, cost, isFull: ticks > 0 && crowd > FULL && rivals.some((rival) => isWithinReach(rival, enemy)) };
  });
  const best = findBest(choices, (a, b) => a.cost - b.cost);
  return best && !best.isFull ? best.enemy : null;
}
