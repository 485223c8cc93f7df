/** What is said on the way through the counties. */
import { table, texts, toast } from '../table.ts';

export default [
  texts({
    lbAdvSumTimes: '还可积攒 {0}',
    lbAdvSumFull: '宝箱已满',
    toastAdvEmptyReward: '宝箱还是空的，稍后再来',
    toastStageUnlock: '{0}级后才能挑战',
    lbStateStage: '{0} {1}',
    lbStageLock: '{0}级',
    lbStageType2_1: '双军',
    lbStageType2world: '双军舆图',
    arenaTreasureH: '{0}/时',
    arenaTreasureHour: '{0}/小时',
    toastWorkLock: '{0}还在远方',
    lbStageLevelNeed: '需要{0}级',
    toastAdvCountyLock: '先攻下{0}',
    lbExpMonthCardAddPercent: '主公经验+{0}%',
    lbMoppingFreeAdd: '每日免费+{0}',
    lbMoppingExtraBuy: '每日可购+{0}',
    lbMoppingTips: '每次速战，得两小时的收益',
    lbAdvNeedName: '消耗{0}',
    lbAdvEventTips1: '将士们擒获了敌将，可去招降',
    lbAdvEventTips2: '途中有奇人求见，不可错过',
    lbStage: '通关 {0}',
    lbClaimed: '已领取',
    lbRechargeNeed: '再充值{0}元，升至至尊{1}',
    rechargeEnd: '已是最高的至尊{0}',
    toastAdvNoReward: '通关第{0}关后可领取',
    advQuickChallengeRule: '战力远胜守军时，可以直接拿下关卡。每次前进一关，奖励与亲自挑战相同。',
  }),
  table('msg', [
    toast(4104, '今日次数已用完'),
    toast(32321, '这一关没有奖励'),
    toast(32322, '守军太强，须亲自挑战'),
    toast(32323, '本郡已经拿下，请先进军下一郡'),
  ]),
];
