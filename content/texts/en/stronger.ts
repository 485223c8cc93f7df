/** The guide to more power. */
import { lineUpAdvice } from '../../tables/summon/lineUpAdvice.ts';

export default {
  ...Object.fromEntries(Object.values(lineUpAdvice).flatMap(({ effect, leader, play }) => [effect, leader, play])),
  逐个提升: 'Heroes',
  资源何来: 'Sources',
  推荐阵容: 'Teams',
  答疑解惑: 'Answers',
  展开: 'More',
  收起: 'Less',

  '每日一礼，月末最丰': 'A gift each day',
  征税: 'Taxes',
  '税银日日有，偶尔翻倍': 'New taxes every day',
  '完成任务，攒活跃开宝箱': 'Earn activity chests',

  换将: 'Swap',
  更换武将: 'A better hero',
  帐下有更强的武将等着上阵: 'Someone stronger waits',
  升级: 'Level up',
  武将等级可与主公齐平: 'Up to your own level',
  技能进阶: 'Raise skills',
  '技能越高，出手越重': 'Higher skills hit harder',
  武将升星: 'Raise stars',
  '每升一星，各项属性大涨': 'Raises every stat',
  镶嵌宝石: 'Set gems',
  四颗同级可合成一颗: 'Combine four into one',
  助战: 'Assist',
  助战武将: 'Call assists',
  '再请一位，全队受益': 'Helps the whole team',
  佩戴符文: 'Wear runes',
  '同纹成套，另有加成': 'Sets bring a bonus',
  装备: 'Gear',
  '换上好装备，再慢慢强化': 'Wear the best gear',
  '更高的品质，更强的形态': 'A new, stronger form',

  战斗: 'Fights',
  '总差一口气？': 'Losing by a little?',
  '打不过这一关，该先练谁？': 'Which hero should I train first?',
  '先练站在前排的肉盾，他倒得越晚，后排出手越多。':
    'The tank in front. The longer the tank stands, the more the others can strike.',
  '等级够了还是输？': 'My levels are high, and I still lose?',
  '看看装备、技能与羁绊。主阵之外的武将也能助战，别让他们闲着。':
    'Look at gear, skills and bonds. Heroes outside the team can assist.',
  '谁站前排，谁站后排？': 'Who stands in front?',
  '五个位置怎么分？': 'How do I fill the five places?',
  '肉盾与战士站前排，谋士、医者与弓手站后排。': 'Tanks and warriors in front; mages, healers and archers behind.',
  '要不要凑同一势力？': 'Should I use one faction?',
  '同一势力的武将越多，全队加成越高。人手不齐时，先用最强的。':
    'More heroes of one faction bring a higher bonus. Until you have them, use your strongest.',
  '先强化，还是先换？': 'Enhance, or replace?',
  '旧装备上的强化会浪费吗？': 'Do I lose what I put into old gear?',
  '不会。重生后返还八成金币，精炼与突破的全部返还。':
    'No. Rebirth returns 80% of the Gold, and everything spent on refining and ascension.',
  '先强化哪一件？': 'Which piece comes first?',
  '六件同级可得大师加成，最低的那件先来。': 'The lowest: six pieces at the same level bring a master bonus.',
  招贤: 'Summon',
  '招贤令该攒还是该用？': 'Save Hero Scrolls?',
  '一次用一张，还是十张？': 'One at a time, or ten?',
  '一次十张最省事。每召一次，离必得的好将就近一步。':
    'Ten at a time is quicker. Each summon brings the guaranteed hero closer.',
  '多出来的武将怎么办？': 'What about duplicate heroes?',
  '同名武将留着升星，其余可以分解成材料。': 'Keep them to raise stars, and recycle the rest.',
};
