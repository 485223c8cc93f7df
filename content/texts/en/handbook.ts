/** The handbook, line-ups, wishes and the exchange. */
import { bondsAmong, lineUps } from '../../tables/summon/lineUps.ts';

const all = lineUps.flat();

export default {
  ...Object.fromEntries(all.map(({ name }) => name)),
  ...Object.fromEntries(
    all.map(({ heroes }) => bondsAmong(heroes)[0]).map(([zh, en]) => [`同阵可结羁绊：${zh}`, `Bond: ${en}`]),
  ),
  '穿戴二、四、六件，各得套装之力': 'Wear 2, 4 or 6 pieces for set bonuses',
  '{0}星武将': '{0}-star heroes',
  '{0}星兵甲': '{0}-star gear',
  '集齐阵中武将，即可领取': 'Collect every hero of the team to claim it',
  '集齐整套装备，即可领取': 'Collect the whole set to claim it',
  套装之礼: 'Set reward',
  '至尊{0}级起，每日可多改几次。': 'From SVIP {0} you can change them more often each day.',
  心愿已许下: 'Your wishes are set',
  请先选满三位武将: 'Choose three heroes first',
  最多许愿三位武将: 'Three wishes at most',
  七星武将只能选一位: 'Only one 7-star hero can be chosen',
  '六星武将最多选{0}位': 'Up to {0} 6-star heroes can be chosen',
  '新的一天，候选武将已更换': 'A new day: the list of heroes has changed',
  [`每日有一批武将候选，可从中选三位许愿。

召唤到同星级的武将时，心愿未了的武将会先来相投；必得七星之时也是如此。

候选武将每日零点更换，已许下的心愿不会因此失效。`]: `Every day you can wish for three of the listed heroes.

When a summon brings a hero with as many stars, the ones you wished for come first. This includes guaranteed 7-star summons.

The list changes at midnight. Wishes you have made are kept.`,
  '候选武将 {0} 后更换': 'New list in {0}',
};
