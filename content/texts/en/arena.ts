/** The arenas. */
export default {
  '历史最高 {0}': 'Best: {0}',
  '每日零点，奖励随书信送达': 'Rewards come by mail at midnight',
  排名奖励: 'Rewards',
  近日无人来犯: 'Nobody has attacked you',
  名以后: ' and below',
  上升: ' up ',
  下降: ' down ',
  '今日已买完，提升至尊等级可多买': 'None left to buy today. A higher SVIP level adds more',
  今日挑战次数已用完: 'No fights left today',
  '挑战高手，夺其名次': 'Fight for a better rank',
  演武场赏赐: 'Arena rewards',
  双阵演武赏赐: 'Double Drill rewards',
  '昨日收场时，你在演武场名列第{0}。赏赐随信送到，请查收。':
    'At midnight you held rank {0} in the arena. Your rewards are enclosed.',
  '昨日收场时，你在双阵演武名列第{0}。赏赐随信送到，请查收。':
    'At midnight you held rank {0} in the Double Drill. Your rewards are enclosed.',
};
