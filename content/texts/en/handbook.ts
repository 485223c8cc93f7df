/** The handbook, line-ups, wishes and the exchange. */
import { bondsAmong, lineUps } from '../../tables/summon/lineUps.ts';

const all = lineUps.flat();

export default {
  ...Object.fromEntries(all.map(({ name }) => name)),
  ...Object.fromEntries(
    all.map(({ heroes }) => bondsAmong(heroes)[0]).map(([zh, en]) => [`同阵可结羁绊：${zh}`, `Bond: ${en}`]),
  ),
  '穿戴二、四、六件，各得套装之力': 'Two, four and six pieces are stronger together',
  '{0}星武将': '{0}-star heroes',
  '{0}星兵甲': '{0}-star equipment',
  '集齐阵中武将，即可领取': 'For whoever has met them all',
  '集齐整套装备，即可领取': 'For whoever has had all pieces',
  套装之礼: 'Reward of the suit',
  '至尊{0}级起，每日可多改几次。': 'From SVIP {0} on you may change them more often each day.',
  心愿已许下: 'Your wishes are made',
  请先选满三位武将: 'Choose three heroes first',
  最多许愿三位武将: 'Three wishes at most',
  七星武将只能选一位: 'Only one of them may have 7 stars',
  '六星武将最多选{0}位': 'Up to {0} of them may have 6 stars',
  '新的一天，候选武将已更换': 'A new day: others can be wished for',
  [`每日有一批武将候选，可从中选三位许愿。

召唤到同星级的武将时，心愿未了的武将会先来相投；必得七星之时也是如此。

候选武将每日零点更换，已许下的心愿不会因此失效。`]: `Every day you may wish for three heroes out of those who are listed.

Whenever somebody of their stars answers a summons, they come first, also when 7 stars come for certain.

Others are listed from midnight on. Wishes that you have made stay.`,
  '候选武将 {0} 后更换': 'Others in {0}',
  '今日可改 {0}/{1} 次': 'Changes today {0}/{1}',
};
