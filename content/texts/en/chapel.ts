/** Offices, their deeds, and what the chapel is paid with. */
import { deedNames } from '../../tables/title.ts';

export default {
  ...Object.fromEntries(deedNames),
  招降录: 'Recruits',
  还没有人劝降过武将: 'No captives recruited yet',
  看广告再领: 'Watch an ad',
  声望: 'Prestige',
  '劝降武将时要用到它，会随时间恢复。': 'Used to recruit captives. Recovers over time.',
  寻访令: 'Visit Pass',
  '凭它可四处寻访，会随时间恢复。': 'Used for visits. Recovers over time.',
  研读令: 'Reading Pass',
  '凭它可研读典籍，会随时间恢复。': 'Used to read the classics. Recovers over time.',
  '现任 {0}': '{0}',
  '升任 {0}': 'Next: {0}',
  '官至{0}\n位极人臣': '{0}\nThe highest office',
  '功业未成，还不能升任': 'Complete all deeds first',
  '{0} 第{1}功': '{0}: Deed {1}',
  '{0}俸禄': 'Salary: {0}',
  '{0}  {1} 劝降了{2@item}': '{0}  {1} recruited {2@item}',
};
