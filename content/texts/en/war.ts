/** The camp war. */
export default {
  金创药: 'Wound balm',
  '沙场疗伤之药，一剂下去，全队气血复原。': 'Heals the whole team on the war table.',
  出战令: 'March order',
  '沙场上免费出战的次数用完后，凭此令可再战一场。': 'One more battle in the camp war, once the free ones are used up.',
  凯旋: 'Triumph',
  沙场: 'War table',
  '两军对阵，以战功换军需': 'Two camps fight; merit buys goods',
  '沙场收兵，我营得胜。此战人人有功，赏赐随信送到，请查收。':
    'The war is over, and our camp has won. All have earned their share: your reward comes with this letter.',
  来日再战: 'Another day',
  '沙场收兵，我营惜败。诸位奋勇，朝廷都看在眼里，薄赏随信送到。':
    'The war is over, and our camp has lost by little. Your courage was seen: a reward comes with this letter.',
  平分秋色: 'A draw',
  '沙场收兵，两营不分胜负。赏赐随信送到，请查收。':
    'The war is over, and neither camp has won. Your reward comes with this letter.',
  论功行赏: 'For your deeds',
  '此战你立下战功{0}，赏赐随信送到，请查收。': 'You earned {0} merit in this war. Your reward comes with this letter.',
  沙场与战功铺: 'Camp war and its shop',
  旷野: 'Field',
  岗哨: 'Outpost',
  大营: 'Main camp',
  [`蓝红两军对阵沙场，为期三日。实力相近的主公同场，先来后到，人少的一方先添兵。
每日可免费出战五场，此后每场用一枚出战令。
旷野可以驻军，从驻地可攻打相邻之地；回大营后，从大营四周出发。
守军带伤不退，众人合力，终能攻下。地上有敌营，须先击退营中之人。
占下岗哨，全军攻防更强，回血更快。
武将气血低于三成不能出战，会随时间恢复，也可用金创药。
战败则退回大营。积分落后太多时背水一战，全军更强，还可花元宝鼓舞士气。
头一日大营有护营令，不可攻打；每日寅时休战片刻。
攻破敌方大营，或收兵时积分更高，即为胜者。赏赐由驿站送达。`]: `Blue and red fight for three days. You meet lords of your own strength, and join the smaller camp.
Five battles a day are free; each further one takes a march order.
Station yourself in a field, and attack what lies next to it. From the main camp you set out in all directions.
Garrisons keep their wounds: together you bring them down. Enemies who camp on a tile have to be beaten first.
Outposts make your whole camp stronger, and let it heal faster.
Nobody fights below 30% health. It comes back with time, or with wound balm.
Who loses is back at the main camp. A camp that is far behind makes its last stand: it grows stronger, and ingots can inspire it.
The main camps are safe on the first day. In the small hours there is a short truce.
Take the enemy's main camp, or hold the higher score at the end. Rewards come by letter.`,
  营寨: 'Camp',
  战事已了: 'The war is over',
  '休战中 {0}': 'Truce: {0}',
  '{0} 攻下 {1}-{2}': '{0} took {1}-{2}',
  '{0} 在 {1}-{2} 击退 {3}': '{0} beat {3} at {1}-{2}',
  '我方 {0}': 'We {0}',
  '敌方 {0}': 'They {0}',
  积分: 'Score',
  回血: 'Healing',
  '{0}%/10分': '{0}%/10 min',
  '沙盘 ': 'Tile ',
  我方营寨: 'Our camp',
  敌方营寨: 'Enemy camp',
  '攻破敌方大营，或收兵时积分更高，即为胜者': "Take the enemy's main camp, or hold the higher score at the end",
  '本营共 {0} 人': 'Members: {0}',
  '战功 {0}': 'Merit {0}',
  '战功 {0} 以上': 'Merit {0}+',
  '战功 {0}-{1}': 'Merit {0}-{1}',
  '每次鼓舞，全军攻防与生命 +{0}%': 'Each drum beat: attack, defence and health +{0}%',
  '士气尚余 {0}': 'Lasts for {0}',
  红军败北: 'Red has lost',
  蓝军败北: 'Blue has lost',
  我方大营失守: 'Our main camp has fallen',
  我方积分不及敌方: 'The enemy has the higher score',
  蓝军得胜: 'Blue has won',
  红军得胜: 'Red has won',
  敌方大营已破: "The enemy's main camp has fallen",
  我方积分更高: 'We have the higher score',
  胜者之赏: "The victors' reward",
  平局之赏: 'For both camps',
  今日购买次数已用完: 'Nothing more to buy today.',
  '武将气血充盈，无需疗伤': 'Your heroes are all in full health',
  '相距太远，先驻扎到它旁边': 'Too far away: station yourself next to it first',
  '道路被敌军截断，过不去': 'The enemy has cut off the way',
  此地已驻满: 'There is no room left',
  '此人正在交战，稍候再来': 'Somebody is fighting here already',
  你已驻扎在此: 'You are stationed here',
  '战局已变，请再看沙盘': 'The map has changed: look again',
  '休战之时，不动刀兵': 'Nobody fights during the truce',
  '护营令未撤，{0}后方可攻打': 'Safe for another {0}',
  '有武将气血低于{0}，先疗伤再战': 'A hero has less than {0} health: heal first',
  未到背水一战之时: 'Only in the last stand',
  士气已到极点: 'Courage is at its height',
  战事未开: 'The war has not begun',
  你的战场不在此处: 'You fight elsewhere',
};
