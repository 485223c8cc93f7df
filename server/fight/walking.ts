/** How fighters walk, which is how the client's walk: a record knows no places. */
import { approach, groundDistance } from '#battle/unit/geometry';
import { type Point, vec2 } from '#framework/geometry/vec2';
import type { Combatant } from './combatant.ts';

/** The client walks with each of its pictures. */
const STEPS_IN_TICK = 4;
const TICK_SEC = 0.1;

export const isWithinReach = (one: Combatant, other: Combatant): boolean =>
  groundDistance(one.pos, other.pos) <= one.unit.atkRng;

interface Walker {
  pos: vec2;
  dir: vec2;
  reach: number;
  speed: number;
  target: Point | undefined;
}

/** True as long as somebody has to walk. */
function stepAll(walkers: Iterable<Walker>, seconds: number): boolean {
  let moves = false;
  for (const { pos, dir, reach, speed, target } of walkers) {
    if (target && approach(pos, dir, target, reach, speed * seconds)) moves = true;
  }
  return moves;
}

const walkerOf = ({ pos, dir, unit }: Combatant, target: Point | undefined): Walker => ({
  pos,
  dir,
  reach: unit.atkRng,
  speed: unit.movSpd,
  target,
});

/** A tick passes: whoever may walk goes for his target. */
export function walkForATick(walkers: readonly Combatant[]): void {
  const walking = walkers.map((one) => walkerOf(one, one.told?.pos));
  for (let i = 0; i < STEPS_IN_TICK; i++) stepAll(walking, TICK_SEC / STEPS_IN_TICK);
}

/** How far ahead anybody looks. */
const FORESIGHT = 30;

export interface Prospect {
  /** until he can strike */
  ticks: number;
  /** where he will stand then, and everybody else */
  place: vec2;
  others: vec2[];
  /** for so many ticks he goes through somebody */
  crossing: number;
}

/** Two who are closer than this on their way go through each other. */
const [WIDTH, DEPTH] = [80, 50];
const isThrough = (a: Point, b: Point): boolean => Math.hypot((a.x - b.x) / WIDTH, (a.y - b.y) / DEPTH) < 1;

/** What comes of it when he goes for an enemy, and everybody else does as he wants to. */
export function foresee(all: readonly Combatant[], who: Combatant, enemy: Combatant): Prospect {
  const places = new Map(all.map((one) => [one, one.pos.copy()]));
  const walkers = all.map((one) => {
    const target = one === who ? enemy : one.target;
    return { ...walkerOf(one, target ? places.get(target) : undefined), pos: places.get(one) as vec2, dir: new vec2() };
  });
  const own = places.get(who) as vec2;
  const goal = places.get(enemy) as vec2;
  const others = [...places.values()].filter((place) => place !== own);
  let ticks = 0;
  let crossing = 0;
  for (let i = 0; i < FORESIGHT && stepAll(walkers, TICK_SEC); i++) {
    if (groundDistance(own, goal) <= who.unit.atkRng) continue;
    ticks = i + 1;
    if (others.some((other) => isThrough(own, other))) crossing++;
  }
  return { ticks, place: own, others, crossing };
}
