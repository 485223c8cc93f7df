import { decode } from '#battle/record/decode';
import { director } from '#framework/director';
import { armyOf, sideOf } from '#server/fight/armies';
import { simulate } from '#server/fight/simulate';
import { PlainFight } from './plainFight.ts';

/** As the game server fights. */
function fightOf(attack: number[], defend: number[]): void {
  const [attackers, defenders] = [attack, defend].map((ids, side) => sideOf(ids.map(armyOf), side as 0 | 1));
  const fight = simulate(attackers, defenders, { seed: 1, timeLimit: 60 });
  if ('battle' in fight) director.changeScene(new PlainFight(decode(fight.battle)), true);
}

export const skirmish = () => fightOf([1], [2]);
skirmish.seenAfter = 6000;
