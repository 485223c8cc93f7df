/**
 * A real fight against a beast whom many wound. Whoever is weak strikes harder while the others cheer, until his blows
 * count too.
 */
import type { Player } from '../world.ts';
import type { Life } from './condition.ts';
import { fightFor } from './fightFor.ts';

/** He bears the beast for so many seconds. */
const SECONDS = 30;
const ENDLESS = { hp: 1e12, hpMax: 1e12 };
/** Twice the force does more than twice as much: who wins time strikes more often. */
const GAIN = 0.9;

/** A fight that goes worse than this part of the goal is fought anew, so many times at most. */
const [BAD, AGAIN] = [0.7, 3];

/** `goal`: what he should take of its life. A trial tells how much he lacks. */
export function fightCheered(player: Player, army: number, life: Life, goal: number) {
  const fight = (force: number, left: Life) =>
    fightFor({ player, lift: () => ({ attack: force - 1 }) }, { armies: [army], life: left, bearable: SECONDS });
  const trial = fight(1, ENDLESS);
  if ('code' in trial) return trial;
  const force = Math.max(1, goal / trial.damage) ** GAIN;
  const least = BAD * Math.min(goal, life.hp);
  let best = fight(force, life);
  for (let i = 0; i < AGAIN && !('code' in best) && best.damage < least; i++) {
    const other = fight(force, life);
    if (!('code' in other) && other.damage > best.damage) best = other;
  }
  return best;
}
