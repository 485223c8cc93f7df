/** What the player reads when he gets something, and on the cells of his things. */
import { box, table, texts } from './table.ts';

export default [
  texts({
    toastReward3: '{1@itemQ1} ×{0}',
    lbEmbattle: '上阵',
    lbItemOn: '佩戴',
    lbAssist: '助阵',
    lbItemHasTrain: '已培养',
    armorSelectRefineNeed: '需品质{0}',
    armorSelectRefine1: '任选装备',
    lbScoreLimit: '积分达到{0}即可领取',
  }),
  table('msg', [box(21500, '你离线期间的充值已经到账。')]),
];
