/** The workshop of equipment, and its masters. */
import { lucks } from '../../tables/training.ts';

/**
 * Maps the Chinese wording of the workshop to English. The lines on double level-ups come from the
 * rows of lucks, with the numbers already filled in on both sides: a row with vip 5 and percent
 * 20, say, gives a key with "5" and "20%" in it, not {0}.
 */
export default {
  ...Object.fromEntries(
    lucks.map(({ vip, percent }) => [
      `至尊${vip}级：强化时有${percent}%机会连升两级`,
      `SVIP ${vip}: ${percent}% chance to gain two levels at once`,
    ]),
  ),
  '等级 ': 'Level ',
  一键强化: 'Enhance all',
  '强化{0}次': '{0} times',
  '强化大师 {0}级': 'Enhance Master {0}',
  '精炼大师 {0}级': 'Refine Master {0}',
  '大师{0}级': 'Master {0}',
  '六件装备强化{0}级': 'All six enhanced to {0}',
  '六件装备精炼{0}级': 'All six refined to {0}',
  开战时怒气提升: 'More rage at the start of a fight',
  '大师3级起，开战时怒气提升': 'Master 3 adds rage at the start of a fight',
  已强化至最高等级: 'Already at the highest level',
  强化等级不能超过主公等级: "Gear can't exceed your own level",
  '金币不足，无法强化': 'Not enough Gold to enhance',
  请先放入所需的装备: 'Add the required gear first',
  没有可以用作材料的装备: 'You have no gear to use up',
  同名装备不足: 'Not enough gear of the same kind',
  '{0}十分珍贵，确定要用来{1}吗？': '{0} is precious. Use it up?',
};
