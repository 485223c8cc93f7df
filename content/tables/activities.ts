/** Timed activities and their hubs. */
import { texts } from './table.ts';

export default texts({
  lbActivityOpenTime: '{0}开启',
  lbActivityEnd: '活动已结束',
  lbFunNotOpen: '尚未开放',

  // quests
  lbQuestRunicNotReward: '未得奖励',
  lbCurrentRank: '当前名次：',

  // who was lucky today, by the type of the pool
  recruitActivityLogText11: '{0}请来了{1@itemQ2}',
  recruitActivityLogText12: '{0}铸得{1@itemQ2}',
  recruitActivityLogText13: '{0}求得{1@itemQ2}',
  recruitActivityLogText14: '{0}求得{1@itemQ2}',

  // what a game of luck may bring, and how likely that is
  lbGemChance1: '{0}  {1}',

  // what somebody has found: time, name, thing, price
  LuckDrawLog: '{0} {1}获得{2@item}',
});
