/** The one pop-up that welcomes a player in the city: what his activities have to offer. */

import { isAnswered } from '#framework/answered';
import { config } from '#framework/config';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { kex } from '#framework/kex';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { isSameDay } from '#framework/time/calendar';
import { getServerTime } from '#framework/time/serverTime';

declare module '#framework/kuser' {
  interface User {
    /** a welcome has been shown in this session */
    hasShowAct?: boolean;
    /** the player was asked to rate the game in this session */
    hasShowAssess?: boolean;
  }
}

/** An activity that welcomes players by itself. */
const REALM_RANKING = 29;
/** state of a running activity */
const ACTIVE = 2;

/** Shows the first that is due; false when there is nothing to show. What has no screen keeps nobody from the next one. */
export function enterFirst(): boolean {
  if (kuser.hasShowAct || kuser.remote.fetch('level', 1) < getConst('firstPayTipsLevel', 20)) return false;
  if (isAnswered(def.openFirstRecharge) && !kuser.firstRecharge.hasRechagre.value && !wasOfferedToday()) {
    dispatchEvent(def.openFirstRecharge);
    return true;
  }
  if (config.useSdk && kex.is_available('is_aduit')) return false;
  return (
    kuser.firstRecharge.showNext() ||
    invokeAll('dailyAccumulativeGift') ||
    openRanking() ||
    invokeAll('carnival') ||
    openPaid()
  );
}

/** The panel of the first recharge counts how often it was shown on a day. */
function wasOfferedToday(): boolean {
  const isToday = isSameDay(kuser.getData('popFirstRechargeTime', 0), getServerTime());
  return isToday && kuser.getData('popFirstRechargeCount', 0) >= 1;
}

const invokeAll = (type: string): boolean =>
  (kuser.activityMan.activityTypeDict[type] ?? []).some((activity) => activity.invokeDisplay());

function openRanking(): boolean {
  const ranking = kuser.activityMan.getActivity(REALM_RANKING);
  if (!isAnswered(def.OPEN_SERVER_RANK) || !ranking?.open.value || !ranking.checkTodayNoOpen()) return false;
  dispatchEvent(def.OPEN_SERVER_RANK);
  if (kuser.openServerRankManage) kuser.openServerRankManage.hasShow = true;
  return true;
}

const openPaid = (): boolean =>
  getConst<readonly number[]>('ENTER_OPEN_CHARGE_ACT_IDS', []).some((id) => {
    const activity = kuser.activityMan.getActivity(id);
    return activity?.state === ACTIVE && activity.checkTodayNoOpen() && activity.invokeDisplay();
  });

/** Once in a session, where the channel's SDK can ask for a rating. */
export function askForRating(): void {
  const { assess } = def.OpenKey;
  if (kuser.hasShowAssess || !config.useSdk || !kex.is_available('support_assess') || !kuser.open[assess]?.value)
    return;
  kuser.hasShowAssess = true;
  dispatchEvent(assess);
}
