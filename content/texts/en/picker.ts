/** Choosing one out of many. */
export default {
  选择武将: 'Choose a hero',
  选择装备: 'Choose gear',
  选择符文: 'Choose a rune',
  选择宝石: 'Choose a gem',
  武将已锁定: 'This hero is locked',
};
