/** Timed activities and their hubs. */
export default {
  '{0}开启': 'Opens {0}',
  尚未开放: 'Not open yet',
};
