/*
 * Offers ready-made fights to look at: each exported function builds a record, from a duel or from
 * two teams, and changes to a scene that plays it. The seenAfter value is attached to the function
 * itself.
 */
import { director } from '#framework/director';
import { duel } from '../fakeDuel.ts';
import { simulated, type Team } from '../fakeSimulation.ts';
import { PlainFight } from './plainFight.ts';

const fight = (attack?: Team[], defend?: Team[]) =>
  director.changeScene(new PlainFight(simulated(attack, defend)), true);

export const duelists = () => director.changeScene(new PlainFight(duel()), true);
duelists.seenAfter = 4000;

/**
 * Passes no teams, so the defaults of simulated decide who fights.
 */
export const skirmish = () => fight();
skirmish.seenAfter = 6000;

export const beasts = () => fight(['guard blade archer augur medic'], ['warelephant whitetiger qilin']);
beasts.seenAfter = 6000;

export const blades = () =>
  fight(['lvbu menghuo caocao xiahoudun dongzhuo'], ['zhangliao sunquan lvmeng guanyu jiangwei']);
blades.seenAfter = 6000;

export const assassins = () =>
  fight(['zhaoyun ganning xiahouyuan lusu zhurong'], ['xuchu sunquan guojia zhouyu xunyu']);
assassins.seenAfter = 6000;
