/** Gold and experience for diamonds. */
export default {
  兑换一次: 'Exchange',
  '兑换{0}次': 'Exchange x{0}',
  '今日还可兑换 {0}/{1}': 'Left today: {0}/{1}',
  '今日免费 {0}/{1}': 'Free today: {0}/{1}',
  '至尊等级越高，金币越多，次数越多': 'Higher SVIP levels get more gold, more often',
  '至尊等级越高，经验越多，次数越多': 'Higher SVIP levels get more XP, more often',
  今日剩余的次数不够了: 'Not enough exchanges left today',
  免费的次数不够了: 'Not enough free exchanges left',
  今日的兑换次数已用完: 'No exchanges left today',
  下一次可得: 'Next time',
};
