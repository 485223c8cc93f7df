/**
 * The fights of all modes: players and armies of the tables, on either side.
 *
 *     const fight = fightFor({ player }, { armies: [stage.army] });
 *     if ('code' in fight) return fight;
 *     return { battle: fight.battle, win: fight.win };
 */

import type { HealthLeft } from '#battle/prelude/widgetEmBattleHero';
import type { WireRecord } from '#battle/record/wire';
import { sum } from '#framework/helpers/lists';
import type { Player } from '../world.ts';
import { armyOf, type Somebody, sideOf, TEAM, teamsOf, type World } from './armies.ts';
import { bearable } from './bearable.ts';
import { anySeed } from './chance.ts';
import { type Condition, inCondition, type Life, leftOf, sharing } from './condition.ts';
import type { Fighter } from './fighter.ts';
import { simulate } from './simulate.ts';

/** With the team that he has chosen, or with both. */
interface One extends Condition {
  player: Player;
  both?: boolean;
}

/** Two players side by side, each with the team that he has chosen. */
interface Allies extends Condition {
  players: readonly Player[];
}

/** One, or two who fight as one. */
interface Armies extends Condition {
  armies: readonly number[];
  /** they have grown with the world, as `getArmyPower` tells it */
  world?: World;
}

/** Whom many fight, one after the other. */
interface Boss extends Armies {
  /** what they have left of him: less the `damage` of this fight, it is there for the next one */
  life?: Life;
  /** he strikes as hard as whoever comes can bear for about so many seconds */
  bearable?: number;
}

export type Party = One | Allies | Armies;

export interface FightWishes {
  /** seconds */
  timeLimit?: number;
  /** by chance when it is not given */
  seed?: number;
}

export interface FightResult {
  /** goes into the reply as it is */
  battle: WireRecord;
  /** the attackers have won */
  win: boolean;
  /** what the defenders have lost, as the player sees it add up */
  damage: number;
  /** of each side, as `left` takes it for the next fight, and the cards before it */
  left: { attack: HealthLeft; defend: HealthLeft };
}

const TIME_LIMIT = 60;

function teamsOfParty(party: Party): Somebody[][] {
  if ('armies' in party) return party.armies.map((id) => armyOf(id, party.world));
  if ('players' in party) return party.players.flatMap((player) => teamsOf(player));
  return teamsOf(party.player, party.both);
}

function sideFor(party: Party, side: 0 | 1) {
  const teams = teamsOfParty(party).map((team) => team.map((one) => inCondition(one, party)));
  return { party, fighters: sideOf(teams, side), isLarge: teams.length > 1 };
}

/** Whose heroes are whose. */
function ownersOf({ party, fighters }: ReturnType<typeof sideFor>): [userId: string, sids: number[]][] {
  const sidsOf = (heroes: readonly Fighter[]) => heroes.map(({ sid }) => sid);
  if ('player' in party) return [[party.player.document.userId, sidsOf(fighters)]];
  if (!('players' in party)) return [];
  return party.players.map(({ document }, i) => [
    document.userId,
    sidsOf(fighters.filter(({ pos }) => Math.floor(pos / TEAM) === i)),
  ]);
}

export function fightFor(
  attack: Party,
  defend: Party | Boss,
  { timeLimit = TIME_LIMIT, seed = anySeed() }: FightWishes = {},
): FightResult | { code: number } {
  const sides = [sideFor(attack, 0), sideFor(defend, 1)];
  const isLarge = sides.some((side) => side.isLarge);
  const [{ fighters: attackers }] = sides;
  let [, { fighters: defenders }] = sides;
  if ('life' in defend && defend.life) defenders = sharing(defend.life, defenders);
  if ('bearable' in defend && defend.bearable) defenders = bearable(defenders, attackers, defend.bearable, isLarge);
  const hasAllies = 'players' in attack || 'players' in defend;
  const teamInfo = hasAllies ? Object.fromEntries(sides.flatMap(ownersOf)) : undefined;

  const fight = simulate(attackers, defenders, { seed, timeLimit, isLarge, teamInfo });
  if ('code' in fight) return fight;
  const { battle, win, left } = fight;
  return {
    battle,
    win,
    damage: sum(defenders.map(({ sid, hp }) => hp - left[sid])),
    left: { attack: leftOf(attackers, left), defend: leftOf(defenders, left) },
  };
}
