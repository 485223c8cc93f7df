/** The world boss. */
import { bossNames } from '../../tables/modes/revolt.ts';

export default {
  ...Object.fromEntries(bossNames),
  '全境共讨，倒下一头，又来一头': 'The whole realm fights one beast after the other',
  五连战: 'Fight 5x',
  讨伐令: 'Hunting order',
  '持此令者，可再讨伐一次。': 'Lets you fight the beast of the realm once more.',
  出战3次: 'Fight 3 times',
  '削去首领5%的生命': "Take 5% of a beast's life",
  全境击倒10头首领: 'The realm fells 10 beasts',
  '{1049|{0}}给了第{1}头首领最后一击！': '{1049|{0}} struck down beast {1} of the hunt!',
  '伤害 {0}': 'Damage {0}',
  '本轮累计伤害 {0}': 'Damage this round: {0}',
  '每轮结束，名次之赏随书信送达': 'Rewards for ranks come by mail when the round ends',
  '今日已买完，贵宾等级越高，可买越多': 'None left to buy today. A higher VIP level adds more',
  '70级或贵宾6级开启一键领取': 'Claim all opens at level 70 or VIP 6',
  '讨伐剩余 {0}': 'Ends in {0}',
  '下轮开始 {0}': 'Next round in {0}',
  '{0}后恢复1次': '+1 in {0}',
  请选择要挑战的次数: 'How many fights?',
  '讨伐首领\n\n首领逐头现身，全境共讨，倒下一头，又来一头。\n\n每8小时恢复1次出战，最多攒6次。势弱者有全境助威，打得更狠。80级起，可一次连战5回。\n\n伤害累计到数，首领伏诛到数，出过战者皆可领赏。给出最后一击者，另有魂玉。\n\n每日一轮，收场后休战1小时，名次之赏随书信送达。':
    'Boss Hunt\n\nThe whole realm fights one beast after the other.\n\nA fight comes back every 8 hours, up to 6. The realm cheers for whoever is weak, so that he strikes harder. From level 80 on you can fight 5 times at once.\n\nYour damage brings rewards, and once you have fought, so does each beast that falls. Whoever strikes the last blow wins souls besides.\n\nA round lasts a day, with an hour of rest at its end. Rewards for ranks come by mail.',
  没有可以领取的奖励: 'There is nothing to claim',
  这头首领已经倒下了: 'This beast has fallen already',
  讨伐还没有开始: 'The hunt has not begun yet',
  没有出战次数了: 'No fights left',
};
