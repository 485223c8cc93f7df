/** What is said in the tower. */
import { box, table, texts, toast } from '../table.ts';

/**
 * The numbers in these sentences are plain text, not taken from `tower.ts`. The rule promises
 * gifts on each fifth floor and a famous general on each tenth, which are `GIFT` and `GENERAL`
 * there, so a change of either needs new words here.
 */
export default [
  texts({
    killGeneralLayer: '第{0}层',
    killGeneralLock: '{0}级开启',
    killGeneralPower: '我军战力 {0}',
    killGeneralLog: '最高通过 {0}层',
    killGeneralDefend: '守军战力\n{0}',
    lbComTimes1: '剩余{0}',
    lbFirstPass: '首通奖励',
    lbRewardShow: '每层奖励',
    killGeneralFirstTips: '每逢五层，首次通过可得重赏',
    killGeneralTips: '每次通过或扫荡皆可得',
    lbLayer: '{0}层',
    lbKillGeneralSkip1: '单阵20层开启',
    killGeneralRule: `每层皆有守将，胜者更上一层，败者可重整再战，次数不限。
每逢五层，首次通过另有重赏；每逢十层，有名将镇守。
已通过的最高一层可以扫荡，再得一份奖励。每日有免费次数，用尽后可用元宝购买。
拥有两队人马后，可选双阵登塔，两队同上。`,
  }),
  table('msg', [
    toast(28100, '请先挑战当前一层'),
    box(28102, '花费{0}元宝，从第一层重新登塔？\n今日还可重置 {1}', { LBNO: '' }),
    toast(28105, '今日重置次数已用完'),
    box(28107, '至尊{0}级起，可重新登塔。', { LBYES: '去充值', LBNO: '取消' }),
    toast(28103, '尚未通过任何一层，无法扫荡'),
    box(28109, '花费{0}元宝再扫荡一次？', { LBNO: '' }),
  ]),
];
