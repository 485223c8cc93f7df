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
  '看完一段广告，可以再夺一次宝。': 'Watch an advert for one more treasure battle.',
  次数不足: 'No attempts left',
};
