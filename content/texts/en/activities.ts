/** Timed activities and their hubs. */
export default {
  '{0}开启': 'Opens {0}',
  '充值任意金额，今日的礼物还能再领一次。要去充值吗？': "Top up any amount to claim today's gift again. Top up now?",
  '至尊{0}双倍': 'SVIP{0} x2',
  尚未开放: 'Not open yet',
  获奖记录: 'Winners',
  '{0} {1}获得{2@item}': '{0} {1} won {2@item}',
  '{0}请来了{1@itemQ2}': '{0} summoned {1@itemQ2}',
  '{0}铸得{1@itemQ2}': '{0} forged {1@itemQ2}',
  '{0}求得{1@itemQ2}': '{0} obtained {1@itemQ2}',

  // quests
  未得奖励: 'No reward',
  '当前名次：': 'Current rank: ',
};
