/** Panels that many features share. */
export default {
  购买次数: 'Buy Attempts',
  最少: 'Min',
  最多: 'Max',
  确定: 'OK',
  清空: 'Clear',
  帧率: 'FPS',
  系统消息: 'News',
  暂时没有记录: 'Nothing has happened yet',
  '今日还可购买{0}次': 'You can buy {0} more today',
  '{name} 获得 {item@itemQ1}': '{name} won {item@itemQ1}',
  '一、各项次数每日零点重置，余下的作废。\n二、当日购买的次数，当日有效。\n三、战斗途中掉线，以服务器的战报为准。\n四、奖励随战报送达，行囊已满则寄入邮件。\n五、使用外挂或请人代练，一经查实，封停账号。':
    '1. Attempts are renewed at midnight. Those that are left are not kept.\n2. Attempts that you buy last until the end of the day.\n3. When you lose the connection in a battle, the report of the server counts.\n4. Rewards come with the report. What does not fit into your bag waits in your mail.\n5. Accounts that cheat, or are played by others for pay, are closed.',
  '看完一段广告，可以再夺一次宝。': 'Watch an advert for one more treasure battle.',
  观看: 'Watch',
  次数不足: 'No attempts left',
};
