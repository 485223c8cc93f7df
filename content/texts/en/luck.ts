/** Scratching under a lucky number, the reels, and the realm's cauldron. */
export default {
  '桃园聚义\n三兄弟聚首，得五十倍': 'Peach Oath\nThree brothers, fifty times',
  同喜奖: 'Cheers',
  四等奖: 'Fourth',
  三等奖: 'Third',
  二等奖: 'Second',
  一等奖: 'First',
  特等奖: 'Grand',
  无一相同: 'No digit matches',
  一位相同: 'One digit matches',
  两位相同: 'Two digits match',
  三位相同: 'Three digits match',
  四位相同: 'Four digits match',
  五位全同: 'All five match',
  金箔签: 'Gilt Slip',
  '节庆最后几日，刮开金箔，看中了几位幸运号。':
    'In the last days of a festival, scratch off the gold and see how many lucky digits you hit.',
  '{1049|{0}}在月终盛典刮中{1@colorQ}！': '{1049|{0}} scratched the {1@colorQ} prize!',
  刮奖: 'Scratch',
  排行: 'Rankings',
  奖级: 'Prizes',
  '与幸运号同位的数字越多，奖越大': 'The more digits match the lucky number, the greater the prize',
  '积分 {0}': '{0} points',
  '需积分 {0}': 'Needs {0}',
  '积分达{0}可得': 'Yours from {0}',
  '{0}刮中{1@colorQ}': '{0} scratched the {1@colorQ} prize',
  [`每张金箔签刮出五位数字，与幸运号同位相同的越多，奖越大。
每日送一张金箔签，其余可用元宝购买；没用完的留到下回盛典。
每刮一张得10分，每中一位再加1分。盛典结束时按积分排行，奖励随信送到。`]: `Each gilt slip hides five digits. The more of them match the lucky number in their places, the greater the prize.
One slip a day is yours; more can be bought with ingots. What is left keeps until the next ceremony.
A slip is worth 10 points, and each match 1 more. When the ceremony ends, the ranking is paid by letter.`,
  [`每张金箔签刮出五位数字，与幸运号同位相同的越多，奖越大。也可一次刮十张，所得一并送上。
每日送一张金箔签，其余可用元宝购买；没用完的留到下回盛典。
每刮一张得10分，每中一位再加1分。盛典结束时按积分排行，奖励随信送到。`]: `Each gilt slip hides five digits. The more of them match the lucky number in their places, the greater the prize. Ten slips can be scratched at once.
One slip a day is yours; more can be bought with ingots. What is left keeps until the next ceremony.
A slip is worth 10 points, and each match 1 more. When the ceremony ends, the ranking is paid by letter.`,
  结义酒: 'Oath Wine',
  '敬桃园兄弟一杯，三扇门便为你转动。':
    'A cup for the brothers of the peach orchard, and the three doors turn for you.',
  桃园积分: 'Orchard Points',
  '每拉一次得一分，可在燕人酒肆换礼。': "One for each pull. Zhang Fei's shop takes them.",
  '{1049|{0}}在桃园聚义拉出{1}倍，得{2@item}×{3}！': '{1049|{0}} pulled x{1} at the Peach Oath: {2@item}×{3}!',
  '{0} 拉出{1}倍，得{2}×{3}': '{0} pulled x{1}: {2}×{3}',
  '{0}拉出{1}倍，得{2}×{3}': '{0} pulled x{1}: {2}×{3}',
  '共{0}倍，最高{1}倍': 'x{0} in all, x{1} at best',
  [`每拉一次，三扇门后各现一位武将。志同道合的三人相逢，奖励按倍数增加；其余为一倍。
每日送一杯结义酒，其余可用元宝购买。
每拉一次另得1积分，可在燕人酒肆换礼。`]: `A hero stands behind each door. Three who belong together multiply the prize.
One cup of wine a day is free; ingots buy more.
Each pull brings 1 point for Zhang Fei's shop.`,
  祈福币: 'Wishing Coin',
  '投入聚宝鼎，全服一同添宝。': 'For the cauldron that the whole realm feeds.',
  '{1049|{0}}喜得{1}，{2}×{3}': '{1049|{0}}: {1}, {2}×{3}',
  [`投一枚祈福币，光柱绕鼎三周，停在哪格便得哪格的礼。
每投一次，鼎中添宝，全服共享：小吉取其半成，中吉取两成，大吉尽归一人，随后换上新的一鼎。
每日送一枚祈福币，其余可用元宝购买。`]: `Toss a wishing coin. The light goes round the cauldron three times, and where it rests, the gift is yours.
Each coin adds to the cauldron of the whole realm. Luck takes a twentieth of it, Fortune a fifth, and Bliss all there is; then a new one is filled.
One coin a day is yours; more can be bought with ingots.`,
};
