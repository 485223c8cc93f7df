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
};
