/** Timed activities and their hubs. */
import { texts } from './table.ts';

export default texts({
  lbActivityOpenTime: '{0}开启',
  lbActivityEnd: '活动已结束',
  lbFunNotOpen: '尚未开放',

  // what somebody has found: time, name, thing, price
  LuckDrawLog: '{0} {1}获得{2@item}',
});
