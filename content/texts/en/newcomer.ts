/** The tutorial, and the names that a newcomer is offered. */
import { newcomerNames } from '../../tables/newcomerNames.ts';

export default {
  ...Object.fromEntries(newcomerNames),

  从这里出征: 'March out here',
  守将就在前面: 'Their captain is just ahead',
  '出战！': 'Fight!',
  看看武将: 'See your heroes',
  武将在此升级: 'Heroes level up here',
  用武将经验升一级: 'Spend Hero XP on a level',
  '点空位，再添一员': 'Tap the free place: one more',
  '点空位，把旧将的装备接过来': "Tap here and take over the old hero's gear",
  点开装备: 'Tap the gear',
  强化它: 'Enhance it',
  点空位: 'Tap the free place',
  让她上阵: 'Add her to the team',
  穿上刚得的装备: 'Wear the new gear',
  回去领赏: 'Back to your reward',
  领赏: 'Claim it',

  '主公旗开得胜！弟兄们一路缴获的东西，都收在这口箱子里。':
    'A first victory, my lord! All that the men have taken on the way lies in this chest.',
  '主公升级了，武将也该跟着长进。去看看他们吧。':
    'You have gained a level, my lord. Your heroes should keep up with you: go and see them.',
  '人多势众！回去领功吧。': 'Three are stronger than two! Now go back and collect what you have earned.',
  '每立一功，都有赏赐。完成的目标会打上勾，点它领赏。':
    'Every deed is rewarded. A goal that is done has a tick: tap it and take what is yours.',
  '还空着的位置要装备来填。缺什么东西，这里都会告诉你去哪儿找。':
    'The empty places need gear as well. Tap one to see where to find what is missing.',
  '下一个目标来了。点它，它会带你去该去的地方。':
    'Here is your next goal. Tap it, and it takes you where you have to go.',

  '主公，可算等到你了！我是黄月英，在城里掌管器械与军图。':
    'My lord, at last! I am Huang Yueying. Engines and maps of this city are in my care.',
  '黄巾残部就在城外三十里。许褚和公孙瓒已经披挂整齐，只等你一声令下！':
    'What is left of the Yellow Turbans camps ten miles from here. Xu Chu and Gongsun Zan wait for your word!',
  '敌阵已乱！主公只管观战：武将怒气一满，便会自行施展绝技。':
    'Their line is broken! As soon as their rage is full, your heroes use their skills by themselves.',
  '长进了！军中还空着一个位置，主公若不嫌弃，就让我随军出征。':
    'Well grown! There is still a free place in the army. If you will have me, my lord, I shall come along.',
  '主公已经上手了。照着目标一路打下去，城里的馆舍会一座座为你打开。':
    'You know your way now, my lord. Follow your goals, and one after another the houses of the city open for you.',
  '天下很大，星图才刚刚展开。出发吧！':
    'The world is wide, and the chart of stars has only begun to unfold. Off you go!',
};
