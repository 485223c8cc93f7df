/** One package as its cell and its pop-up know it. */
import type { Offer } from '#activity/offers/offers';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { getPayCurrencyByRids } from '#ui/costs/prices';
import { isFree } from './records.ts';

export interface PackageCell {
  actId: number;
  cdata: Offer;
}

/** How many more the player may have. */
export function leftOf({ actId, cdata: { id, times = 0 } }: PackageCell): number {
  // The claims count the purchases by package id, and a missing one counts as 0. With 3 allowed
  // and 1 bought, 2 are left. A row without `times` allows none. Callers compare with 0 by order
  // and not by equality, so a count below 0 also means used up.
  const bought = kuser.remote.fetch<string>(`activity.${actId}.record.claim.${id}`, 0);
  return times - Number(bought);
}

export const priceTextOf = (row: Offer): string =>
  isFree(row) ? str('lbAdvFree') : getPayCurrencyByRids(row.chargeId ?? []);

export const claimFree = ({ actId, cdata }: PackageCell): unknown =>
  requestEachOnce(route.claimActivity, { actId, args: cdata.id });
