/** @namespace campaign */
import { ActivityState } from '#activity/records';
import { kuser } from '#framework/kuser';
import { getServerTime } from '#framework/time/serverTime';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import { lastingWatch } from '#player/lasting';
import { activityOfDay, lastOpenDay } from './days.ts';

declare module '#framework/kuser' {
  interface User {
    openServerTimerManager: OpenServerTimerManager;
  }
}

/** The button of the race counts down to the end of the day's ranking. */
export class OpenServerTimerManager {
  /** in server time; 0 for none */
  readonly timer = new DataSource(0);

  constructor() {
    kuser.timer.openServerRank = this.timer as AnySource;
    // at midnight one day ends and the next one begins, each with a record of its own
    lastingWatch(kuser.remote.source('activity', {}), () => this.update());
  }

  private update(): void {
    const day = lastOpenDay();
    if (day === undefined) return;
    const activity = activityOfDay(day);
    const isOpen = activity?.data.state === ActivityState.OPEN && activity.showTime > getServerTime();
    this.timer.value = isOpen ? activity.showTime : 0;
  }
}
