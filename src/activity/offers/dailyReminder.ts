/**
 * Some offers come up by themselves, one in a login. Once one was seen, the dots that remind of them are out for the day.
 *
 * @namespace campaign
 */
import { when } from '#framework/events';
import { kuser } from '#framework/kuser';
import { loginSteps } from '#framework/loginSteps';
import { time2date } from '#framework/time/dates';
import { getServerTime } from '#framework/time/serverTime';
import { DataSource } from '#framework/values/dataSource';
import { lastingWatch } from '#player/lasting';

/** Whoever of them comes to the screen sets it. */
export const isOpenDailyRg = new DataSource(false);

when(loginSteps.BEGIN, () => {
  isOpenDailyRg.value = false;
});

/** 1 until one was seen on the day of the login; `setting` keeps that day for the player's next logins. */
export function remindDaily(setting: string): DataSource<number> {
  const today = time2date(getServerTime());
  const mark = new DataSource(0);
  lastingWatch(isOpenDailyRg, (isSeen) => {
    if (isSeen) kuser.setData(setting, today);
    mark.value = Number(kuser.getData(setting, '') !== today);
  });
  return mark;
}
