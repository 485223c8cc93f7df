/**
 * The fights of all modes: a player's team, or both, against armies of the tables or another player.
 *
 *     const fight = fightFor({ player }, { armies: [stage.army] }, world);
 *     if ('code' in fight) return fight;
 *     return { battle: fight.battle, win: fight.win };
 */

import type { Player } from '../world.ts';
import { armyOf, sideOf, teamsOf } from './armies.ts';
import { anySeed } from './chance.ts';
import { type Fight, simulate } from './simulate.ts';

export type Party = { player: Player; both?: boolean } | { armies: readonly number[] };

export interface FightWishes {
  /** seconds */
  timeLimit?: number;
  /** by chance when it is not given */
  seed?: number;
}

const TIME_LIMIT = 60;

const teamsOfParty = (party: Party) =>
  'armies' in party ? party.armies.map(armyOf) : teamsOf(party.player, party.both);

export function fightFor(attack: Party, defend: Party, wishes: FightWishes = {}): Fight | { code: number } {
  const [attackers, defenders] = [attack, defend].map(teamsOfParty);
  const { timeLimit = TIME_LIMIT, seed = anySeed() } = wishes;
  return simulate(sideOf(attackers, 0), sideOf(defenders, 1), {
    seed,
    timeLimit,
    isLarge: attackers.length > 1 || defenders.length > 1,
  });
}
