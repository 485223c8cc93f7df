/** Panels that many features share. */
export default {
  购买次数: 'Buy attempts',
  最少: 'Min',
  最多: 'Max',
  确定: 'OK',
  清空: 'Clear',
  帧率: 'FPS',
  系统消息: 'System',
  暂时没有记录: 'No records yet',
  '今日还可购买{0}次': 'You can buy {0} more today',
  '{name} 获得 {item@itemQ1}': '{name} won {item@itemQ1}',
  '一、各项次数每日零点重置，余下的作废。\n二、当日购买的次数，当日有效。\n三、战斗途中掉线，以服务器的战报为准。\n四、奖励随战报送达，行囊已满则寄入邮件。\n五、使用外挂或请人代练，一经查实，封停账号。':
    "1. Attempts reset at midnight. Unused ones are lost.\n2. Attempts you buy are good until the end of the day.\n3. If you lose connection during a battle, the server's report decides the result.\n4. Rewards arrive with the report. If your bag is full, they are sent by mail.\n5. Accounts that cheat, or are played by others for pay, will be banned.",
  '看完一段广告，可以再换一次对手。': 'Watch an ad to call new foes once more.',
  观看: 'Watch',
  '{0}后结束': 'Ends in {0}',
  未知道具: 'Unknown item',
  已复制: 'Copied',
  今日次数已用完: 'No attempts left today',
  活动已结束: 'This event has ended',
  次数不足: 'No attempts left',
};
