/** Tabs of the hubs. */
export default {
  成长计划: 'Growth Plan',
  换金币: 'Get Gold',
  换经验: 'Get Hero XP',
  至尊礼: 'SVIP Gifts',
  等级礼包: 'Level Packs',
  每日礼包: 'Daily Packs',
  金冠卡: 'Crown Card',
  银辉卡: 'Silver Card',
  玉璧卡: 'Jade Card',
  豪杰卡: 'Hero Card',
  试炼卡: 'Trial Cards',
};
