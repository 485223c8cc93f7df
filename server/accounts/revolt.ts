/** Somebody in the middle of a round of the world boss: a reward of each kind waits for him. */
import { teamPower } from '#content/tables/curves';
import type { PlayerDocument } from '#framework/protocol';
import { expectedBlow, roundAt } from '../revolt/rounds.ts';

/** Of three fights. */
const BLOWS = 2.8;

export function inTheHunt(zone: number, level: number, now: number): Pick<PlayerDocument, 'revolt' | 'questRevolt'> {
  const damage = Math.round(BLOWS * expectedBlow(zone, teamPower(level)));
  const { number: round } = roundAt(now, now);
  return {
    revolt: { round, fights: 3, damage, claimed: { 1: 1 }, join: { 1: 1, 2: 1 } },
    questRevolt: { 1: [3], 2: [-1], 3: [-1] },
  };
}
