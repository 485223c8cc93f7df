/** Choosing one out of many. */
export default {
  '最多选择{0}名': 'Choose {0} at most',
  选择武将: 'Choose a hero',
  选择装备: 'Choose gear',
  选择符文: 'Choose a rune',
  选择宝石: 'Choose a gem',
  武将已锁定: 'This hero is locked',
};
