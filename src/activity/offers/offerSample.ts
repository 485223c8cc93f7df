/** For the gallery: an offer in the middle of its days, with a record of the player's. */
import { kuser } from '#framework/kuser';
import { getServerTime, OneDay, OneSecond } from '#framework/time/serverTime';
import type { Activity } from '../model/activity.ts';
import type { OfferRecord } from './offers.ts';

export function runOffer<A extends Activity>(id: number, record: OfferRecord): A {
  const now = getServerTime() / OneSecond;
  const times = { b: now - 10, e: now + (2.3 * OneDay) / OneSecond, state: 1 };
  const activity = kuser.remote.fetch('activity', {});
  kuser.remote.apply({ activity: { ...activity, [id]: { ...times, record: { day: 1, ...record } } } });
  return kuser.activityMan.getActivity(id) as A;
}
