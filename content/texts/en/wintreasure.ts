/** Fights for treasures. */
export default {
  夺宝战报: 'Treasure Fights',
  还没有夺过宝: 'No fights for treasure yet',
  '洞中还没有人，换对手便有': 'The caves are empty. Tap New foes',
  寻洞签: 'Scout Sign',
  '夺宝时用它换一批对手，随时间恢复。': 'Brings new foes to the treasure caves. It comes back with time.',
  [`六位对手各守一洞。每日可战十场，持夺宝令者可再战。
胜场点亮长桥，桥上的宝龛逐一开启，点按即可收下其中之物。
换对手每四小时添一次，至多存两次。`]: `Six foes guard a cave each. You may fight ten times a day, and once more for each Treasure Hunt Pass.
Victories light up the bridge and open its shrines: tap one to take what lies in it.
Every four hours you may call new foes once more, and keep two of these calls.`,
  '{0} 后再添一次': 'One more in {0}',
  '还有宝龛没有领取。\n换对手之前，一并收下？': 'Some shrines still wait.\nEmpty them before new foes come?',
  '今日广告已看完，明日再来': 'No more ads today. Come back tomorrow',
  '今日可买的次数也已用完。\n提升至尊等级，每日可多买几次。':
    'You have bought all fights of the day.\nA higher VIP level lets you buy more.',
  看看礼包: 'See offers',
} as const;
