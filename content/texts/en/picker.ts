/** Choosing one out of many. */
export default {
  选择武将: 'Choose a hero',
  武将已锁定: 'This hero is locked',
};
