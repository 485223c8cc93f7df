/** What small widgets and tooltips say. */
import { texts } from './table.ts';

export default texts({
  lbPossess: '拥有 {0}',
  lbLevel2: '{0}级',
  lbUniversalPass: '{0}秒后自动继续',
});
