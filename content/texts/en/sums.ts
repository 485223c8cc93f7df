/** Offers for the sum of what is paid, and for single purchases. */
import { CARAVANS, caravanPrices } from '../../tables/purchases.ts';

const sums = [6, 12, 24, 30, 60, 98, 198, 328, 648];
const times = ['once', 'twice', '3 times'].slice(0, CARAVANS);

export default {
  ...Object.fromEntries(sums.map((yuan) => [`累计充值${yuan}元`, `¥${yuan} in all`])),
  ...Object.fromEntries(sums.map((yuan) => [`${yuan}元`, `¥${yuan}`])),
  ...Object.fromEntries(
    caravanPrices.flatMap((yuan) =>
      times.map((time, i) => [`单笔充值${yuan}元，共${i + 1}次`, `Pay ¥${yuan} ${time}`]),
    ),
  ),
  '一顾 6元': 'First, ¥6',
  '二顾 30元': 'Second, ¥30',
  '三顾 98元': 'Third, ¥98',
  '充得越多，船载越满\n靠岸即取': 'Pay more, and the ship carries more',
  '剩余 {0}': '{0} left',
  '{0}元': '¥{0}',
  可领取: 'Claim',
  '还差{0}元': '¥{0} to go',
  '没有领取的宝箱，活动结束后随信送到': 'Chests that you leave come by letter when it is over',
  '进度 {0}': 'So far {0}',
  当日充值任意金额: 'Pay anything that day',
  下酒小包: 'Small parcel',
  好汉大包: 'Large parcel',
  桃园厚礼: "Brothers' parcel",
  木牛送宝: 'Wooden Ox',
  三宝归一: 'Three Jewels',
  连充有礼: 'Caravan',
  // ranks
  百夫长: 'Centurion',
  先锋: 'Vanguard',
  // caskets
  赤霞宝匣: 'Ruby casket',
  碧海宝匣: 'Sapphire casket',
  青岚宝匣: 'Emerald casket',
  金曦宝匣: 'Topaz casket',
  紫微宝匣: 'Amethyst casket',
  丹阳宝匣: 'Red sun casket',
  '匣中的宝石，可镶在武将身上。': 'It holds gems for your heroes.',
};
