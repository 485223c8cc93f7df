/** What can be bought back when it was missed. */
export default {
  资源找回: 'Buy-back',
  '错过的日常奖励，都还能找回来': 'Get back the rewards you missed',
  合计: 'Total',
  全部找回: 'Buy all',
  找回: 'Buy back',
  征税: 'Taxes',
  免费兑换: 'Free Exchanges',
  '错过{0}天，共{1}次': 'Days missed: {0}, runs: {1}',
};
