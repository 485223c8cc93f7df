/** What is written over a running fight. */
import { texts } from '../table.ts';

export default texts({
  // the number follows
  lbCritical: '暴击 ',
  lbMiss: '闪避',
  lbBattleDamage: '已造成伤害 {0}',
  lbBattleDamageRate: '占比 {0}',
  embattlePower: '战力 {0}',
});
