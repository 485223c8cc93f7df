/** What small widgets and tooltips say. */
import { table } from './table.ts';

const texts = {
  lbPossess: '拥有 {0}',
  lbLevel2: '{0}级',
  lbUniversalPass: '{0}秒后自动继续',
};

export default table(
  'str',
  Object.entries(texts).map(([ID, TEXT]) => ({ ID, TEXT })),
);
