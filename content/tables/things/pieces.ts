/** What is said about pieces of equipment and their suits. */
import { texts } from '../table.ts';

export default texts({
  lbEquipDetail: '装备详情',
  lbEquipScoreRule: '装备的品质和精炼等级越高，评分越高',
  lbArmorNoBreach: '这件装备不能突破',
  lbSuitActive: '{0} {1}件套',
});
