/** What quests ask for. */
import { questNames } from '../../tables/questTarget.ts';
import { taskNames } from '../../tables/tasks.ts';

export default {
  ...Object.fromEntries([...questNames, ...taskNames]),
  '(未完成)': '(to do)',
  '(已完成)': '(done)',
  每日任务: 'Daily',
  成就任务: 'Feats',
  已完成: 'done',
  活跃度: 'Activity',
  '完成每日任务得到，次日清零。': 'Earned from daily quests. Resets each day.',
  '活跃度达到{0}时开启': 'Unlocks at {0} activity',
  '活跃度{0}': 'Activity {0}',
};
