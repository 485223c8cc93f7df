/** The tower. */
export default {
  '第{0}层': 'Floor {0}',
  '我军战力 {0}': 'Your power {0}',
  '最高通过 {0}层': 'Floors cleared: {0}',
  '守军战力\n{0}': 'Guards\n{0}',
  首通奖励: 'First clear',
  每层奖励: 'Each clear',
  '每逢五层，首次通过可得重赏': 'Every fifth floor pays once more',
  每次通过或扫荡皆可得: 'For each victory and each sweep',
  '{0}层': 'Floor {0}',
  单阵20层开启: 'Clear floor 20',
  [`每层皆有守将，胜者更上一层，败者可重整再战，次数不限。
每逢五层，首次通过另有重赏；每逢十层，有名将镇守。
已通过的最高一层可以扫荡，再得一份奖励。每日有免费次数，用尽后可用元宝购买。
拥有两队人马后，可选双阵登塔，两队同上。`]: `A master holds each floor. Beat him and you climb on. If you lose, try again as often as you like.
Every fifth floor has a gift for your first victory, and a famous general holds every tenth.
Sweep the highest floor that you have cleared to get its reward again. Some sweeps a day are free, more cost ingots.
Once you have two teams, you can also climb with both of them.`,
  请先挑战当前一层: 'Fight for the current floor first',
  '尚未通过任何一层，无法扫荡': 'Clear a floor first, then you can sweep it',
  '花费{0}元宝再扫荡一次？': 'Sweep once more for {0} ingots?',
  '花费{0}元宝，从第一层重新登塔？\n今日还可重置 {1}':
    'Start again from floor 1 for {0} ingots?\nResets left today: {1}',
  今日重置次数已用完: 'No resets left today',
  '至尊{0}级起，可重新登塔。': 'From SVIP {0} on you can start the Pagoda again.',
  千层塔扫荡: 'Pagoda sweeps',
};
