/** What publishers' editions ask of a player. */
export default {
  找客服: 'Support',
  '实名认证后，即可领取见面礼': 'Verify your identity for a gift',
  信息只用于身份核验: 'Used for verification only',
  '今日还可分享 {0} 次': '{0} shares left today',
  '{0} 后可再得奖励': 'Next reward in {0}',
  今日的分享奖励已领完: 'You have all share rewards of today',
  '稍后再分享，可再得奖励': 'Share again later for another reward',
  这份奖励已领取: 'You have this reward already',
  请先勾选两份文书: 'Please accept both papers',
  // each follows its number and a dot
  '最想先去哪里？': ' Where would you go first?',
  观星台: 'Observatory',
  演武场: 'Arena',
  海港: 'Harbour',
  '喜欢哪些武将？至多选三位': ' Your favourite heroes? Up to three',
  '每天什么时候来？': ' When do you play?',
  清晨: 'Morning',
  午间: 'Noon',
  夜里: 'Night',
  '还想看到什么？': ' What would you like to see?',
  '怎样联系你？': ' How can we reach you?',
};
