/** What is said about players whom the player has brought. */
export default {
  '邀{0}位主公升到{1}级': 'Players brought to level {1}: {0}',
};
