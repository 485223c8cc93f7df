/** Timed activities and their hubs. */
export default {
  '{0}开启': 'Opens {0}',
  尚未开放: 'Not open yet',
  获奖记录: 'Winners',
  '{0} {1}获得{2@item}': '{0} {1} won {2@item}',
};
