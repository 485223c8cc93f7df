/** The drum between chests, and its mall. */
export default {
  鼓点: 'Drum Points',
  '每敲一次鼓得来的分数，可在鼓楼集市兑换好礼。':
    'You get them with each beat of the drum. The Drum Market has gifts for them.',
  鼓币: 'Drum Coin',
  '敲鼓所用的铜钱，也可在鼓楼集市里花用。': 'Pays for beating the drum, and for goods of the Drum Market.',
  小鼓槌: 'Drumstick',
  '可免费敲一次小鼓。': 'One free beat of the small drum.',
  大鼓槌: 'Great Drumstick',
  '可免费敲一次大鼓。': 'One free beat of the big drum.',
  至尊5级方可敲大鼓: 'The big drum asks for SVIP 5',
  '每次得{0}分': '{0} points a beat',
  '{0}后可免费敲一次小鼓': 'Free small beat in {0}',
  '{0}后可免费敲一次大鼓': 'Free big beat in {0}',
  [`鼓声停下时，灯光照着哪件宝物，哪件便归你。
小鼓每日可免费敲两次，大鼓须至尊5级，每日可免费敲一次。
每次敲鼓都得积分和鼓币：积分够了可在集市兑换好礼，鼓币可以购物或再敲一次。
最后一日，每次得分加倍。
活动期间充值，每1元另得5枚鼓币。
活动结束时积分清零，够分而未兑换的好礼会以书信送达。`]: `When the drum falls silent, the gift on which the light rests is yours.
The small drum has two free beats a day. The big one asks for SVIP 5 and has one.
Each beat also brings points and coins: enough points bring gifts of the market, and coins pay for goods or for more beats.
On the last day each beat brings twice the points.
While the drum stands here, each ¥1 that you top up brings 5 coins.
Points end with the event. Gifts that you have reached and not taken come by letter.`,
  积分好礼: 'Gifts',
  鼓币商铺: 'Coin Shop',
  '{0}后积分清零': 'Points end in {0}',
};
