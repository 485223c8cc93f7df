/*
 * Opens the two festival hubs with one stall's record filled in, one sample for each stall. The
 * three stalls of the autumn hub share open, which sets rank, scores and cakes first; the hampers
 * need just a record of purchases.
 */
import { bundlesOf } from '#activity/bundles';
import { midAutumnIds, moonCakeId, moonGiftIds } from '#content/tables/ids';
import { kuser } from '#framework/kuser';
import { PanelHoliday2 } from '../hubs/hubs.ts';
import { openHub } from '../hubs/openHub.ts';

/** Of the third day; the last one is sold out. */
function goods(activity: number): object {
  const all = bundlesOf(activity, 3);
  // The fourth bundle by position gets 0, the others their full times, or 1 where the table has
  // none.
  return { shops: Object.fromEntries(all.map(({ id, times = 1 }, i) => [id, { count: i === 3 ? 0 : times }])) };
}

/**
 * Returns a function, so the player's values are set when the sample is run and not when the
 * module loads.
 */
const open = (activity: number, vip: number) => () => {
  kuser.vip.oldVip = vip; // no rise to celebrate
  kuser.remote.apply({ vip });
  kuser.remote.apply({
    'counter.sysScore': { 1: 3, 2: 4, 3: 9, 4: 12, 6: 5, 8: 2 },
    'inventory.1': { cid: moonCakeId, cnt: 64 },
  });
  return openHub(PanelHoliday2, midAutumnIds.hub, { [activity]: goods(activity) }, 0);
};
export const feastStall = open(midAutumnIds.discounts, 3);
export const feastHareBarters = open(midAutumnIds.store, 1);
export const feastSealed = open(midAutumnIds.taskShop, 3);
export const feastHampers = () =>
  openHub(PanelHoliday2, moonGiftIds.hub, { [moonGiftIds.packs]: { recharge: { 2: 1 } } }, 0);

for (const sample of [feastStall, feastHareBarters, feastSealed, feastHampers])
  Object.assign(sample, { seenAfter: 1500 });
