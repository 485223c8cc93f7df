/** The daily dungeon. */
export default {
  '今日剩余 {0}次': 'Left today: {0}',
  '今日剩余 {0}/{1}': 'Left today: {0}/{1}',
  '今日还可购买 {0}/{1}': 'More to buy: {0}/{1}',
  '第{0}轮': 'Round {0}',
  '至尊{0}每日可多买{1}次': 'SVIP {0}: buy {1} a day',
  '点灯入阵，各取所需': 'Choose your loot, then fight for it',
  '等级不足，此灯未亮': 'Your level is too low for this lantern.',
  '此灯尚未点亮，过几日再来': 'This lantern is not lit yet. Come back in a few days.',
  '先亲自通关，才能扫荡': 'Win here once before you sweep.',
  今日购买次数已用完: 'Nothing more to buy today.',
  购买成功: 'Bought',
  '次数为零，未作购买': 'The number is 0: nothing was bought.',
};
