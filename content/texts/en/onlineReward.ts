/** Time online, and the ranking of recharges. */
export default {
  在线: 'Online',
  在线5分钟: '5 minutes online',
  在线15分钟: '15 minutes online',
  在线30分钟: '30 minutes online',
  在线60分钟: '60 minutes online',

  充值榜: 'Top-ups',
  任意充值1次: 'Any purchase',
  '充值{0}元': '¥{0}',
  '需充值{0}元': 'Takes ¥{0}',
  '已充值{0}元': 'You: ¥{0}',
  '活动期间，充值最多的十位可得榜上之礼，结束时随信送到。要登上一席，须先达到它所需的数额。':
    'The ten who top up most while it runs get the gifts of their places by letter when it ends. Each place takes the amount that stands beside it.',
};
