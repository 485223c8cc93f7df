/** The hub of the play modes. */
export default {
  历练: 'Modes',
  军团讨伐: 'Guild Hunt',
  '剩余 ': 'Left: ',
  '星数 ': 'Stars: ',
  名次: 'Rank',
  未上榜: 'None yet',
  '距结束 ': 'Ends in ',
  '距开始 ': 'Starts in ',
  加入军团后才能参加: 'Join a guild to take part',
};
