/** Nobody stays in somebody else: who has come to stand there runs on to a free place. */
import { BtEvent } from '#battle/record/record';
import { groundDistance } from '#battle/unit/geometry';
import { sidesteps } from '#content/tables/fights/sidesteps';
import { type Point, vec2 } from '#framework/geometry/vec2';
import { findBest } from '#framework/helpers/lists';
import { table } from '#framework/table';
import type { Combatant } from './combatant.ts';
import type { Fight } from './fight.ts';
import { leapOf } from './leaps.ts';

/** Figures who are closer than this on the screen cover each other: they are as high as wide. */
const SIZE = 95;
/** A little more is asked of a new place, since others move too. */
const AMPLE = 1.15;

const covers = (a: Point, b: Point, scale = 1): boolean => vec2.distance(a, b) < SIZE * scale;

/** Where he is, or will be in a moment. */
const placeOf = ({ aside, pos }: Combatant): vec2 => aside ?? pos;

/** Too near to say in which direction. */
const SAME_PLACE = 15;
/** Whoever has to go for somebody else has a longer way. */
const OTHER_ENEMY = 60;
const NO_ENEMY = 300;

interface Sidestep {
  place: vec2;
  ticks: number;
  id: number;
  by: Combatant;
}

/** The nearest place from which he strikes without standing in anybody. It lies on a line with somebody. */
function sidestepOf(fight: Fight, who: Combatant): Sidestep | undefined {
  const others = fight.living.filter((one) => one !== who);
  const enemies = fight.enemiesOf(who);
  const choices = others
    .filter(({ pos }) => vec2.distance(pos, who.pos) > SAME_PLACE)
    .flatMap((by) => sidesteps.map((id) => ({ by, id, ...leapOf(table.get('effect', id), who, by) })))
    .filter(({ place }) => fight.isInField(place) && !others.some((other) => covers(place, placeOf(other), AMPLE)))
    .map((step) => {
      const reaches = (enemy: Combatant) => groundDistance(step.place, enemy.pos) <= who.unit.atkRng;
      const detour = who.target && reaches(who.target) ? 0 : enemies.some(reaches) ? OTHER_ENEMY : NO_ENEMY;
      return { ...step, cost: vec2.distance(step.place, who.pos) + detour };
    });
  return findBest(choices, (a, b) => a.cost - b.cost) ?? undefined;
}

/** True when he is on his way. */
export function makeRoom(fight: Fight, who: Combatant): boolean {
  const isCovered = fight.living.some(
    (one) => one !== who && !one.aside && covers(who.pos, one.pos) && fight.stands(one),
  );
  const step = isCovered ? sidestepOf(fight, who) : undefined;
  if (!step) return false;
  const { place, ticks, id, by } = step;
  fight.account.add({ evt: BtEvent.effect, src: who.sid, id, tar: by.sid });
  who.aside = place;
  who.freeAt = fight.tick + ticks;
  fight.later(ticks, () => {
    place.copyOut(who.pos);
    who.aside = undefined;
  });
  return true;
}
