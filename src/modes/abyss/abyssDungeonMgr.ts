/** @namespace abyssDungeon */
import { kuser } from '#framework/kuser';
import { DataSource } from '#framework/values/dataSource';
import { lastingWatch } from '#player/lasting';
import { dailyFights } from './records.ts';

/** The dot of the abyss counts the fights that are left today. */
export class AbyssDungeonMgr {
  constructor() {
    const most = dailyFights();
    const left = new DataSource(most);
    lastingWatch(kuser.remote.source('counter.today.abyssDungeon.challengeTimes', 0), (used) => {
      left.value = most - used;
    });
    kuser.redot.abyssDungeon = left;
  }
}
