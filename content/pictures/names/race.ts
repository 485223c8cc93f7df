/** The race of a realm's first seven days: the names of its boards. */
import { entry, words } from '../../art/words.ts';
import type { Names } from '../plan.ts';

export default {
  entry_race_png: entry('ranking', '竞榜'),
  race_Calls_png: words('招募榜', 'title', 60),
  race_Gear_png: words('神兵榜', 'title', 60),
  race_Hero_png: words('名将榜', 'title', 60),
  race_Gems_png: words('宝石榜', 'title', 60),
  race_Power_png: words('战力榜', 'title', 60),
} satisfies Names;
