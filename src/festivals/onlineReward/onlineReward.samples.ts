/*
 * Two samples of the page of online gifts: a record for activity 2961 is put into the client's
 * state first, then the page is built on that activity. The first gift is claimed in both, and the
 * minutes online are what differs.
 */
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { kuser } from '#framework/kuser';
import { OneMinute } from '#framework/time/serverTime';
import type { OnlineRewardActivity } from './onlineRewardActivity.ts';
import { PanelOnlineReward } from './panelOnlineReward.ts';

const open = (minutes: number) => {
  kuser.remote.apply({
    'activity.2961': { b: 1, e: -1, record: { onlineTime: minutes * OneMinute, claim: { 1: 1 } } },
  });
  return new PanelCampainEmpty(new PanelOnlineReward(kuser.activityMan.getActivity(2961) as OnlineRewardActivity));
};

export const onlineWaiting = () => open(12);
export const onlineDue = () => open(16);
