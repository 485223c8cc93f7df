/** @namespace abyssDungeon */
import { kuser } from '#framework/kuser';
import { DataSource } from '#framework/values/dataSource';
import { lastingWatch } from '#player/lasting';
import { clearedIn, dailyFights, openAbysses, stagesOf } from './records.ts';

/** The dot of the abyss counts the fights that are left today, as long as there is somebody to fight. */
export class AbyssDungeonMgr {
  constructor() {
    const most = dailyFights();
    const left = new DataSource(most);
    const used = kuser.remote.source('counter.today.abyssDungeon.challengeTimes', 0);
    const count = () => {
      const isGuarded = openAbysses().some((type) => clearedIn(type) < stagesOf(type).length);
      left.value = isGuarded ? most - used.value : 0;
    };
    lastingWatch(used, count);
    lastingWatch(kuser.remote.source('abyssDungeon'), count);
    lastingWatch(kuser.dsOpenDay, count);
    kuser.redot.abyssDungeon = left;
  }
}
