/*
 * Shows fights that are worked out by the server's own simulation instead of a made-up record.
 * Names or army numbers become units, simulate turns the two sides into a result, and its decoded
 * battle is played in a scene. The seed is fixed, so the samples do not ask for a new one each
 * time.
 */
import { decode } from '#battle/record/decode';
import { heroNamed } from '#content/tables/cast';
import { troops } from '#content/tables/fights/troops';
import { director } from '#framework/director';
import { armyOf, sideOf, unitsOf } from '#server/fight/armies';
import type { Fighter } from '#server/fight/fighter';
import { simulate } from '#server/fight/simulate';
import { PlainFight } from './plainFight.ts';

type Team = Omit<Fighter, 'sid'>[];

/** As the game server fights. */
function fightOf(attack: Team, defend: Team): void {
  const fight = simulate(sideOf([attack], 0), sideOf([defend], 1), { seed: 1, timeLimit: 60 });
  // A result without a battle changes nothing: the scene before it stays.
  if ('battle' in fight) director.changeScene(new PlainFight(decode(fight.battle)), true);
}

const heroes = (names: string) =>
  unitsOf(
    names.split(' ').map((name) => heroNamed(name)),
    40,
  );
/**
 * Picks every troop whose figure has the name, so one name can bring several units, or none if no
 * figure matches.
 */
const others = (names: string) =>
  unitsOf(
    names.split(' ').flatMap((name) => troops.filter(({ figure }) => figure.id === name).map(({ id }) => id)),
    40,
  );

export const skirmish = () => fightOf(armyOf(1), armyOf(2));
skirmish.seenAfter = 6000;

export const beasts = () => fightOf(others('guard blade archer augur medic'), others('warelephant whitetiger qilin'));
beasts.seenAfter = 6000;

export const assassins = () =>
  fightOf(heroes('zhaoyun ganning xiahouyuan lusu zhurong'), heroes('xuchu sunquan guojia zhouyu xunyu'));
assassins.seenAfter = 6000;
