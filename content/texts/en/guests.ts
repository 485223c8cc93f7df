/** Guests of the observatory, and cheaper pulls. */
import { extrasText } from '../../tables/recruitDiscount.ts';

export default {
  星台盛会: 'Star Fair',
  群英馆: 'Hall of Heroes',
  '请来远客，必留信物': 'Each guest leaves a token',
  即刻购入: 'Buy Now',
  '花元宝，马上到手': 'For ingots, at once',
  远客信物: 'Token',
  '星台每召唤一次，远客便留一件信物，可在求贤驿换礼。':
    "Guests leave one with each summon. Trade it at the Guests' Inn.",
  已散场: 'Over',
  '{0} 后开始': 'Starts in {0}',
  '可换 {0}/{1}': '{0}/{1} left',
  [`盛会期间，每日可免费召唤一次。
其余每次用去一枚令牌；十次同召，只收九枚。
召唤越多，好礼越多，召满次数即可领取。
每召唤一次，远客另留一件信物，可在求贤驿换礼；信物下次盛会还能用。
盛会结束时未领的好礼，会寄到你的信箱。`]: `One summon a day is free.
Each other one takes an order; ten at once take nine.
The more you summon, the more gifts you can claim.
Every guest also leaves a token for the Guests' Inn. Tokens are still good at the next fair.
Gifts that you have not claimed come by letter when the fair ends.`,
  优惠次数: 'Cheaper',
  额外次数: 'Extra',
  多充多得: 'Pay More, Get More',
  '活动期间已充值 {0} 元': 'Paid during the event: ¥{0}',
  [extrasText((yuan, times) => `充满${yuan}元，添${times}次`)]: extrasText((yuan, times) => `¥${yuan}: ${times} more`),
  [`每周前三日，观星台与铸兵炉的十连只收八折。
每人有三次优惠，两处共用，先用先得。
活动期间充值，还能再添几次。
优惠用完或活动结束后，恢复原价。`]: `On the first three days of each week, ten pulls at once cost a fifth less.
You have three of these for heroes and gear together.
Paying during the event brings more of them.
When they are used up, or the event is over, the usual price applies.`,
};
