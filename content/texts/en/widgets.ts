/** Small widgets, tooltips, and what things are good for. */
export default {
  '拥有 {0}': 'Owned: {0}',
  '{0}级': 'Level {0}',
  '{0}秒后自动继续': 'Continues in {0} s',
  看看怎样变得更强: 'See how to get stronger',
  前往: 'Go',
  规则: 'Rules',
  宝箱: 'Chest',
  首领: 'Boss',
  阵营: 'Factions',
  全: 'All',
  '同阵营武将一同上阵，可得加成。': 'Heroes of the same faction fight better together.',

  '市井通行的钱币，武将升级、打造装备都少不了它。':
    'The coin of every market. You need plenty to level up heroes and forge gear.',
  '成色十足的元宝，可在商城里换得各样珍品。': 'Pure silver. Buys the finest goods in the shop.',
  '愿随主公出征的兵士。': 'Soldiers ready to march with you.',
  '行军布阵的心得，用来提升武将等级。': 'Lessons from many campaigns. Levels up your heroes.',
  '好友之间互赠的心意，可用来招募武将。': 'A gift between friends. Used to recruit heroes.',
  '为军团出力的凭证，可在军团商店里使用。': 'Earned by serving your guild. Spend it in the guild shop.',
  '吹响它，全服的主公都能听见你的话。': 'Sound it, and every lord in the realm will hear you.',
  '不必观战，立刻得知胜负。': 'Skips a battle and shows the result at once.',
  '可更改一次主公的名字。': 'Lets you change your name once.',
  '可更改一次军团的名字。': 'Lets you rename your guild once.',
  '张榜招贤，可招募一名武将。': 'Summons one hero.',
  '交给铁匠铺，可打造一件装备。': 'Take it to the Smithy to forge one piece of gear.',
  '充值时可抵同等数额。': 'Worth its full value when you top up.',
};
