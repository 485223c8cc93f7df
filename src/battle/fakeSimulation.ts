/** For tests and samples: fights of the game server, the same each time. */
import { heroNamed } from '#content/tables/cast';
import { troops } from '#content/tables/fights/troops';
import { armyOf, sideOf, unitsOf } from '#server/fight/armies';
import type { Fighter } from '#server/fight/fighter';
import { simulate } from '#server/fight/simulate';
import { decode } from './record/decode.ts';
import type { BattleRecord } from './record/record.ts';

/** An army of the tables, or figures by their names: `'guanyu zhaoyun archer'`. */
export type Team = number | string;

const LEVEL = 40;

function idOf(figure: string): number {
  return troops.find((one) => one.figure.id === figure)?.id ?? heroNamed(figure);
}

const membersOf = (team: Team): Omit<Fighter, 'sid'>[] =>
  typeof team === 'number' ? armyOf(team) : unitsOf(team.split(' ').map(idOf), LEVEL);

/** Two teams on a side fight ten against ten. */
export function simulated(attack: Team[] = [1], defend: Team[] = [2], seed = 1): BattleRecord {
  const [attackers, defenders] = [attack, defend].map((teams, side) => sideOf(teams.map(membersOf), side as 0 | 1));
  const fight = simulate(attackers, defenders, { seed, timeLimit: 60 });
  if ('code' in fight) throw new Error('Nobody can fight like this');
  return decode(fight.battle);
}
