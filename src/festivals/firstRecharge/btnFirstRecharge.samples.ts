/*
 * Builds the button in both its states: ten minutes after the account began, with the countdown
 * running, and after 31, with it over.
 */
import { kuser } from '#framework/kuser';
import { getServerTime, OneMinute } from '#framework/time/serverTime';
import { BtnFirstRecharge } from './btnFirstRecharge.ts';

const after = (minutes: number) => () => {
  kuser.createTime = getServerTime() - minutes * OneMinute;
  kuser.firstRecharge.dsShowFirst.value = true;
  kuser.firstRecharge.upMain.value = true;
  return new BtnFirstRecharge();
};
export const newcomer = after(10);
export const later = after(31);
